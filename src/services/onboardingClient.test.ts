import * as device from '@/platform/device';
import { settings } from '@/platform/settings';
import { deleteRequest, sendGetRequest, sendPostRequest, sendPostRequestTwo, sendPutRequest } from './onboardingClient';

const base = `${settings.apiBaseUrl}/onboarding_v2/v2/`;
const fetched = jest.spyOn(global, 'fetch');
const answer = (status: number, body: string) => fetched.mockImplementation(async () => new Response(body, { status }));

beforeEach(() => {
  fetched.mockReset();
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
});
afterEach(() => jest.useRealTimers());

const ways: [string, () => Promise<unknown>, boolean][] = [
  ['GET', () => sendGetRequest('plan'), false],
  ['POST', () => sendPostRequest('plan', {}), true],
  ['POST', () => sendPostRequestTwo(`${base}plan`, {}), true],
  ['PUT', () => sendPutRequest('plan', {}), false],
  ['DELETE', () => deleteRequest('plan'), false],
];

test.each(ways)('%s hands back the body, and a refusal where the caller judges it', async (method, ask, judges) => {
  answer(200, '{"status":"Success","data":null}');
  await expect(ask()).resolves.toEqual({ status: 'Success' });
  expect(fetched.mock.calls.at(-1)).toEqual([`${base}plan`, expect.objectContaining({ method })]);

  answer(400, '{"status":"Failed"}');
  const refused = expect(ask());
  await (judges ? refused.resolves : refused.rejects).toEqual({ status: 'Failed' });

  answer(200, 'done');
  await expect(ask()).resolves.toBe('done');
});

test.each([
  [() => sendPostRequest('plan', {}), 10_000],
  [() => sendPostRequestTwo(`${base}plan`, {}), 5_000],
])('without a reply it gives up', async (ask, patience) => {
  jest.useFakeTimers();
  fetched.mockImplementation(
    (_, options) =>
      new Promise((_resolve, reject) => options?.signal?.addEventListener('abort', () => reject(new Error()))),
  );
  const failed = jest.fn();
  ask().catch(failed);
  await jest.advanceTimersByTimeAsync(patience - 1);
  expect(failed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(failed).toHaveBeenCalledWith(new Error('something went wrong'));
});

test('a query is encoded', async () => {
  answer(200, '{}');
  await sendGetRequest('foods', { key: 'rice & dal', page: 1 });
  expect(fetched.mock.calls[0]?.[0]).toBe(`${base}foods?key=rice%20%26%20dal&page=1`);
});

test('the zone is the one of the start', async () => {
  answer(200, '{}');
  const atStart = device.timeZone();
  const zone = jest.spyOn(device, 'timeZone').mockReturnValue('America/Phoenix');
  await sendPostRequest('plan', {});
  zone.mockRestore();
  expect(new Headers(fetched.mock.calls[0]?.[1]?.headers).get('Time-Zone')).toBe(atStart);
});
