import { askTwice } from './askTwice';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Each question is answered after its time: [time, answer]. */
function questions(...answers: [number, string | undefined][]) {
  const ask = jest.fn(() => {
    const [time, answer] = answers[ask.mock.calls.length - 1] ?? [0, undefined];
    return new Promise<string | undefined>((resolve) => setTimeout(() => resolve(answer), time));
  });
  return ask;
}

test.each<[string, [number, string | undefined][], string | undefined, number]>([
  ['an early acceptance is asked for once', [[100, 'asha']], 'asha', 1],
  ['an early refusal is final', [[100, undefined]], undefined, 1],
  [
    'a slow first answer is joined by a second',
    [
      [9000, 'late'],
      [100, 'asha'],
    ],
    'asha',
    2,
  ],
  [
    'a refused second waits for the first',
    [
      [9000, 'asha'],
      [100, undefined],
    ],
    'asha',
    2,
  ],
  [
    'two refusals refuse',
    [
      [9000, undefined],
      [100, undefined],
    ],
    undefined,
    2,
  ],
])('%s', async (_, answers, expected, times) => {
  const ask = questions(...answers);
  const result = askTwice(ask, 5000);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await result).toBe(expected);
  expect(ask).toHaveBeenCalledTimes(times);
});
