import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { appleSignIn, appleSignInState } from '@/platform/federatedSignIn';
import { clearNotices, currentNotices } from '@/services/notices';
import { store } from '@/store';
import { FederatedSignIn } from './FederatedSignIn';

jest.mock('@/platform/federatedSignIn', () => ({
  configureGoogle: jest.fn(async () => undefined),
  appleSignInState: jest.fn(),
  onAppleAccessWithdrawn: () => () => undefined,
  appleSignIn: jest.fn(async () => Promise.reject(new Error('The sign-in was cancelled.'))),
}));

beforeEach(() => {
  jest.clearAllMocks();
  clearNotices();
});

test.each([
  ['available', true, 1, false],
  ['too old', true, 0, true],
  ['missing', false, 0, false],
] as const)('Apple’s sign-in on a phone where it is %s', async (state, shown, asked, told) => {
  jest.mocked(appleSignInState).mockResolvedValue(state);
  render(
    <Provider store={store}>
      <FederatedSignIn />
    </Provider>,
  );
  await act(async () => undefined);
  const button = screen.queryByRole('button', { name: 'Sign in with Apple' });
  expect(button !== null).toBe(shown);
  if (button) await act(async () => void fireEvent.press(button));
  expect(appleSignIn).toHaveBeenCalledTimes(asked);
  const alerts = currentNotices().filter((notice) => notice.kind === 'alert');
  expect(alerts.some(({ title }) => title.includes('less than 13.0'))).toBe(told);
});
