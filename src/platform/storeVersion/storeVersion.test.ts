import type * as StoreVersion from '.';

const API = 'EXPO_PUBLIC_API_BASE_URL';
const STORE = 'EXPO_PUBLIC_STORE_VERSION_URL';
const before = process.env;
afterEach(() => {
  process.env = before;
});

test.each<[string, Record<string, string>, string[]]>([
  ['one that is tried out asks the local server', {}, ['http://localhost:4100/outside/store-version']],
  ['one with an API of its own asks nobody', { [API]: 'https://api.example' }, []],
  [
    'one that was given an address asks there',
    { [API]: 'https://api.example', [STORE]: 'https://v.example' },
    ['https://v.example'],
  ],
])('for a newer version %s', async (_, given, asked) => {
  process.env = { ...before, ...given };
  const fetched = jest.spyOn(global, 'fetch').mockImplementation(async () => new Response('{"build":99}'));
  fetched.mockClear();
  jest.resetModules();
  const { checkStoreVersion } = jest.requireActual<typeof StoreVersion>('.');
  expect(await checkStoreVersion()).toEqual(asked.length > 0 ? { isNeeded: true } : undefined);
  expect(fetched.mock.calls.map(([address]) => address)).toEqual(asked);
});
