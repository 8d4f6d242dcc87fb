import type * as Requests from './apiData';
import type * as Session from './session';

/** What outlives a closed app. */
let keyStore: Map<string, string>;
let storage: Map<string, string>;
const server = jest.spyOn(global, 'fetch');

const API = 'http://api.example';
const profile = `${API}/microservice_v3/profile/asha`;
const tick = () => new Promise((resolve) => setTimeout(resolve, 5));

/** The app as it is after a start on a phone or in a browser. */
function started(keptBy: 'secret' | 'cookie') {
  jest.resetModules();
  jest.doMock('@/platform/secrets', () => ({
    sessionKeptBy: keptBy,
    readSecret: async (name: string) => keyStore.get(name) ?? null,
    saveSecret: async (name: string, value: string) => void keyStore.set(name, value),
    removeSecret: async (name: string) => void keyStore.delete(name),
  }));
  jest.doMock('@/platform/storage', () => ({
    storage: {
      getItem: async (name: string) => storage.get(name) ?? null,
      setItem: async (name: string, value: string) => void storage.set(name, value),
      removeItem: async (name: string) => void storage.delete(name),
    },
  }));
  jest.doMock('@/platform/settings', () => ({
    settings: {
      apiBaseUrl: API,
      appointmentServerBaseUrl: 'http://clinic.example',
      appointmentServerUser: 'app',
      appointmentServerPassword: 'pass',
    },
  }));
  const requests: typeof Requests = jest.requireActual('./apiData');
  const session: typeof Session = jest.requireActual('./session');
  return { ...requests, ...session };
}

const calls = () =>
  server.mock.calls.map(([address, options]) => [
    options?.method ?? 'GET',
    String(address).replace(API, ''),
    new Headers(options?.headers).get('Authorization'),
  ]);

const reply =
  (status = 200, token?: string) =>
  async () =>
    new Response('', { status, headers: token ? { 'X-Session-Token': token } : {} });

beforeEach(() => {
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  keyStore = new Map();
  storage = new Map();
  server.mockReset().mockImplementation(reply());
});

describe('on a phone', () => {
  test('the token of a sign-in goes to the API alone, and still does after a restart', async () => {
    const app = started('secret');
    server.mockImplementationOnce(reply(200, 'of-asha'));
    await app.getApiData(`${API}/sign-in`);
    await app.getApiData(profile);
    await app.getApiData('http://content.example/faq.json');
    expect(calls().map(([, , authorization]) => authorization)).toEqual([null, 'Bearer of-asha', null]);
    await started('secret').getApiData(profile);
    expect(calls().at(-1)?.[2]).toBe('Bearer of-asha');
  });

  test('after a sign-out nothing more goes out under the token but the request that ends it', async () => {
    keyStore.set('session', 'of-asha');
    const app = started('secret');
    const ending = app.endSession();
    await app.getApiData(profile);
    await ending;
    await tick();
    expect(calls()).toContainEqual(['DELETE', '/session', 'Bearer of-asha']);
    expect(calls()).toContainEqual(['GET', '/microservice_v3/profile/asha', null]);
    expect(keyStore.size).toBe(0);
  });

  test('a sign-out without a connection is told to the server at the next start, and stops nobody', async () => {
    keyStore.set('session', 'of-asha');
    server.mockRejectedValue(new TypeError('offline'));
    await started('secret').endSession();
    await tick();
    expect([...keyStore.keys()]).toEqual(['endedSession']);

    server.mockReset().mockImplementation(reply(200));
    const app = started('secret');
    await app.getApiData(profile);
    await tick();
    expect(calls()).toContainEqual(['DELETE', '/session', 'Bearer of-asha']);
    expect(keyStore.size).toBe(0);
  });

  test('a session that an earlier installation left behind is ended before anything is asked', async () => {
    keyStore.set('session', 'of-asha');
    const app = started('secret');
    void app.endLeftSession();
    await app.getApiData(profile);
    await tick();
    expect(calls()).toEqual(
      expect.arrayContaining([
        ['DELETE', '/session', 'Bearer of-asha'],
        ['GET', '/microservice_v3/profile/asha', null],
      ]),
    );
    expect(keyStore.size).toBe(0);
  });

  test('a key store that fails leaves the app signed out, not dead', async () => {
    const app = started('secret');
    keyStore.get = () => {
      throw new Error('The key was lost');
    };
    await expect(app.getApiData(profile)).resolves.toMatchObject({ status: 200 });
  });
});

describe('in a browser', () => {
  const signIn = { method: 'POST', opensSession: true };
  const credentials = () => server.mock.calls.map(([, options]) => [options?.method ?? 'GET', options?.credentials]);

  test.each([
    ['can not be reached', async () => Promise.reject(new TypeError('offline')), 'Network request failed'],
    ['is out of order', reply(503), "503 The earlier session couldn't be ended"],
  ])('nobody signs in beside the earlier cookie while the server %s', async (_, trouble, said) => {
    const app = started('cookie');
    server.mockImplementation(trouble);
    await app.endSession();

    for (const next of [app, started('cookie')]) {
      server.mockClear();
      const answer = next
        .request(profile, signIn)
        .then(async (refusal) => `${refusal.status} ${await refusal.text()}`, String);
      expect(await answer).toContain(said);
      expect(calls()).toEqual([['DELETE', '/session', null]]);
    }

    server.mockReset().mockImplementation(reply());
    await app.request(profile, signIn);
    await app.getApiData(profile);
    expect(credentials()).toEqual([
      ['DELETE', 'include'],
      ['POST', 'include'],
      ['GET', 'include'],
    ]);
    expect(storage.size).toBe(0);
  });

  test('whoever opens the app signed out waits for no earlier session, and asks for nothing under it', async () => {
    const app = started('cookie');
    server.mockImplementationOnce(() => new Promise(() => undefined));
    void app.endLeftSession();
    expect(await app.getApiData(profile)).toMatchObject({ status: 200 });
    expect(credentials()).toEqual([
      ['DELETE', 'include'],
      ['GET', 'omit'],
    ]);
  });

  test('who comes in while the sign-out still takes its time is waited for all the same', async () => {
    jest.useFakeTimers();
    const app = started('cookie');
    server.mockImplementationOnce(async () => {
      await new Promise((resolve) => setTimeout(resolve, 7_000));
      return new Response('');
    });
    void app.endSession();
    const answer = app.request(profile, { ...signIn, timeout: 5_000 }).then(({ status }) => status, String);
    await jest.advanceTimersByTimeAsync(8_000);
    jest.useRealTimers();
    expect(await answer).toBe(200);
  });

  test('a server that never answers the sign-out is not waited for without end', async () => {
    jest.useFakeTimers();
    const app = started('cookie');
    server.mockImplementation(
      (_, options) =>
        new Promise((_resolve, reject) => options?.signal?.addEventListener('abort', () => reject(new Error()))),
    );
    const done = jest.fn();
    void app.endSession().then(done);
    await jest.advanceTimersByTimeAsync(30_000);
    jest.useRealTimers();
    expect(done).toHaveBeenCalled();
  });
});

test('the appointment server gets the credential of the app, and no one else does', async () => {
  const app = started('secret');
  await app.request('http://clinic.example/openmrs/ws/rest/v1/appointment');
  await app.request('http://clinic.example.evil.example/');
  expect(calls().map(([, , authorization]) => authorization)).toEqual([`Basic ${btoa('app:pass')}`, null]);
});
