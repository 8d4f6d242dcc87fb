/*
 * Runs askAgain on fake time against a server that gives the same answer after a set delay, and
 * counts how often it was asked.
 */
import type { Answer } from '@/services/ask';
import { askAgain } from './askAgain';

const nothing: Answer<string> = { ok: false, reason: 'No connection' };

afterEach(() => jest.useRealTimers());

test.each([
  ['that breaks off is asked three times', 10, nothing, 3],
  ['that stays silent is waited for once', 30_000, nothing, 1],
  ['that refuses is not asked again', 10, { ...nothing, status: 404 }, 1],
])('a server %s', async (_, takes, answer, times) => {
  jest.useFakeTimers();
  const ask = jest.fn(() => new Promise<Answer<string>>((resolve) => setTimeout(() => resolve(answer), takes)));
  const answered = askAgain(ask);
  // Longer than three slow answers in a row, 3 × 30,000 = 90,000 ms, so a needless repeat would
  // show up in the count.
  await jest.advanceTimersByTimeAsync(100_000);
  await expect(answered).resolves.toEqual(answer);
  expect(ask).toHaveBeenCalledTimes(times);
});
