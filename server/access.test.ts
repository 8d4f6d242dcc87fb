import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { InjectOptions } from 'fastify';
import { buildServer } from './app';
import { people, signedIn, testServer } from './testing';

const server = testServer({ allowedOrigins: ['http://localhost:8081'] });

const profile = (email: string): InjectOptions => ({ url: `/microservice_v3/profile/${email}` });

it('answers nobody without a session, and names no way to sign in that a browser would open', async () => {
  const replies = await Promise.all([
    server.app.inject(profile('asha@tavo.example')),
    server.app.inject('/data_capture_v2/yearlyData/asha@tavo.example/2026'),
    server.app.inject({ ...profile('asha@tavo.example'), headers: { cookie: 'session=guessed' } }),
  ]);
  expect(replies.map(({ statusCode, headers }) => [statusCode, headers['www-authenticate']])).toEqual(
    replies.map(() => [401, undefined]),
  );
});

it('lets a coach see the own participants, and a participant nobody else', async () => {
  const [asha, coach] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.coach)];
  const statuses = (ask: typeof asha) =>
    Promise.all(
      ['ASHA@tavo.example', 'meera@tavo.example', 'isha@tavo.example', 'nobody@tavo.example'].map(
        async (email) => (await ask(profile(email))).statusCode,
      ),
    );
  expect(await statuses(asha)).toEqual([200, 401, 401, 401]);
  expect(await statuses(coach)).toEqual([200, 200, 401, 401]);
});

const now = new Date().toISOString();
const food = { dietGroup: 'Lunch', dietObjectId: 'dish-rice', insertedFor: now, quantity: 1 };
const reading = { testType: 'Random', rawValue: 400, date: now };

it.each<[string, InjectOptions]>([
  [
    'a list',
    {
      method: 'POST',
      url: '/diet_v2/v2/user',
      payload: [
        { ...food, userId: 'participant-asha' },
        { ...food, userId: 'participant-isha' },
      ],
    },
  ],
  [
    'the depth of a record',
    {
      method: 'POST',
      url: '/data_capture_v2/nfc/tokenCapture',
      payload: { history: [{ ...reading, participantId: 'participant-isha' }] },
    },
  ],
  [
    'a query',
    { method: 'POST', url: '/register_v2/deleteAccount?email=isha@tavo.example&deleted_by=asha@tavo.example' },
  ],
  ['a path', { method: 'PATCH', url: '/pcos/replace/cycledata/cyclelength/participant-isha/40' }],
])('compares everybody whom %s names', async (_, request) => {
  const asha = await signedIn(server.app, people.asha);
  expect((await asha(request)).statusCode).toBe(401);
});

it("gives a coach no say over a participant's account", async () => {
  const coach = await signedIn(server.app, people.coach);
  const remove = await coach({
    method: 'POST',
    url: '/register_v2/deleteAccount?email=asha@tavo.example&deleted_by=meera@tavo.example',
  });
  expect(remove.statusCode).toBe(401);
  expect((await coach(profile('asha@tavo.example'))).statusCode).toBe(200);
});

it('ends a session when asked to, and after a week by itself', async () => {
  const [left, forgotten] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.asha)];
  await left({ method: 'DELETE', url: '/session' });
  expect((await left(profile('asha@tavo.example'))).statusCode).toBe(401);
  expect((await forgotten(profile('asha@tavo.example'))).statusCode).toBe(200);
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 8 * 86_400_000);
  expect((await forgotten(profile('asha@tavo.example'))).statusCode).toBe(401);
});

it('knows people again after a restart, though what it keeps signs nobody in', async () => {
  const sessionFile = join(mkdtempSync(join(tmpdir(), 'sessions-')), 'sessions.json');
  const before = await buildServer({ sessionFile });
  const asha = await signedIn(before, people.asha);
  const { headers } = (await asha(profile('asha@tavo.example'))).raw.req;
  await before.close();
  expect(readFileSync(sessionFile, 'utf8')).not.toContain(headers.authorization?.replace('Bearer ', ''));

  const after = await buildServer({ sessionFile });
  const ask = async (url: string) =>
    (await after.inject({ url, headers: { authorization: headers.authorization } })).statusCode;
  expect(await ask('/microservice_v3/profile/asha@tavo.example')).toBe(200);
  expect(await ask('/microservice_v3/profile/isha@tavo.example')).toBe(401);
  await after.close();
});

it.each([
  [{}, 200],
  [{ origin: 'http://localhost:4100' }, 200],
  [{ origin: 'http://localhost:8081' }, 200],
  [{ origin: 'http://localhost:9999' }, 403],
  [{ origin: 'https://elsewhere.example' }, 403],
  [{ origin: 'null' }, 403],
  [{ 'sec-fetch-site': 'same-site' }, 403],
])('answers a page that sends %j with %i', async (headers, status) => {
  const asha = await signedIn(server.app, people.asha);
  const own = { host: 'localhost:4100', ...headers };
  expect(
    (await asha({ method: 'POST', url: '/register_v2/suspendAccount?email=asha@tavo.example', headers: own }))
      .statusCode,
  ).toBe(status);
  expect(
    (await asha({ url: '/register_v2/reactiveSuspendAccount?email=asha@tavo.example', headers: own })).statusCode,
  ).toBe(status);
});

it('tells a page of an allowed site what it may send, and no other', async () => {
  const preflight = (origin: string) =>
    server.app.inject({
      method: 'OPTIONS',
      url: '/microservice_v3/v2/medication/asha@tavo.example',
      headers: { origin, 'access-control-request-method': 'DELETE', 'access-control-request-headers': 'time-zone' },
    });
  const { headers } = await preflight('http://localhost:8081');
  expect(headers).toMatchObject({
    'access-control-allow-origin': 'http://localhost:8081',
    'access-control-allow-credentials': 'true',
    'access-control-allow-methods': expect.stringContaining('DELETE'),
    'access-control-allow-headers': expect.stringContaining('Time-Zone'),
  });
  expect((await preflight('https://elsewhere.example')).headers).not.toHaveProperty('access-control-allow-origin');
});
