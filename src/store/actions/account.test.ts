import { appleSignIn, authenticate, googleSignIn } from '@/platform/federatedSignIn';
import { captureUserProperties } from '@/services/analytics';
import { clearNotices, currentNotices } from '@/services/notices';
import { store } from '..';
import { emailLogin, login, setCleverTapProfiles } from './account';
import { setLoginInData } from './stored';

jest.mock('@/platform/federatedSignIn', () => ({
  appleSignIn: jest.fn(),
  authenticate: jest.fn(),
  googleSignIn: jest.fn(),
  hasPlayServices: jest.fn(async () => true),
  federatedSignOut: jest.fn(async () => undefined),
}));
jest.mock('@/services/analytics', () => ({ captureUserProperties: jest.fn(), onUserLogin: jest.fn() }));

const fetched = jest.spyOn(global, 'fetch');

beforeEach(() => {
  clearNotices();
  fetched.mockReset().mockImplementation(async () => new Response('{}', { status: 200 }));
  store.dispatch(setLoginInData({ loggedInStatus: 'signedOut', user: {} }));
});

const identityToken = ['head', btoa(JSON.stringify({ email: 'ada@tavo.example' })), 'signature'].join('.');

test.each([
  [{ givenName: 'Ada', familyName: 'Rao' }, 'Ada Rao', 'Ada Rao'],
  [{ givenName: 'Ada', familyName: null }, 'Tavo User', 'Ada'],
  [null, 'Tavo User', ''],
])('Apple gives the name %j', async (fullName, name, ownName) => {
  jest.mocked(appleSignIn).mockResolvedValueOnce({ identityToken, fullName });
  await store.dispatch(login('apple'));
  const { auth } = store.getState();
  expect(auth).toMatchObject({
    loggedInStatus: 'signedIn',
    user: { email: 'ada@tavo.example', name, loginType: 'apple' },
    appleUserName: ownName,
  });
  expect(JSON.stringify(auth)).not.toContain(identityToken);
});

test('a person whose account is on hold is marked until the decision', async () => {
  await store.dispatch(emailLogin({ email: 'a@tavo.example', accountType: 'restore' }));
  expect(store.getState().auth.user).toMatchObject({ loginType: 'email', accountType: 'restore' });
  await store.dispatch(emailLogin({ email: 'a@tavo.example', accountType: null }));
  expect(store.getState().auth.user.accountType).toBe('');
});

test.each([
  ['NETWORK_ERROR', 1],
  ['Sign in action cancelled', 0],
])('a Google sign-in that fails with %s leaves the person signed out', async (message, notices) => {
  jest.mocked(googleSignIn).mockRejectedValueOnce(new Error(message));
  await store.dispatch(login('google'));
  expect(store.getState().auth.loggedInStatus).toBe('signedOut');
  expect(currentNotices()).toHaveLength(notices);
});

test('a person whom the server does not accept is told so and stays signed out', async () => {
  fetched.mockImplementation(async () => new Response('', { status: 403 }));
  jest.mocked(appleSignIn).mockResolvedValueOnce({ identityToken, fullName: null });
  await store.dispatch(login('apple'));
  expect(store.getState().auth.loggedInStatus).toBe('signedOut');
  expect(currentNotices()).toHaveLength(1);
});

test('Google names the person once it has answered', async () => {
  jest.mocked(googleSignIn).mockResolvedValueOnce({ identityToken });
  jest.mocked(authenticate).mockResolvedValueOnce({ email: 'ada@tavo.example', name: 'Ada', picture: 'ada.png' });
  await store.dispatch(login('google'));
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(store.getState().auth.user).toMatchObject({ email: 'ada@tavo.example', name: 'Ada', photo: 'ada.png' });
});

test('the engagement service learns who looks after the participant', async () => {
  const team = [
    { specialization: 'Yoga Expert', name: 'Ravi' },
    { specialization: ' Nutritionist', name: 'Leela' },
    { specialization: 'nutritionist', name: 'Divya' },
  ];
  fetched.mockImplementation(async () => new Response(JSON.stringify(team), { status: 200 }));
  await store.dispatch(setCleverTapProfiles({ id: 'asha', createdAt: '2024-05-01T10:00:00Z' }));
  expect(captureUserProperties).toHaveBeenCalledWith(
    expect.objectContaining({
      'Exercise coach': 'Ravi',
      Nutritionist: 'Divya',
      Doctor: null,
      'Created At': '01-05-2024',
    }),
  );
});
