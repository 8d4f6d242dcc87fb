/*
 * Checks how a meal's name, clock and day are read, and to which day a meal belongs when it is
 * logged at night. The expected instants hold where local time is five and a half hours ahead of
 * UTC, so 03:00 UTC reads as 8:30 am.
 */
import { keptOnDay, mealClock, mealGroup, mealGroupOfLog, mealTime, meantMeal, onDay } from './mealChoice';

// "Post Dinner Snack" is a dinner because mealGroup tries dinner before snack, whatever the order
// of the words in the name.
test.each([
  ['Breakfast', 'breakfast'],
  ['Post Dinner Snack', 'dinner'],
  ['Supper', 'sup'],
  ['Evening Tea', 'others'],
  [' Beverages ', 'beverage'],
])('%s is drawn as %s', (category, group) => expect(mealGroup(category)).toBe(group));

test('a meal keeps its clock when it moves to another day', () => {
  const breakfast = '2024-01-31T03:00:00.000Z';
  expect(mealClock(breakfast)).toBe('8:30 am');
  expect(onDay(breakfast, new Date(2024, 2, 5, 23, 15))).toBe('2024-03-05T03:00:00.000Z');
});

test('an unreadable time has no clock and never an invalid date', () => {
  expect(mealClock('soon')).toBe('');
  expect(onDay('soon', new Date('2024-03-05T10:00:00.000Z'))).toBe('2024-03-05T10:00:00.000Z');
});

// The second argument stands in for the present, so each unreadable time has a fixed result.
test.each([
  ['2024-03-05T08:30:00+05:30', '2024-03-05T03:00:00.000Z'],
  ['2024-03-05T03:00:00.000Z', '2024-03-05T03:00:00.000Z'],
  ['2024-03-05', '2024-03-04T18:30:00.000Z'],
  [new Date('2024-03-05T03:00:00.000Z'), '2024-03-05T03:00:00.000Z'],
  [1709607600000, '2024-03-05T03:00:00.000Z'],
  ['', '2024-01-01T00:00:00.000Z'],
  [undefined, '2024-01-01T00:00:00.000Z'],
  ['soon', '2024-01-01T00:00:00.000Z'],
])('the time %p of a chosen meal is read as %s', (time, instant) =>
  expect(mealTime(time, new Date('2024-01-01T00:00:00.000Z')).toISOString()).toBe(instant),
);

test('a meal of today stays exactly as it was written, one of another day moves to today', () => {
  const today = new Date('2024-03-05T10:00:00.000Z');
  // The kept text retains its offset, while a moved one is rewritten in UTC.
  expect(keptOnDay('2024-03-05T08:30:00+05:30', today)).toBe('2024-03-05T08:30:00+05:30');
  expect(keptOnDay('2020-01-01T08:30:00+05:30', today)).toBe('2024-03-05T03:00:00.000Z');
});

// The night ends at 04:00 sharp, and a breakfast at 08:30 is no evening meal, so it stays on its
// day even at 00:30.
test.each([
  ['dinner', '19:45', '03:59', 4],
  ['bed time', '22:00', '00:00', 4],
  ['breakfast', '08:30', '00:30', 5],
  ['dinner', '19:45', '04:00', 5],
])('%s at %s, logged at %s, is that of March %i', (_meal, clock, now, day) =>
  expect(new Date(meantMeal(`2024-03-05T${clock}:00+05:30`, new Date(`2024-03-05T${now}:00+05:30`)))).toEqual(
    new Date(`2024-03-0${day}T${clock}:00+05:30`),
  ),
);

test.each([
  ['Post dinner snack', 'snack'],
  ['Dinner', 'dinner'],
  ['Brunch & snack', 'snack'],
  ['Lunch snack', 'lunch'],
])('the log draws %s as %s', (category, group) => expect(mealGroupOfLog(category)).toBe(group));
