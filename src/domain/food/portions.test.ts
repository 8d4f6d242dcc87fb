/*
 * Checks the texts for a portion's nutrients, both for a dish being chosen and for one already
 * logged, and how a size is found by its name.
 */
import { loggedNutrients, portionNutrients, sizePlace } from './portions';

const amounts = {
  calories: { value: 120, unit: 'kcal' },
  fat: { value: 2.25, unit: 'g' },
  protein: { value: 3.35, unit: 'g' },
};

// Results are rounded to one decimal without a closing zero: 3.35 g times 1.5 is 5.025 and shows
// as "5 g". Carbs are absent from the amounts and get no row.
test.each([
  [1.5, ['180 kcal', '3.4 g', '5 g']],
  [0.5, ['60 kcal', '1.1 g', '1.7 g']],
  [1, ['120 kcal', '2.3 g', '3.4 g']],
])('%s portions hold %j', (quantity, texts) =>
  expect(portionNutrients(amounts, quantity).map(({ text }) => text)).toEqual(texts),
);

test('a nutrient that nobody knows isn’t shown, one of which there is nothing is', () => {
  expect(portionNutrients({ carbs: { value: 0, unit: 'NA' }, fat: { value: 0, unit: 'g' } }, 2)).toEqual([
    { title: 'Fat', text: '0 g' },
  ]);
  expect(portionNutrients(undefined, 1)).toEqual([]);
});

test('a size is found by its name in any letters', () => {
  // An empty name matches nothing, not even a missing one, hence the -1.
  expect([sizePlace([{ name: '' }, { name: ' Cup' }], 'cup '), sizePlace([{ name: '' }], null)]).toEqual([1, -1]);
});

test.each([
  [
    'katori ',
    2,
    [
      ['Calories', '91.0 kcal'],
      ['Fat', 'NA'],
    ],
  ],
  ['Katori', null, []],
  ['Cup', 2, []],
])('%p times %p in the log', (size, quantity, cards) => {
  // Carbs of "0.0" get no card, whereas the empty fat value shows as NA.
  const sizes = [
    {
      name: 'Katori',
      calories: { value: '45.5', unit: 'kcal' },
      carbs: { value: '0.0', unit: 'g' },
      fat: { value: '' },
    },
  ];
  expect(loggedNutrients({ dietObject: { sizes }, size, quantity }).map(({ title, text }) => [title, text])).toEqual(
    cards,
  );
});
