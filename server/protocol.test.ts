import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { people, signedIn, testServer } from './testing';

const appFolder = mkdtempSync(join(tmpdir(), 'tavo-app-'));
writeFileSync(join(appFolder, 'index.html'), 'The app');
const server = testServer({ appFolder });
const page = { accept: 'text/html,*/*' };

it.each([
  ['/', page, 200],
  ['/Dashboard', page, 200],
  ['/missing.js', { accept: '*/*' }, 501],
  ['/diet_v2/getMealPlansByStatus/participant-asha/active', page, 501],
  ['/content/nothing', page, 501],
])('answers %s', async (url, headers, status) => {
  const reply = await server.app.inject({ url, headers });
  expect([reply.statusCode, reply.body]).toEqual([
    status,
    status === 200 ? 'The app' : `This server has no answer to GET ${url}.`,
  ]);
});

it.each([
  ['/content/talk/constructor', 404],
  ['/content/pictures/constructor.jpg', 404],
  ['/content/tracks/constructor.wav', 404],
  ['/site/constructor', 200],
])('knows nothing more by a name that every record has: %s', async (url, status) => {
  const reply = await server.app.inject(url);
  expect([reply.statusCode, reply.body.includes('undefined')]).toEqual([status, false]);
});

it.each<[string, 'POST' | 'PATCH', string, object]>([
  ['an address', 'POST', '/subscription_v2/useraddress', { address: ' , , ' }],
  ['a last name', 'PATCH', '/register_v2/updateuserdetails/participant-asha', { lastName: ' ', alternateMobile: '1' }],
  ['a meal', 'POST', '/diet_v2/v2/user/suggestion/imagebase/', { imageUrl: 'http://a/b.jpg', description: '  ' }],
])('refuses %s of nothing but blanks', async (_, method, url, form) => {
  const ask = await signedIn(server.app, people.asha);
  const reply = await ask({ method, url, payload: { userId: 'participant-asha', ...form } });
  expect(reply.statusCode).toBe(400);
});

it('keeps browsers from keeping what the API says', async () => {
  const { headers } = await server.app.inject('/microservice_v3/location/IND');
  expect([headers['cache-control'], headers.etag]).toEqual(['no-store', undefined]);
});

it('takes disturbances one request at a time', async () => {
  const disturb = (payload: object) => server.app.inject({ method: 'POST', url: '/test/faults', payload });
  await disturb({ path: '/content/TOS.json', status: 503 });
  await disturb({ path: '/content/TOS.json', status: 500, method: 'POST' });
  const replies = [await server.app.inject('/content/TOS.json'), await server.app.inject('/content/TOS.json')];
  expect(replies.map(({ statusCode }) => statusCode)).toEqual([503, 200]);
});

it('finds the city next to a point, at home and abroad', async () => {
  const placeAt = async (latlng: string) =>
    (await server.app.inject(`/outside/geocoding?latlng=${latlng}`)).json<{
      results: { address_components: { long_name: string }[] }[];
    }>();
  const names = async (latlng: string) =>
    (await placeAt(latlng)).results[0]?.address_components.map(({ long_name }) => long_name);
  expect(await names('12.9,80.1')).toEqual(['Chennai', 'Tamil Nadu', 'India']);
  expect(await names('40.8,-73.9')).toEqual(['New York', 'New York', 'United States']);
  expect(await names('nowhere')).toBeUndefined();
});
