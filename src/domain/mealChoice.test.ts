/*
 * Pins how meal categories fall into groups and how a meal's clock time is read and carried to
 * another day.
 */
import { mealClock, mealGroup, onDay } from './mealChoice';

test.each([
  ['Breakfast', 'breakfast'],
  ['Post Dinner Snack', 'dinner'],
  ['Supper', 'sup'],
  ['Evening Tea', 'others'],
  [' Beverages ', 'beverage'],
])('%s is drawn as %s', (category, group) => expect(mealGroup(category)).toBe(group));

test('a meal keeps its clock when it moves to another day', () => {
  const breakfast = '2024-01-31T03:00:00.000Z';
  // Holds only in a zone at UTC+5:30, where 03:00 UTC is 8:30; the 23:15 below is dropped.
  expect(mealClock(breakfast)).toBe('8:30 am');
  expect(onDay(breakfast, new Date(2024, 2, 5, 23, 15))).toBe('2024-03-05T03:00:00.000Z');
});

test('an unreadable time has no clock and never an invalid date', () => {
  expect(mealClock('soon')).toBe('');
  expect(onDay('soon', new Date('2024-03-05T10:00:00.000Z'))).toBe('2024-03-05T10:00:00.000Z');
});
