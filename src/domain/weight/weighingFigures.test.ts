/*
 * Checks which figures of a weighing are listed, where a category stands on its bar and which
 * colour it gets. `figuresOf` supplies a fixed weight of 70 kg, so each case spells out just the
 * body metrics it is about.
 */
import { findColorAndCategoryOfWeight, findIconName, weighingFigures } from './weighingFigures';

const figuresOf = (latestBodyMetricsObj: object, inPounds = false) =>
  weighingFigures({ currentWeightValue: 70, latestBodyMetricsObj }, inPounds);

test('lists what a weighing has: "0.00" is a figure, 0 and "0" are none', () => {
  const figures = figuresOf({ bmi: '0.00', bmr: 0, bodyFat: '0', waterPercentage: null, lbm2: 45.5 });
  expect(figures.map(({ name, value, units }) => `${name} ${value}${units}`)).toEqual([
    'Weight 70 kg',
    'BMI 0.00',
    'Lean body Mass 45.5 kg',
  ]);
  // The weight heads the list even when there are no metrics.
  expect(figuresOf({}, true)[0]).toMatchObject({ value: '154.32', units: ' lbs' });
});

test.each([
  ['Weight', { weightCategory: 'Nia' }, { position: 3.4, colour: '#FF0000' }],
  ['Weight', { weightCategory: 'NIA' }, { position: 0.5 }],
  [
    'Muscle mass',
    { muscleMassPercentage: 40, muscleMassPercentageCategory: 'HIGH' },
    { position: 2.4, colour: '#FF0000' },
  ],
  [
    'Body water percentage',
    { waterPercentage: 50, waterPercentageCategory: 'Ideal' },
    { position: 2.4, colour: '#FF0000' },
  ],
  ['Visceral fat percentage', { visceralFat: 9, visceralFatCategory: 'Ideal' }, { position: 0.4, colour: '#008000' }],
])('marks %s of %j', (name, weighing, mark) => {
  // Goes through the whole list instead of a bar of its own, so the category's change of case is
  // covered too: "HIGH" must arrive as "High" to find its segment.
  const figure = figuresOf(weighing).find((one) => one.name === name);
  expect(findIconName(figure?.segments ?? [], figure?.category ?? null)).toEqual(mark);
});

test('the ring takes the colour of the category that it knows', () => {
  // "NIA" has a colour here, although `findIconName` gives it no place.
  expect(['Nia', 'NIA', 'Ideal', 'ideal', null].map(findColorAndCategoryOfWeight)).toEqual([
    '#FF0000',
    '#FF0000',
    '#008000',
    undefined,
    undefined,
  ]);
});
