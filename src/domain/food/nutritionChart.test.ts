/*
 * Checks the points, goal and height of a nutrient's chart, with food and without.
 */
import { nutritionChart } from './nutritionChart';

const eaten = (time: string, calories: number) => ({ time, calories: { value: calories, unit: 'kcal' } });
const newYear = new Date(2026, 0, 1);

test('a week over the end of a year shows all of its days', () => {
  const record = { totalData: [eaten('2025-12-29T08:00:00+05:30', 900), eaten('2026-01-04T23:30:00+05:30', 1700)] };
  const chart = nutritionChart('WEEKLY', 'Calorie', record, 1600, newYear);
  // The axis ends 400 above the 1700 eaten on Sunday, because that is more than the goal. Days
  // without food get no point.
  expect(chart).toMatchObject({
    points: [
      { x: 'Mon', y: 900 },
      { x: 'Sun', y: 1700 },
    ],
    unit: 'kcal',
    goal: 1600,
    values: { low: 0, high: 2100 },
  });
});

// 1600 kcal give 200 g of carbs, half of them at 4 kcal a gram. With 1 kcal that goal rounds to 0,
// and the chart still reaches to 150.
test.each([
  ['WEEKLY', 'Calorie', 1600, 2000],
  ['MONTHLY', 'Carbs', 1600, 200],
  ['YEARLY', 'Fat', 1600, 150],
  ['WEEKLY', 'Carbs', 1, 150],
] as const)('%s without food: %s with a goal of %s kcal reaches to %s', (period, nutrient, calories, high) => {
  const { values, points, goal } = nutritionChart(period, nutrient, {}, calories, newYear);
  expect([values.high, points]).toEqual([high, []]);
  // A plan that names no goal gives 1.
  expect(goal === undefined).toBe(calories === 1);
  expect(new Set(values.ticks).size).toBe(values.ticks.length);
});
