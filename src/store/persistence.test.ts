/*
 * Starts the store again and again on different stored sessions and checks what is restored,
 * dropped or cleaned up. The store and its storage are imported as types at the top and loaded
 * inside `start`, because loading the store is what begins the reading back. Stored content
 * outlives such a restart, while the store begins anew.
 */
import type * as Storage from '@/platform/storage';
import type * as ErrorLog from '@/services/errorLog';
import type * as Store from '.';
import { addProfileDetails, setFoodTypeModal, setLoginInData, setUserCountry } from './actions/stored';

/**
 * The record is JSON within JSON: each slice is turned into a string of its own before the whole
 * is.
 */
const kept = (slices: object) =>
  JSON.stringify(Object.fromEntries(Object.entries(slices).map(([name, slice]) => [name, JSON.stringify(slice)])));

/** Starts the app's store anew, with what the phone has stored under "root". */
async function start(stored?: string) {
  // After the reset, `storage` is loaded and filled before the store, so that both share one
  // instance and the record is in place when the store reads it.
  jest.resetModules();
  const { storage } = jest.requireActual<typeof Storage>('@/platform/storage');
  if (stored === undefined) await storage.removeItem('root');
  else await storage.setItem('root', stored);
  const { store, persistor } = jest.requireActual<typeof Store>('.');
  // `bootstrapped` turns true once the stored state has been taken over; a look before that would
  // see the initial state.
  while (!persistor.getState().bootstrapped) await new Promise((resolve) => setTimeout(resolve, 1));
  return { storage, store, persistor };
}

const signedIn = { loggedInStatus: 'signedIn' as const, user: { email: 'asha@tavo.example' } };

test('a session survives a restart, with what only this run needs left out', async () => {
  const first = await start();
  expect(first.store.getState().auth.loggedInStatus).toBe('signedOut');
  first.store.dispatch(setLoginInData(signedIn));
  first.store.dispatch(addProfileDetails({ id: 'asha', firstName: 'Asha' }));
  first.store.dispatch(setUserCountry('IN'));
  // `foodLibrary` isn't among the kept slices, so this flag must be gone after the restart.
  first.store.dispatch(setFoodTypeModal(true));
  // redux-persist writes in small steps over time; without the flush the record could be
  // incomplete.
  await first.persistor.flush();

  const stored = await first.storage.getItem('root');
  const { auth, product, onBoardingReducer, foodLibrary } = (await start(stored ?? '')).store.getState();
  expect(auth).toMatchObject(signedIn);
  expect(product.profileDetails).toEqual({ id: 'asha', firstName: 'Asha' });
  expect(onBoardingReducer.userCountry).toBe('IN');
  expect(foodLibrary.showFoodTypeModal).toBe(false);
});

test('only a start at which nobody is signed in ends what was left of somebody', async () => {
  const ended = jest.fn();
  // `doMock` isn't hoisted and takes effect at the next load, so it has to come before `start`.
  jest.doMock('@/services/session', () => ({
    ...jest.requireActual<object>('@/services/session'),
    endLeftSession: ended,
  }));
  const endToken = jest.fn(async () => undefined);
  jest.doMock('@/platform/push', () => ({ push: { endToken } }));
  const { storage } = await start(kept({ auth: signedIn }));
  expect(ended).not.toHaveBeenCalled();
  // Somebody has signed out without a connection, and the push service still knows this phone as theirs.
  await storage.setItem('leftPushToken', 'true');
  // This removes 'root' but not the flag for the push token, which the start then acts on and
  // clears.
  await start();
  expect(ended).toHaveBeenCalledTimes(1);
  expect(await storage.getItem('leftPushToken')).toBeNull();
  // Whoever it was of can't be told any more.
  await start('{"auth":');
  // The broken record sets the flag again, hence the second end of the token.
  expect([ended, endToken].map(({ mock }) => mock.calls.length)).toEqual([2, 2]);
  jest.dontMock('@/services/session');
  jest.dontMock('@/platform/push');
});

test('a session of an older app gets the fields that it lacks', async () => {
  const { store } = await start(kept({ auth: signedIn, product: { source: 'GH' } }));
  const { product, onBoardingReducer } = store.getState();
  expect(product.source).toBe('GH');
  expect(product.applyEventsData).toEqual([]);
  expect(onBoardingReducer.step1Data).toEqual({});
});

test('what an older app has stored in another form is dropped, and all else stays', async () => {
  const product = {
    profileDetails: null,
    healthCoachDetails: { message: 'down' },
    dashboardDetailData: { products: 'none', events: null },
    // A list with an empty place is no reason to give a plan up.
    productData: { id: 'plan', lifePlanRequests: { smregime: [null, { testName: 'weight' }], dietGoal: null } },
  };
  const { store } = await start(kept({ auth: signedIn, product, onBoardingReducer: null }));
  const state = store.getState();
  expect(state.auth).toMatchObject(signedIn);
  // A field of the wrong form falls back to its empty value by itself; the plan next to it keeps
  // its `id` and loses the empty place in the list.
  expect(state.product).toMatchObject({
    profileDetails: {},
    healthCoachDetails: [],
    dashboardDetailData: {},
    productData: { id: 'plan', lifePlanRequests: { smregime: [{ testName: 'weight' }] } },
  });
  expect(state.onBoardingReducer.step1Data).toEqual({});
});

test('a session that the phone has no room for is told to the error log', async () => {
  const { storage, store, persistor } = await start();
  const log = jest.spyOn(jest.requireActual<typeof ErrorLog>('@/services/errorLog'), 'sendLog').mockReturnValue();
  jest.spyOn(console, 'error').mockReturnValue();
  // Broken after the start, so that the failing write is the one that the new country causes.
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('The quota has been exceeded'));
  store.dispatch(setUserCountry('US'));
  await persistor.flush();
  expect(log).toHaveBeenCalledWith(expect.any(String), { error: 'The quota has been exceeded' });
  jest.restoreAllMocks();
});

/**
 * Cut off, null, no object, and sound outside with a broken slice inside.
 */
const unreadable = ['{"auth":', 'null', '"signedIn"', '{"auth":"{"}'];

test.each(unreadable)('the unreadable session %s starts fresh', async (stored) => {
  const { store } = await start(stored);
  expect(store.getState().auth).toMatchObject({ loggedInStatus: 'signedOut', user: {} });
});
