/*
 * Checks in one mixed plan how rows become sorted meals with their sets of dishes.
 */
import { DietListHandler } from './mealPlan';

/**
 * The offset has no effect: the handler reads the first 19 characters as local time, so 08:00
 * gives 02:30 UTC where clocks are at +05:30.
 */
const row = (mealType: string, clock: string, option: string, dishVariation: string) => ({
  mealType,
  option,
  dishVariation,
  time: `2024-01-05T${clock}:00+00:00`,
  remarks: `${mealType} notes`,
});

test('meals come by time, a meal at two times comes twice, unknown options are left out', () => {
  const meals = DietListHandler({
    mealPlan: [
      row('Snack', '17:00', 'op2', 'nuts'),
      row('Snack', '11:00', 'op1', 'apple'),
      row('Breakfast', '08:00', 'op1', 'idli'),
      row('Breakfast', '08:00', 'op9', 'cake'),
      row('', '09:00', 'op1', 'tea'),
    ],
  });
  expect(meals.map(({ category, time }) => [category, time])).toEqual([
    ['Breakfast', '2024-01-05T02:30:00Z'],
    ['Snack', '2024-01-05T05:30:00Z'],
    ['Snack', '2024-01-05T11:30:00Z'],
  ]);
  // The cake shares the breakfast's time, but op9 names no set.
  expect(meals[0]?.setA.map(({ dishVariation }) => dishVariation)).toEqual(['idli']);
  expect(meals[2]).toMatchObject({ setA: [], setB: [{ dishVariation: 'nuts' }], notes: 'Snack notes' });
});
