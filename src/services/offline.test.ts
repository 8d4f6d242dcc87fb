import { onConnectivityChange } from '@/platform/connectivity';
import { anything, ask, isAnswerLost } from './ask';
import { suspendORDeleteAccount } from './requests/account';

jest.mock('@/platform/connectivity', () => ({ onConnectivityChange: jest.fn() }));
const listeners = jest.mocked(onConnectivityChange).mock.calls.map(([listener]) => listener);
const tellAll = (connected: boolean) => {
  for (const tell of listeners) tell(connected);
};

test.each([
  ['on the way', true, true],
  ['before it was sent', false, false],
])('a change whose connection was lost %s', async (_, connected, mayBeDone) => {
  tellAll(connected);
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
  const answer = await ask('https://example.com/booking', anything, { method: 'POST', body: {} });
  expect(answer).toMatchObject({ ok: false, reason: 'Please check your network connection' });
  expect(isAnswerLost(answer)).toBe(mayBeDone);
});

test('an account that may have ended stays in doubt when asking again finds no connection', async () => {
  tellAll(true);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    tellAll(false);
    throw new TypeError('Failed to fetch');
  });
  expect(isAnswerLost(await suspendORDeleteAccount('asha@tavo.example', 'delete'))).toBe(true);
});
