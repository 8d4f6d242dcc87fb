/*
 * Checks the calendar windows by printing both ends as local day, month and clock. Fake timers set
 * the present moment for the windows that run up to yesterday, while the others get their date as
 * an argument.
 */
import {
  daysInMonth,
  getMonthToDate,
  getWeekStartandToDate,
  getYesterdayStartandEndTime,
  pentagongetCurrentMonthDays,
  pentagongetMonthToDate,
  pentagongetWeekStartandToDate,
} from './dateWindows';

const text = (instant: number) => {
  // Local getters are used throughout, so the expected texts hold in whatever zone the tests run.
  const date = new Date(instant);
  return `${date.getDate()}.${date.getMonth() + 1} ${date.toTimeString().slice(0, 8)}`;
};
const window = ([start, end]: readonly [number, number]) => `${text(start)} to ${text(end)}`;

// Without this a faked present would leak into the next test.
afterEach(() => jest.useRealTimers());

test.each([
  ['Monday', '2024-05-13', '13.5 00:00:00 to 13.5 23:59:59', '1.5 00:00:00 to 12.5 23:59:59'],
  ['Tuesday', '2024-05-14', '13.5 00:00:00 to 13.5 23:59:59', '1.5 00:00:00 to 13.5 23:59:59'],
  ['Sunday', '2024-05-12', '6.5 00:00:00 to 11.5 23:59:59', '1.5 00:00:00 to 11.5 23:59:59'],
  ['the first', '2024-05-01', '29.4 00:00:00 to 30.4 23:59:59', '1.5 00:00:00 to 1.5 23:59:59'],
])('to date on %s', (_day, today, week, month) => {
  // A time without a zone is read as local, so it is afternoon on that very day.
  jest.useFakeTimers({ now: new Date(`${today}T15:00:00`) });
  expect(window(getWeekStartandToDate())).toBe(week);
  expect(window(getMonthToDate())).toBe(month);
});

test('yesterday, and the whole week and month of a date', () => {
  // Ten minutes into March of a leap year, yesterday is 29 February.
  jest.useFakeTimers({ now: new Date('2024-03-01T00:10:00') });
  expect(window(getYesterdayStartandEndTime())).toBe('29.2 00:00:00 to 29.2 23:59:59');
  expect(window(pentagongetWeekStartandToDate('2024-03-10T12:00:00'))).toBe('4.3 00:00:00 to 10.3 23:59:59');
  expect(window(pentagongetMonthToDate('2024-02-10T12:00:00'))).toBe('1.2 00:00:00 to 29.2 23:59:59');
  expect([daysInMonth(2, 2023), daysInMonth(2, 2024)]).toEqual([28, 29]);
  expect(pentagongetCurrentMonthDays('2024-11-01T09:00:00')).toHaveLength(30);
});
