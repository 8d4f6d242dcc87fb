/*
 * Checks how a participant's records are opened, replaced and refused for a coach, with the real
 * store and replies that the test releases one by one. `fetch` parks its resolver in `waiting`,
 * and `answer` settles the one whose address fits, so replies can come in an order of the test's
 * choosing. Before each test the coach meera is signed in with a profile and plan of her own,
 * which opening a participant must not touch.
 */
import { clearNotices, currentNotices } from '@/services/notices';
import { keepCredential } from '@/services/session';
import { store } from '.';
import { addProfileDetails, keepParticipantPlan, openParticipant, setLoginInData, setProductData } from './actions';

const email = (name: string) => `${name}@tavo.example`;
const meera = { id: 'meera', email: email('meera'), role: 'Navigator' };

/** Replies that are held back until the test lets them go, by the end of their address. */
let waiting: Map<string, (reply: Response) => void>;
const reply = (status: number, body: unknown = {}) => new Response(JSON.stringify(body), { status });
const tick = () => new Promise((resolve) => setTimeout(resolve, 5));
/**
 * Waits first, so that the store has sent its request, and once more after the reply, so that the
 * store has dealt with it. Two open requests to one address share a key; the later one takes the
 * place of the earlier.
 */
async function answer(address: string, status: number, body?: unknown) {
  await tick();
  const [key, settle] = [...waiting].find(([known]) => known.endsWith(address)) ?? [];
  if (!key || !settle) throw new Error(`Nobody has asked for ${address}; only for ${[...waiting.keys()].join(', ')}`);
  waiting.delete(key);
  settle(reply(status, body));
  await tick();
}
const profile = (name: string) => `/profile/${email(name)}`;
const plan = (name: string) => `/pra_v2/${email(name)}`;
/**
 * The participant's profile and plan come first, then the coach's own.
 */
const records = () => {
  const { patientProfileDetails, patientProductData, profileDetails, productData } = store.getState().product;
  return [patientProfileDetails.id, patientProductData.id, profileDetails.id, productData.id];
};
const opened = () => store.getState().videoLibrary.openedParticipant;

beforeEach(async () => {
  waiting = new Map();
  jest
    .spyOn(global, 'fetch')
    .mockImplementation((address) => new Promise((resolve) => void waiting.set(String(address), resolve)));
  clearNotices();
  await keepCredential(reply(200));
  store.dispatch(setLoginInData({ loggedInStatus: 'signedIn', user: { email: meera.email } }));
  store.dispatch(addProfileDetails(meera));
  store.dispatch(setProductData({ id: 'plan-meera' }));
});

/** Nothing may wait for its time to run out. */
afterEach(async () => {
  waiting.forEach((settle) => settle(reply(500)));
  await tick();
});

const own = ['meera', 'plan-meera'];

test('opening a participant takes the one before away, and late replies don’t bring them back', async () => {
  void store.dispatch(openParticipant(email('asha')));
  await answer(profile('asha'), 200, { id: 'asha', email: email('asha') });
  await answer(plan('asha'), 200, { id: 'plan-asha' });
  expect(records()).toEqual(['asha', 'plan-asha', ...own]);

  void store.dispatch(openParticipant(email('asha')));
  void store.dispatch(openParticipant(email('kiran')));
  // Opening empties both of the participant's records at once, before any reply.
  expect(records()).toEqual([undefined, undefined, ...own]);
  // Asha's replies arrive after kiran was opened and must be ignored, the failed plan too: it may
  // not mark kiran's as failed.
  await answer(profile('asha'), 200, { id: 'asha', email: email('asha') });
  await answer(plan('kiran'), 200, { id: 'plan-kiran' });
  await answer(profile('kiran'), 200, { id: 'kiran', email: email('kiran') });
  await answer(plan('asha'), 500);
  expect(records()).toEqual(['kiran', 'plan-kiran', ...own]);
  expect(opened()).toMatchObject({ email: email('kiran'), profile: 'there', plan: 'there' });

  // Her medicine was changed before; the plan that came of it is hers.
  store.dispatch(keepParticipantPlan(email('asha'), { id: 'plan-asha' }));
  expect(records()).toEqual(['kiran', 'plan-kiran', ...own]);
  // The capital K shows that addresses are compared without regard to case.
  store.dispatch(keepParticipantPlan('Kiran@tavo.example', { id: 'new-plan' }));
  expect(records()).toEqual(['kiran', 'new-plan', ...own]);
});

test.each([
  [403, 'missing', /can’t be opened/],
  [500, 'failed', /wrong/],
])('a refusal with %i is no record', async (status, planState, reason) => {
  void store.dispatch(openParticipant(email('asha')));
  // The refusal has a body with an `id`; stored unchecked, it would look like a plan.
  await answer(plan('asha'), status, { id: 'refusal' });
  await answer(profile('asha'), status, { reason: 'Something is wrong' });
  expect(records()).toEqual([undefined, undefined, ...own]);
  expect(opened()).toMatchObject({ profile: 'failed', plan: planState, reason: expect.stringMatching(reason) });
});

test('a coach is signed out only when the own profile is refused too', async () => {
  const title = () => currentNotices().map((notice) => (notice.kind === 'toast' ? notice.text : notice.title));
  // The refused participant makes the store ask for the coach's own profile. Neither 200 nor 500
  // there proves that the session has ended; 401 does, as below.
  for (const status of [200, 500]) {
    void store.dispatch(openParticipant(email('asha')));
    await answer(profile('asha'), 401);
    await answer(profile('meera'), status, meera);
    expect(store.getState().auth.loggedInStatus).toBe('signedIn');
    expect(opened().reason).toMatch(/can’t be opened/);
  }
  void store.dispatch(openParticipant(email('asha')));
  await answer(profile('asha'), 401);
  await answer(profile('meera'), 401);
  expect(store.getState().auth.loggedInStatus).toBe('signedOut');
  expect(title()).toEqual(['You have been signed out']);
});
