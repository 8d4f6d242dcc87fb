/**
 * On the Azores clocks go forward at midnight of 31 March 2024, so that this day begins at one, and back on 27 October.
 * They stand an hour behind universal time in winter and with it in summer.
 *
 * @jest-environment ./tests/zoneEnvironment.ts
 * @zone Atlantic/Azores
 */
import { dayWindow, monthWindow, pentagongetCurrentMonthDays, weekWindow } from './dateWindows';
import type { Window } from './dateWindows';
import { calculateWeeklyGraph } from '../food/foodSeries';
import { loggingTime } from '../day/lifePlanDay';

const hours = ([start, end]: Window) => (end + 1 - start) / 3_600_000;

test.each([
  ['2024-03-30', 24, 167, 743],
  ['2024-03-31', 23, 167, 743],
  ['2024-10-27', 25, 169, 745],
])('%s, its week and its month are whole ones', (date, day, week, month) => {
  expect([dayWindow(date), weekWindow(date), monthWindow(date)].map(hours)).toEqual([day, week, month]);
});

test.each([
  ['2024-03-01', 31],
  ['2024-10-01', 31],
  ['2024-11-01', 30],
])('the month from %s keeps its last day', (date, last) => {
  const days = pentagongetCurrentMonthDays(date).map((day) => day.getDate());
  expect(days).toEqual(Array.from({ length: last }, (_, place) => place + 1));
});

test('food of a date stands on that date, also west of Greenwich', () => {
  const { calorieDataWeekly } = calculateWeeklyGraph(
    { totalData: [{ time: '2024-03-04', calories: { value: 900 } }] },
    1800,
  );
  expect(calorieDataWeekly).toEqual([{ x: 'Mon', y: 900 }]);
});

test('a meal is logged with the offset that the phone has on that day', () => {
  const dinner = { time: '2020-01-01T20:00:00+00:00' };
  expect(loggingTime(dinner, new Date(2024, 0, 10, 23))).toBe('2024-01-10T20:00:00-01:00');
  expect(loggingTime(dinner, new Date(2024, 6, 10, 23))).toBe('2024-07-10T20:00:00+00:00');
});
