import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { push } from '@/platform/push';
import { storage } from '@/platform/storage';
import { clearNotices, currentNotices } from '@/services/notices';
import { persistor, store } from '@/store';
import { MobileSignIn } from './MobileSignIn';

type Answer = [status: number, body?: object | string] | 'lost';

const sent: { path: string; body?: Record<string, unknown> }[] = [];
let answers: Record<string, Answer> = {};

beforeEach(async () => {
  sent.length = 0;
  clearNotices();
  while (!persistor.getState().bootstrapped) await new Promise((resolve) => setTimeout(resolve, 1));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    const path = new URL(String(address)).pathname;
    sent.push({ path, body: options?.body ? JSON.parse(String(options.body)) : undefined });
    const answer = answers[path] ?? [200, {}];
    if (answer === 'lost') throw new TypeError('Failed to fetch');
    const [status, body = {}] = answer;
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  });
  render(
    <Provider store={store}>
      <MobileSignIn />
    </Provider>,
  );
});

afterEach(() => jest.restoreAllMocks());

const REQUEST = '/register_v2/mobile/generateOtp';
const CHECK = '/register_v2/mobile/verifyMobileAndLogin';

const type = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const press = (button: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name: button })));

async function openCodeStep() {
  type('Phone Number', '90000 00200');
  await press('Request OTP');
  await screen.findByLabelText('Enter OTP');
}

test('a wrong number is told and not sent', async () => {
  type('Phone Number', '5000000200');
  expect(screen.getByText('Invalid mobile number.')).toBeTruthy();
  await press('Request OTP');
  expect(sent).toEqual([]);
});

test('the right code signs in by the lower-case address, and a restart finds the session but nothing older', async () => {
  answers = { [CHECK]: [200, { data: { email: 'Asha@Tavo.example' } }] };
  await storage.setItem('showlocationPopup', 'false');
  // The push service couldn't be told yet that the person before has left.
  await storage.setItem('leftPushToken', 'true');
  jest.spyOn(push, 'endToken').mockRejectedValue(new Error('No connection'));
  await openCodeStep();
  expect(sent[0]?.body?.mobileNumber).toBe('919000000200');
  type('Enter OTP', '123456');
  await press('Submit OTP');
  await waitFor(() => expect(store.getState().auth.loggedInStatus).toBe('signedIn'));
  expect(store.getState().auth.user.email).toBe('asha@tavo.example');
  expect(sent.map(({ path }) => path)).toContain('/microservice_v3/profile/asha@tavo.example');
  await waitFor(async () => expect((await storage.getAllKeys()).sort()).toEqual(['leftPushToken', 'root']));
  expect(await storage.getItem('root')).toContain('asha@tavo.example');
});

test.each<[string, string, Answer, string]>([
  ['a wrong code', CHECK, [400, { message: 'wrong' }], 'Invalid OTP'],
  ['an answer that is no record', CHECK, [200, '<html>'], 'Invalid OTP'],
  ['a server in trouble', CHECK, [503, 'Service unavailable'], 'Oops, something went wrong. Please try again. '],
  ['a lost connection', CHECK, 'lost', 'Connection failed'],
])('%s is told and leaves the code to correct', async (_, path, answer, title) => {
  answers = { [path]: answer };
  await openCodeStep();
  type('Enter OTP', '123456');
  await press('Submit OTP');
  await waitFor(() => expect(currentNotices()).toMatchObject([{ kind: 'alert', title }]));
  expect(screen.getByDisplayValue('123456')).toBeTruthy();
});

test('a refused request for a code is told and leaves the number to correct', async () => {
  answers = { [REQUEST]: [429, 'Please wait a minute'] };
  type('Phone Number', '9000000200');
  await press('Request OTP');
  await waitFor(() => expect(currentNotices()).toMatchObject([{ kind: 'toast', text: 'Please wait a minute' }]));
  expect(screen.getByDisplayValue('9000000200')).toBeTruthy();
});

test('a code that comes after the number was changed is not asked for under the new one', async () => {
  let arrive = (_reply: Response) => undefined as void;
  jest.mocked(fetch).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  type('Phone Number', '9000000200');
  await press('Request OTP');
  type('Phone Number', '9000000206');
  await act(async () => arrive(new Response('{}')));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Request OTP' })).toBeEnabled());
  expect(screen.queryByLabelText('Enter OTP')).toBeNull();
  expect(screen.getByDisplayValue('9000000206')).toBeTruthy();
});
