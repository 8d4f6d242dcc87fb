/*
 * Checks how a chosen date moves to another month or year, which months are open, and how periods
 * are written. A fixed present, 23 December 2026, keeps the limits stable.
 */
import { inMonth, inYear, isMonthClosed, monthInYear, periodText, yearsToChoose } from './periodChoice';

/**
 * Months are written from 1 here, while the arguments below count from 0.
 */
const day = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
const now = new Date(2026, 11, 23, 10);

// A year that is too early takes its day from the present: March 2020 becomes 23 July 2020, not
// the 1st.
test.each([
  ['June on the 31st', inMonth(new Date(2026, 6, 31), 5), '2026-6-30'],
  ['February of a leap year', inMonth(new Date(2024, 0, 31), 1), '2024-2-29'],
  ['another year on 29 February', inYear(new Date(2024, 1, 29), 2025), '2025-2-28'],
  ['a year in which the month is still to come', monthInYear(new Date(2025, 11, 31), 2026, now), '2026-12-23'],
  ['the year in which records begin, too early', monthInYear(new Date(2026, 2, 1), 2020, now), '2020-7-23'],
  ['the first month of all', monthInYear(new Date(2026, 6, 1), 2020, now), '2020-7-1'],
  ['a year between', monthInYear(new Date(2026, 2, 1), 2023, now), '2023-3-1'],
])('%s', (_, chosen, expected) => expect(day(chosen)).toBe(expected));

test.each([
  [2026, 10, false],
  [2026, 11, false],
  [2027, 0, true],
  [2020, 5, true],
  [2020, 6, false],
  [2021, 0, false],
])('month %i/%i is closed: %s', (year, month, closed) =>
  expect(isMonthClosed(new Date(year, 0, 1), month, now)).toBe(closed),
);

test('the years go from 2020 to the present one', () => {
  expect(yearsToChoose(now)).toEqual([2020, 2021, 2022, 2023, 2024, 2025, 2026]);
});

// 3 January 2027 is a Sunday and ends its week, so the next day already starts another.
test.each([
  ['DAILY', new Date(2027, 0, 3), 'Sun Jan 03 2027'],
  ['WEEKLY', new Date(2027, 0, 3), 'Dec 28 - Jan 03'],
  ['WEEKLY', new Date(2027, 0, 4), 'Jan 04 - Jan 10'],
  ['MONTHLY', new Date(2027, 0, 3), 'Jan 2027'],
  ['YEARLY', new Date(2027, 0, 3), '2027'],
] as const)('a period %s is written', (period, date, text) => expect(periodText(period, date)).toBe(text));
