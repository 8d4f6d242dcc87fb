/*
 * Checks that dishes from four differently shaped records end up as the same list item, and that
 * ticking works by dish id alone. The builders share one meal and one pair of sizes, so the
 * expected items differ just in quantity and origin.
 */
import { allToggled, itemOfFavourite, itemOfPlan, itemOfSearch, itemOfSuggestion, foodToggled } from './foodItems';

const breakfast = { userId: 'asha', category: 'Breakfast', time: new Date('2024-03-05T03:00:00.000Z') };
/**
 * Two sizes with different calories show that the first is taken: 58, not 200.
 */
const sizes = [
  { name: 'Piece', count: 2, calories: { value: 58, unit: 'kcal' } },
  { name: 'Plate', calories: { value: 200, unit: 'kcal' } },
];

test.each([
  ['search', itemOfSearch(breakfast, { id: '7', dishVariation: 'Idli', sizes }), { quantity: 1, addtype: 'other' }],
  [
    'a suggestion',
    itemOfSuggestion(breakfast, { id: '7', dishVariation: 'Idli', selectedQuantity: 2.5, sizes }),
    { quantity: 2.5, addtype: 'suggest' },
  ],
  [
    'a favourite',
    itemOfFavourite(breakfast, { userId: 'asha', dietObjectId: '7', dietObject: { dishVariation: 'Idli', sizes } }),
    { quantity: 1, addtype: 'other' },
  ],
  [
    'the meal plan',
    itemOfPlan(breakfast, { dishVariationId: '7', dishVariation: 'Idli', count: '2.0', sizes }),
    { quantity: 2, addtype: 'addItem' },
  ],
])('a dish of %s is counted in its first size', (_, item, own) => {
  // The quantity given in the row must appear in both quantity fields. A partial match is used, so
  // "selected", which differs between the builders, isn't compared.
  expect(item).toMatchObject({
    userId: 'asha',
    dietObjectId: '7',
    dishVariation: 'Idli',
    dietGroup: 'Breakfast',
    dietTime: '2024-03-05T03:00:00.000Z',
    size: 'Piece',
    count: 2,
    caloryvalue: 58,
    caloryunit: 'kcal',
    selectedQuantity: own.quantity,
    ...own,
  });
});

test('a planned dish without sizes has the portion of the plan', () => {
  // A null count falls back to 1, and with no first size the portion measure becomes a size
  // without calories, hence 0 and "kcal".
  expect(
    itemOfPlan(breakfast, { dishVariationId: '7', count: null, sizes: [], portionMeasure: 'katori' }),
  ).toMatchObject({ size: 'katori', quantity: 1, count: 1, caloryvalue: 0, caloryunit: 'kcal' });
});

test('a dish is ticked once, from whichever list, and a whole list keeps the quantities of before', () => {
  const dish = (id: string, quantity = 1) => itemOfSearch(breakfast, { id, selectedQuantity: quantity, sizes });
  const ids = (list: { dietObjectId: string; selectedQuantity: number }[]) =>
    list.map(({ dietObjectId, selectedQuantity }) => `${dietObjectId}${selectedQuantity}`);
  const one = foodToggled([], dish('a', 3));
  // The second "a" has quantity 1 and the ticked one 3, yet it removes the tick, since quantities
  // play no part.
  expect(ids(foodToggled(one, dish('a')))).toEqual([]);
  const all = allToggled(one, [dish('a'), dish('b'), dish('b')]);
  expect(ids(all)).toEqual(['a3', 'b1']);
  // Both listed dishes are ticked already, so the call unticks them; "c" isn't in the list and
  // stays.
  expect(ids(allToggled([...all, dish('c')], [dish('a'), dish('b')]))).toEqual(['c1']);
});
