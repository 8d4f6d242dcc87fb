import { sendLog } from '@/services/errorLog';
import { sendWithTimeZone } from '@/services/apiData';
import { store } from '@/store';
import { setLoginInData } from '@/store/actions';
import { findStartUpStatus } from './startUp';

jest.mock('@/services/apiData');
jest.mock('@/services/errorLog');
jest.mock('@/store/deviceToken');

const plan = { id: 'plan-1' };
const reply = (status: number, body = '') => new Response(body, { status });

let masterRecord = 200;
let planAnswer: () => Promise<Response>;

/** The addresses that were asked for a part of the start-up. */
const asked = (part: string) =>
  jest
    .mocked(sendWithTimeZone)
    .mock.calls.map(([address]) => address)
    .filter((address) => address.includes(part));

function signIn(details: object, registered = false) {
  const user = { email: 'Asha@Tavo.example', ...details };
  store.dispatch(
    setLoginInData({ ...store.getState().auth, loggedInStatus: 'signedIn', Registered: registered, user }),
  );
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(sendWithTimeZone).mockImplementation(async (address) => {
    if (address.includes('masterRecord')) return reply(masterRecord);
    return address.includes('pra_v2') ? planAnswer() : reply(500);
  });
  planAnswer = async () => reply(200, JSON.stringify(plan));
});

test.each([200, 203, 403, 404, 409, 418, 422, 500, 503])('the plan answered %i is the status', async (status) => {
  signIn({ loginType: 'email' });
  planAnswer = async () => reply(status, JSON.stringify(plan));
  await expect(findStartUpStatus()).resolves.toBe(status);
  expect(asked('masterRecord')).toEqual([]);
  expect(asked('pra_v2')).toEqual([expect.stringMatching(/pra_v2\/asha@tavo\.example$/)]);
});

test.each([
  ['no reply', () => Promise.reject(new Error('Network request failed'))],
  ['a plan that is no JSON', () => Promise.resolve(reply(200, '<html>'))],
  ['a plan of null', () => Promise.resolve(reply(200, 'null'))],
])('%s counts as 400 and is logged', async (_, answer) => {
  signIn({ loginType: 'email' });
  planAnswer = answer;
  await expect(findStartUpStatus()).resolves.toBe(400);
  expect(sendLog).toHaveBeenCalledWith('LifePlan Api Error', { error: expect.any(String) });
});

test.each([
  [200, 200],
  [404, 404],
  [508, 508],
  [503, '503-master'],
  [401, 400],
])('a social sign-in answered %i gives the status %s', async (answer, status) => {
  signIn({ loginType: 'google' });
  masterRecord = answer;
  await expect(findStartUpStatus()).resolves.toBe(status);
  expect(store.getState().auth.Registered).toBe(answer === 200);
  expect(asked('pra_v2')).toHaveLength(answer === 200 ? 1 : 0);
});

test('a social sign-in is registered once', async () => {
  signIn({ loginType: 'apple' }, true);
  await expect(findStartUpStatus()).resolves.toBe(200);
  expect(asked('masterRecord')).toEqual([]);
  expect(store.getState().product.productData).toEqual(plan);
});

test('an account to restore asks for nothing', async () => {
  signIn({ loginType: 'email', accountType: 'restore' });
  await expect(findStartUpStatus()).resolves.toBe('503-master');
  expect(sendWithTimeZone).not.toHaveBeenCalled();
});
