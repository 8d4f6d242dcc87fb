/*
 * Checks the axis helpers with fixed numbers and dates: a value axis must grow in even steps until
 * it holds its values, labels must thin out when height is short, and today must be marked in its
 * own period alone. Unknown slots and quarters that fall between two values are covered too.
 */
import { labelledTicks, periodAxis, quartiles, slotAxis, valueAxis } from './chartAxes';

// The phone number shows the coarser steps: 9000000200 / (40 * 40) is about 5.6 million, so the
// step of 40 grows by 10 ** 7 to 400000000, and 23 of those reach 9200000000.
test.each([
  ['the least range without values', [40, 100], 10, [], 40, 100, 7],
  ['a value within it', [40, 100], 10, [72], 40, 100, 7],
  ['a weight above it', [40, 100], 10, [123], 40, 130, 10],
  ['a weight below it', [40, 100], 10, [28.5, 72], 20, 100, 9],
  ['a weight far below it', [38, 272], 78, [31], 0, 272, 4],
  ['a range that ends between two ticks', [0, 250], 40, [200], 0, 250, 7],
  ['a very high glucose', [0, 250], 40, [431], 0, 440, 12],
  ['a value that is no number', [80, 100], 5, [NaN, 97], 80, 100, 5],
  ['a phone number among the values', [0, 250], 40, [9000000200, 95], 0, 9200000000, 24],
] as const)('an axis shows %s', (_, least, step, values, low, high, ticks) => {
  const axis = valueAxis(least, step, values);
  expect(axis).toMatchObject({ low, high });
  expect(axis.ticks).toHaveLength(ticks);
  // As slice(1) shifts the places by one, axis.ticks[place] is the tick before this one.
  const steps = axis.ticks.slice(1).map((tick, place) => tick - (axis.ticks[place] ?? 0));
  expect(new Set(steps).size).toBe(1);
  expect((steps[0] ?? 0) % step).toBe(0);
});

test('a low axis names as many ticks as have room', () => {
  const axis = valueAxis([0, 100], 10, []);
  expect(labelledTicks(axis, 300, 20)).toHaveLength(11);
  // Ticks 10 apart on a height of 100 leave 10 for a label that needs 20, so every second one
  // stays.
  expect(labelledTicks(axis, 100, 20)).toEqual([0, 20, 40, 60, 80, 100]);
  expect(labelledTicks({ low: 0, high: 10, ticks: [5, 10, 15] }, 100, 20)).toEqual([5, 10]);
});

test('today is marked in its own week, month and year alone', () => {
  const marked = (...question: Parameters<typeof periodAxis>) =>
    periodAxis(...question).ticks.find(({ present }) => present)?.label;
  // A Saturday whose week began on Monday, 28 December 2026, so the weekly cases cross the turn of
  // the year.
  const now = new Date(2027, 0, 2, 23, 30);
  expect(marked('WEEKLY', new Date(2026, 11, 28), now)).toBe('Sat');
  expect(marked('WEEKLY', new Date(2026, 11, 27), now)).toBeUndefined();
  expect(marked('MONTHLY', new Date(2027, 0, 31), now)).toBe('02');
  expect(marked('MONTHLY', new Date(2026, 0, 2), now)).toBeUndefined();
  expect(marked('YEARLY', new Date(2027, 8, 1), now)).toBe('Jan');
  expect(marked('YEARLY', new Date(2026, 0, 2), now)).toBeUndefined();
});

test('a reading of no known place has none', () => {
  const axis = slotAxis(['Mon', 'Tue'], ['Mon', 'Tue']);
  expect(axis.placeOf('Tue')).toBe(1);
  expect(axis.placeOf('Dec')).toBeNaN();
});

test.each([
  [[7], [7, 7, 7, 7, 7]],
  [
    [150, 90, 120],
    [90, 105, 120, 135, 150],
  ],
  [
    [1, 2, 3, 4],
    [1, 1.75, 2.5, 3.25, 4],
  ],
])('the quarters of %j', (values, expected) => expect(quartiles(values)).toEqual(expected));
