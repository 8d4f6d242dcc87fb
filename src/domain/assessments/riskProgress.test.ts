/*
 * Checks that progress is rounded down, so 13 of 14 answers give 92 and not 93, and that another
 * status gives 0.
 */
import { riskProgress } from './riskProgress';

test.each([
  [0, 0, 0],
  [0, 1, 7],
  [0, 7, 50],
  [0, 13, 92],
  [0, 14, 100],
  [1, 7, 0],
])('status %i with %i answers is %i per cent', (status, answers, percentage) => {
  expect(riskProgress({ status, questions: Array(answers).fill('yes') })).toBe(percentage);
});

test('an assessment that was only opened has no answers yet', () => {
  expect(riskProgress({ status: 0, questions: null })).toBe(0);
});
