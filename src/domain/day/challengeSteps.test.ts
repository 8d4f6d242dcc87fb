/*
 * Judges the days of a step challenge against their targets. Raw records are first merged by day,
 * then the same days go to judgedDay for the words and mark and to stepStatus for the whole
 * challenge, with a fixed time as now.
 */
import { judgedDay, stepStatus } from './challengeSteps';
import { groupByDateStepsData } from './readings';

const now = new Date(2026, 2, 5, 18);
const [before, today] = [new Date(2026, 2, 4, 9), new Date(2026, 2, 5, 9)];
/**
 * The 4th of March needs 8000 steps, the 5th 9000, any other day 5000.
 */
const targets = { challangeDays: ['2026-03-04', '2026-03-05'], dailyStepTarget: [8000, 9000], dailyStepMinCount: 5000 };
/**
 * Gets a missing count past the type. Parsed, it is NaN, which is never below a target, so the day
 * is missed without failing the challenge, unlike 0.
 */
const nothing = undefined as unknown as number;

test.each<[string, Date, (number | string)[], string, string, string]>([
  ['a past day that reached its target', before, [8000], 'Completed!', 'done', 'inProgress'],
  ['two records that reach it together', before, [6000, '5000'], 'Completed!', 'done', 'inProgress'],
  ['a record without a count beside one', before, [nothing, 8000, nothing], 'Completed!', 'done', 'inProgress'],
  ['a past day below it', before, [7999], 'Steps Incomplete', 'missed', 'failed'],
  ['a past day with no steps', before, [0], 'Steps Incomplete', 'missed', 'failed'],
  ['a past day without a count', before, [nothing], 'Steps Incomplete', 'missed', 'inProgress'],
  ['a day outside of the challenge', new Date(2026, 2, 1), [5000], 'Completed!', 'done', 'inProgress'],
  ['today below its target', today, [100], 'Steps in Progress', 'running', 'inProgress'],
  ['today without a count', today, [nothing], 'Steps Incomplete', 'running', 'inProgress'],
  ['today at its target', today, [9000], 'Completed!', 'done', 'inProgress'],
])('%s', (_, date, counts, text, mark, status) => {
  const days = groupByDateStepsData(counts.map((stepsTaken) => ({ date, stepsTaken }))) ?? [];
  expect(days.map((day) => judgedDay(day, targets, now))).toEqual([{ text, mark }]);
  expect(stepStatus(days, targets, now)).toBe(status);
});

test('after the last day nothing is in progress', () => {
  // Month 3 is April, outside the challenge days.
  expect(stepStatus([{ date: before, stepsTaken: 8000 }], targets, new Date(2026, 3, 1))).toBe('reached');
});
