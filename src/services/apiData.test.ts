/*
 * Checks the request helpers against a spied fetch: what goes out, how replies and failures come
 * back, and how requests behave around a session's end. Each test sets the reply it needs over a
 * default empty 200, and the helpers asked and headersSent look at the latest call. Tests of the
 * time limit use fake timers, while those of a sign-out wait a few real milliseconds.
 */
import * as device from '@/platform/device';
import { settings } from '@/platform/settings';
import {
  AcceptAllApiData,
  AllHeaderApiData,
  cacheGetApiData,
  deleteApiData,
  getApiData,
  patchApiData,
  postApiData,
  putApiData,
  request,
  timeoutGetApiData,
} from './apiData';
import { endSession, onSessionExpired } from './session';

const fetched = jest.spyOn(global, 'fetch');
const address = `${settings.apiBaseUrl}/diet_v2/v2/user`;
const body = { dish: 'Idli' };
const text = '{"dish":"Idli"}';
const form = new FormData();
const json = 'application/json';

/**
 * The options of the latest fetch, or an empty object when there were none.
 */
const asked = () => fetched.mock.calls.at(-1)?.[1] ?? {};
/**
 * The time zone depends on the device, so it is left out here and has a test of its own. Headers
 * lists its names in lower case, hence the lower-case keys in the table.
 */
const headersSent = () =>
  Object.fromEntries([...new Headers(asked().headers)].filter(([name]) => name !== 'time-zone'));

// The reset also drops one-time replies left over from an earlier test. Each call gets a new
// Response because a body can be read only once.
beforeEach(() => {
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  fetched.mockReset().mockImplementation(async () => new Response('', { status: 200 }));
});
afterEach(() => jest.useRealTimers());

// The boolean means different things: for a post it decides whether the body is sent, while a put
// sends its body either way and true adds the accept header. A form goes out without a content
// type although the caller names one, because fetch has to write it with the boundary that
// separates the parts.
test.each<[string, () => Promise<Response>, string | undefined, Record<string, string>, unknown]>([
  ['a read', () => getApiData(address, true), undefined, {}, undefined],
  ['a fresh read', () => cacheGetApiData(address), undefined, { 'cache-control': 'no-cache' }, undefined],
  ['a timed read', () => timeoutGetApiData(address, 5000), undefined, {}, undefined],
  ['a post', () => postApiData(address, body, true, json), 'POST', { 'content-type': json }, text],
  [
    'a post without its body',
    () => postApiData(address, body, false, json),
    'POST',
    { 'content-type': json },
    undefined,
  ],
  ['a form', () => postApiData(address, form, true, 'multipart/form-data'), 'POST', {}, form],
  ['a patch', () => patchApiData(address, body, true, json), 'PATCH', { 'content-type': json }, text],
  ['a put', () => putApiData(address, body, false), 'PUT', { 'content-type': json }, text],
  [
    'a put that names what it takes',
    () => putApiData(address, body, true),
    'PUT',
    { 'content-type': json, accept: json },
    text,
  ],
  ['a deletion', () => deleteApiData(address, '', false), 'DELETE', { 'content-type': json }, undefined],
  [
    'a deletion with a list',
    () => AcceptAllApiData(address, 'DELETE', [body], json, 0, true),
    'DELETE',
    { 'content-type': json, accept: json },
    `[${text}]`,
  ],
  [
    'a request with an authorization of its own',
    () => AllHeaderApiData(address, body, 'POST', json, 'Basic abc'),
    'POST',
    { 'content-type': json, accept: json, authorization: 'Basic abc' },
    text,
  ],
])('%s goes out with its method, headers and body', async (_, ask, method, headers, sent) => {
  await ask();
  expect(fetched.mock.calls.at(-1)?.[0]).toBe(address);
  expect(asked().method).toBe(method);
  expect(headersSent()).toEqual(headers);
  // toBe asks for the very same FormData object, and for JSON the exact text.
  expect(asked().body).toBe(sent);
});

// Each one-time zone serves one request, so a zone remembered from the first request would fail
// the second.
test('each request names the zone that the device is in at that moment', async () => {
  const zone = jest
    .spyOn(device, 'timeZone')
    .mockReturnValueOnce('Asia/Kolkata')
    .mockReturnValueOnce('America/Phoenix');
  await getApiData(address);
  await getApiData(address);
  zone.mockRestore();
  expect(fetched.mock.calls.map(([, options]) => new Headers(options?.headers).get('Time-Zone'))).toEqual([
    'Asia/Kolkata',
    'America/Phoenix',
  ]);
});

// A 500 resolves instead of rejecting, and reading the reply beforehand must not use up the
// caller's body.
test('a refusal is a reply like any other, and its body can still be read', async () => {
  fetched.mockResolvedValueOnce(new Response('Too early', { status: 500 }));
  const reply = await getApiData(address);
  expect([reply.status, await reply.text()]).toEqual([500, 'Too early']);
});

test.each(['Failed to fetch', 'The Internet connection appears to be offline.'])(
  'a lost connection reads the same on every device: %s',
  async (message) => {
    fetched.mockRejectedValueOnce(new TypeError(message));
    await expect(getApiData(address)).rejects.toThrow('Network request failed');
  },
);

/**
 * Settles only when its signal is aborted; without a signal it stays pending for good.
 */
const hangs: typeof fetch = (_, options) =>
  new Promise((_resolve, reject) => options?.signal?.addEventListener('abort', () => reject(new Error('aborted'))));

/** The headers come, the body never does. */
const stalls: typeof fetch = async (_, options) => {
  // Only the clone's text is held up, until the request's own signal aborts, so the status is
  // there at once.
  const reply = new Response('');
  reply.clone = () => ({ text: () => hangs('', options) }) as unknown as Response;
  return reply;
};

// With a limit of 5000 the request is still open at 4999 ms and rejects one millisecond later,
// with the same message as a lost connection. A limit of 0 means none: that request is still
// pending ten minutes on.
test.each([
  ['nothing comes', hangs],
  ['only the headers come', stalls],
])('a request is given up after its time when %s', async (_, server) => {
  jest.useFakeTimers();
  fetched.mockImplementation(server);
  const outcome = jest.fn();
  timeoutGetApiData(address, 5000).catch(outcome);
  const patient = jest.fn();
  timeoutGetApiData(address, 0).then(patient, patient);
  await jest.advanceTimersByTimeAsync(4999);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(outcome).toHaveBeenCalledWith(new Error('Network request failed'));
  await jest.advanceTimersByTimeAsync(600_000);
  expect(patient).not.toHaveBeenCalled();
});

// Only addresses on the API's own host take the cookie. Looking for the base address as a prefix
// or anywhere in the text wouldn't do: one row continues it into another host name, another
// carries it in a query.
test.each([
  [address, 'include'],
  ['https://content.example/faq.json', 'omit'],
  [`${settings.contentBaseUrl}/TOS.json`, 'omit'],
  [`https://content.example/?from=${settings.apiBaseUrl}`, 'omit'],
  [`${settings.apiBaseUrl}.evil.example/profile`, 'omit'],
  ['/relative', 'omit'],
])('what goes to %s takes the cookie along: %s', async (target, credentials) => {
  await request(target);
  expect(asked().credentials).toBe(credentials);
});

// Two refusals at once make one call. Ending the session arms the notice again, so the next 401
// brings the count to two. The listener is removed at the end so that later tests don't reach it.
test('of several refusals of one session the first is told, and those of the next session again', async () => {
  const expired = jest.fn();
  const end = onSessionExpired(expired);
  fetched.mockImplementation(async () => new Response('', { status: 401 }));
  await Promise.all([getApiData(address), getApiData(address)]);
  await getApiData('https://content.example/faq.json');
  expect(expired).toHaveBeenCalledTimes(1);
  await endSession();
  await getApiData(address);
  expect(expired).toHaveBeenCalledTimes(2);
  end();
});

// The promise is meant to stay pending, so outcome is passed for both success and failure.
test.each([
  ['answered', (answer: (reply: Response) => void) => answer(new Response('{"name":"Asha"}'))],
  ['broken off', (_: unknown, breakOff: (error: Error) => void) => breakOff(new Error('offline'))],
])('a request that is %s after a sign-out troubles nobody', async (_, finish) => {
  // Keeps the reply in hand: calling late settles the fetch at a moment the test chooses.
  let late = () => {};
  fetched.mockImplementationOnce(() => new Promise((answer, breakOff) => (late = () => finish(answer, breakOff))));
  const outcome = jest.fn();
  getApiData(address).then(outcome, outcome);
  // Gives the request time to reach fetch before the session ends; until then late does nothing.
  await new Promise((resolve) => setTimeout(resolve, 5));
  await endSession();
  late();
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(outcome).not.toHaveBeenCalled();
});

test('the log of a post names neither what was sent nor the words in its address', async () => {
  const log = jest.spyOn(console, 'debug');
  await postApiData(`${settings.apiBaseUrl}/register_v2/feedback?message=I%20am%20ill`, { otp: '123456' }, true, json);
  expect(log).toHaveBeenCalledWith(
    'calling post api',
    `${settings.apiBaseUrl}/register_v2/feedback`,
    expect.any(String),
  );
  // Searches all logged arguments as one text, so the code or the message would be found wherever
  // it was logged.
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/123456|ill/);
});
