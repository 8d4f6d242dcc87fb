/*
 * Runs the exchange of health readings against the real store, with a simulated Android phone and
 * a `fetch` that notes its requests in `sent`. The store is shared by the tests, so the owner of
 * the phone carries over from one to the next. `link` marks the account as linked but leaves that
 * owner alone.
 */
import { setPlatformKind } from '@/platform/device';
import { simulateHealthPlatform } from '@/platform/healthPlatform';
import { store } from './';
import { addProfileDetails, setProductData } from './actions';
import { signOutAction } from './actions/signOutAction';
import { syncHealthPlatform, toggleHealthProvider } from './healthSync';

jest.mock('@/services/errorLog');

const sent: { path: string; body?: Record<string, unknown> }[] = [];
let status = 200;

beforeEach(() => {
  sent.length = 0;
  setPlatformKind('android');
  simulateHealthPlatform({ records: { Steps: [{ count: 7000, endTime: new Date().toISOString() }] } });
  store.dispatch(addProfileDetails({ id: 'asha' }));
  // A request without a body gets 200 and no last date, so reading starts today; one with a body
  // gets `status` as it stands at that moment.
  jest.spyOn(global, 'fetch').mockImplementation(async (address, { body } = {}) => {
    sent.push({ path: new URL(String(address)).pathname, body: body ? JSON.parse(String(body)) : undefined });
    return new Response('{"latestDate":null}', { status: body ? status : 200 });
  });
});
afterEach(() => jest.restoreAllMocks());

const link = (active: boolean) =>
  store.dispatch(setProductData({ id: 'asha', healthConnectAuth: { active, updatedAt: null } }));

test.each([
  ['a linked platform', true, 200, true, 2],
  ['a linked platform whose readings are refused', true, 500, false, 2],
  ['a platform that was not linked', false, 200, false, 0],
])('%s', async (_, active, answer, synced, requests) => {
  status = answer;
  link(active);
  expect(await syncHealthPlatform()).toBe(synced);
  expect(sent).toHaveLength(requests);
  // The first request asks for the last exchange, the second carries the readings.
  if (requests > 0) expect(sent[1]?.body).toMatchObject({ participantId: 'asha', steps: [{ stepsTaken: 7000 }] });
});

test('the readings of a phone go to the person whom it measures, whoever else has linked theirs', async () => {
  status = 200;
  link(true);
  expect(await syncHealthPlatform()).toBe(true);
  // Signing out keeps the owner of the phone, so isha's linked account sends nothing until
  // `toggleHealthProvider` makes isha the owner.
  await store.dispatch(signOutAction);
  store.dispatch(addProfileDetails({ id: 'isha' }));
  link(true);
  sent.length = 0;
  expect(await syncHealthPlatform()).toBe(false);
  expect(sent).toEqual([]);
  await toggleHealthProvider({ userId: 'isha', active: 1, source: 'healthConnect' }, 'isha@tavo.example');
  expect(await syncHealthPlatform()).toBe(true);
});
