import { onConnectivityChange } from '@/platform/connectivity';
import { anything, ask, isAnswerLost } from './ask';

jest.mock('@/platform/connectivity', () => ({ onConnectivityChange: jest.fn() }));
const listeners = jest.mocked(onConnectivityChange).mock.calls.map(([listener]) => listener);

test.each([
  ['on the way', true, true],
  ['before it was sent', false, false],
])('a change whose connection was lost %s', async (_, connected, mayBeDone) => {
  for (const tell of listeners) tell(connected);
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
  const answer = await ask('https://example.com/booking', anything, { method: 'POST', body: {} });
  expect(answer).toMatchObject({ ok: false, reason: 'Please check your network connection' });
  expect(isAnswerLost(answer)).toBe(mayBeDone);
});
