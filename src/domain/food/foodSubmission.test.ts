/*
 * Checks what is sent when a meal is logged and which offered dishes belong to a meal. Dishes and
 * suggestions are built for one shared lunch, and each case compares what entriesToSend returns,
 * in order, by dish and quantity. The second table then tries changed copies of that lunch against
 * offeredFor and mealKey.
 */
import { itemOfSearch } from './foodItems';
import type { FoodListItem } from './foodItems';
import { entriesToSend, mealKey, noSuggestions, offeredFor, suggestionsOf } from './foodSubmission';

const lunch = { userId: 'asha', category: 'Lunch', time: new Date('2024-03-05T07:30:00.000Z') };
/**
 * A quantity of null makes a dish that isn't logged, since suggestionsOf asks whether the quantity
 * is a number.
 */
const dish = (id: string, selectedQuantity: number | null = null) => ({
  id,
  selectedQuantity,
  sizes: [{ name: 'Katori' }],
});
const chosen = (id: string, quantity = 1): FoodListItem => itemOfSearch(lunch, dish(id, quantity));
/** B and C are logged, D and A are not. */
const suggested = suggestionsOf(lunch, [dish('B', 1), dish('C', 1.5), dish('D'), dish('A')]);

// In the first case B is logged with 1 already and drops out. A goes out with 2, so its later
// entry with 0 counts as a repeat, and D alone is sent as skipped.
test.each<[string, FoodListItem[], typeof suggested, [string, number][]]>([
  [
    'leaves out what is logged alike, and skips the rest',
    [chosen('A', 2), chosen('B')],
    suggested,
    [
      ['A', 2],
      ['D', 0],
    ],
  ],
  [
    'sends a logged dish in its new quantity',
    [chosen('B', 2)],
    suggested,
    [
      ['B', 2],
      ['D', 0],
      ['A', 0],
    ],
  ],
  [
    'sends nothing more than was chosen while nothing is known',
    [chosen('B'), chosen('X')],
    noSuggestions,
    [
      ['B', 1],
      ['X', 1],
    ],
  ],
  [
    'sends each dish once, and none without a name',
    [chosen('A', 2), chosen('A', 3), chosen('')],
    noSuggestions,
    [['A', 2]],
  ],
])('logging %s', (_, selection, suggestions, sent) => {
  const entries = entriesToSend(lunch, selection, suggestions);
  expect(entries.map(({ dietObjectId, quantity }) => [dietObjectId, quantity])).toEqual(sent);
  for (const entry of entries) {
    expect(entry).toMatchObject({
      dietGroup: 'Lunch',
      dietTime: '2024-03-05T07:30:00.000Z',
      insertedFor: '2024-03-05T07:30:00.000Z',
      size: 'Katori',
      userId: 'asha',
    });
  }
});

test.each([
  ['the same meal later that day', { ...lunch, time: new Date('2024-03-05T09:00:00.000Z') }, 1],
  ['its name in other letters', { ...lunch, category: 'LUNCH ' }, 1],
  ['another day', { ...lunch, time: new Date('2024-03-04T07:30:00.000Z') }, 0],
  ['another meal', { ...lunch, category: 'Dinner' }, 0],
  ['another person', { ...lunch, userId: 'isha' }, 0],
])('what was offered for a lunch counts for %s: %#', (_, meal, count) => {
  expect(offeredFor(meal, [chosen('A')])).toHaveLength(count);
  // The keys have to agree with the filter: equal where the dish is kept, different where it is
  // dropped.
  expect(mealKey(meal) === mealKey(lunch)).toBe(count === 1);
});
