/*
 * Runs the sign-out against the real store and storage, with the network, the federated sign-out
 * and the closing of the app replaced. Each test begins with Asha signed in and her name spread
 * over several slices, so a search for "asha" in the serialized store finds whatever was left
 * behind. Store, storage and notices are shared by the tests, which is why `beforeEach` signs in
 * anew.
 */
import { exitApp, setPlatformKind } from '@/platform/device';
import { federatedSignOut } from '@/platform/federatedSignIn';
import { localNotifications, shownNotifications } from '@/platform/localNotifications';
import { nfcReader, simulateSensorRead } from '@/platform/nfc';
import { push } from '@/platform/push';
import { sound } from '@/platform/sound';
import { storage } from '@/platform/storage';
import { currentNotices, showAlert } from '@/services/notices';
import { getHealthCoachDetails } from '@/services/requests/careTeam';
import { persistor, store } from '.';
import {
  addProfileDetails,
  emailLogin,
  getLifePlanMedicationsForDay,
  getProfileDetails,
  setProductData,
  storeBegunAnswers,
  storeUserLocation,
} from './actions';
import { signOut } from './signOut';

// The rest of the module stays real, so `setPlatformKind` still decides what `signOut` sees as the
// platform.
jest.mock('@/platform/device', () => ({ ...jest.requireActual('@/platform/device'), exitApp: jest.fn() }));
jest.mock('@/platform/federatedSignIn', () => ({ federatedSignOut: jest.fn(async () => undefined) }));

const fetched = jest.spyOn(global, 'fetch');

// The reset also drops one-time replies and never-ending requests that an earlier test set up.
beforeEach(async () => {
  // A new Response for each call, since a body can be read only once.
  fetched.mockReset().mockImplementation(async () => new Response('{}', { status: 200 }));
  await store.dispatch(emailLogin({ email: 'asha@tavo.example' }));
  store.dispatch(addProfileDetails({ id: 'asha', firstName: 'Asha' }));
  store.dispatch(setProductData({ id: 'plan of Asha' }));
  store.dispatch(storeUserLocation('Chennai'));
});

test('nothing of the earlier person stays in memory or on the phone', async () => {
  // The federated sign-out fails here, and everything below must hold all the same.
  jest.mocked(federatedSignOut).mockRejectedValueOnce(new Error('offline'));
  await storage.setItem('resumedQuestions', '{"email":"asha@tavo.example"}');
  store.dispatch(storeBegunAnswers({ stress: [] }));
  await signOut();
  // Even an empty list of answers is handed in: `handInBegun` sends one request for each
  // assessment, here for `stress`.
  const handIn = [expect.stringContaining('/healthCamp_v2'), expect.objectContaining({ method: 'POST' })];
  expect(fetched).toHaveBeenCalledWith(...handIn);
  expect(await storage.getItem('resumedQuestions')).toBeNull();
  expect(store.getState().auth.loggedInStatus).toBe('signedOut');
  expect(store.getState().product.userLocation).toBe('');
  expect(JSON.stringify(store.getState())).not.toMatch(/asha/i);
  // Can be read at once, because `signOut` flushes the persisted store before it resolves. A
  // missing entry would fail too, as `toMatch` needs a string.
  expect(await storage.getItem('root')).not.toMatch(/asha/i);
});

test('what waits for the earlier person is not there for the next one', async () => {
  showAlert('Delete this reading of Asha?');
  await localNotifications.display({ title: 'Meera', body: 'Asha, your new results are here' });
  simulateSensorRead('00'.repeat(320));
  // One failing step must not keep the later ones from clearing the rest.
  jest.spyOn(sound, 'reset').mockImplementationOnce(() => {
    throw new Error('The player is gone');
  });
  // Only watched: the real `endToken` still runs.
  const endToken = jest.spyOn(push, 'endToken');
  await signOut();
  expect(endToken).toHaveBeenCalledTimes(1);
  const dumps: string[] = [];
  // Asked after the sign-out, the reader must not hand over the reading that was simulated before
  // it.
  nfcReader.getHexString((dump) => dumps.push(dump));
  expect([currentNotices(), shownNotifications(), dumps]).toEqual([[], [], ['']]);
});

const keepMessage = () =>
  storage.setItem('unsentMessages', JSON.stringify([{ thread: 'asha-meera', key: '1', message: {} }]));
/**
 * The rejection is used up by the next request, which is the hand-in. It leaves that reply without
 * a status, so `findUnsent` reports the answers.
 */
const keepAnswers = async () => {
  store.dispatch(storeBegunAnswers({ stress: [] }));
  fetched.mockRejectedValueOnce(new TypeError('offline'));
};

test.each([
  ['a message', keepMessage],
  ['an answer', keepAnswers],
])('%s that still waits to be sent is lost only after a question', async (_, keep) => {
  await keep();
  await signOut();
  // `signOut` has resolved, but only after putting the question; nobody is signed out yet.
  expect(store.getState().auth.loggedInStatus).toBe('signedIn');
  const [question] = currentNotices();
  if (question?.kind !== 'alert') throw new Error('Nothing was asked');
  question.buttons.find(({ text }) => text === 'Logout')?.onPress?.();
  // The button starts a second `signOut` without returning its promise, so there is nothing to
  // await.
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(store.getState().auth.loggedInStatus).toBe('signedOut');
  expect(await storage.getItem('unsentMessages')).toBeNull();
});

test('replies to the earlier person are dropped when they come late', async () => {
  const answers: ((reply: Response) => void)[] = [];
  // Requests stay open until the test calls the collected resolvers.
  fetched.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const loads = [
    store.dispatch(getProfileDetails('asha@tavo.example')),
    store.dispatch(getLifePlanMedicationsForDay({ userId: 'asha', date: '2024-05-01T09:15:00+05:30' })),
  ];
  // Lets both loads reach `fetch` before the sign-out; otherwise no reply would be under way.
  await new Promise((resolve) => setTimeout(resolve, 5));
  await signOut();
  await store.dispatch(emailLogin({ email: 'kiran@tavo.example' }));
  for (const answer of answers) answer(new Response('[{"id":"asha"}]', { status: 200 }));
  // A dropped load may never settle, so the wait ends after 20 ms at the latest.
  await Promise.race([Promise.all(loads), new Promise((resolve) => setTimeout(resolve, 20))]);

  expect(store.getState().auth.user.email).toBe('kiran@tavo.example');
  expect(JSON.stringify(store.getState())).not.toMatch(/asha/i);
});

test('a reply that is still being read at the sign-out is dropped too', async () => {
  let finishReading: (profile: string) => void = () => undefined;
  const reply = new Response('{}', { status: 200 });
  // The reply has arrived, but its body stays unread until `finishReading` is called. That puts
  // the sign-out between the two, a later moment than in the test above.
  reply.text = () => new Promise((resolve) => (finishReading = resolve));
  fetched.mockResolvedValueOnce(reply);
  const load = store.dispatch(getProfileDetails('asha@tavo.example'));
  await new Promise((resolve) => setTimeout(resolve, 5));
  await signOut();
  finishReading('{"id":"asha"}');
  await load;
  expect(store.getState().product.profileDetails).toEqual({});
});

test('a session that the server no longer accepts ends with a word about it', async () => {
  // Writes Asha's data to the phone first, so that the last check shows it was replaced and not
  // merely never written.
  await persistor.flush();
  fetched.mockImplementation(async () => new Response('', { status: 401 }));
  await keepMessage();
  store.dispatch(storeBegunAnswers({ stress: [] }));
  // Two refusals at the same time must still give one notice, as the list expected below has a
  // single entry.
  await Promise.all([getHealthCoachDetails('asha'), getHealthCoachDetails('asha')]);
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(store.getState().auth.loggedInStatus).toBe('signedOut');
  const lost = /A chat message has not been sent. Your answers have not been sent./;
  expect(currentNotices()).toEqual([expect.objectContaining({ message: expect.stringMatching(lost) })]);
  // The app may be closed at this word.
  expect(await storage.getItem('root')).not.toMatch(/asha/i);
});

test.each([
  ['android', true, 1],
  ['android', false, 0],
  ['ios', true, 0],
] as const)('on %s, asked to leave the app: %s', async (kind, leaveApp, times) => {
  // Calls add up over the rows: without this, the one call of the first row would break the 0
  // expected in the second.
  jest.mocked(exitApp).mockClear();
  setPlatformKind(kind);
  await signOut({ leaveApp });
  expect(exitApp).toHaveBeenCalledTimes(times);
});
