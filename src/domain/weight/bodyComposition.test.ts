/*
 * Checks the body figures against fixed numbers for made-up people. Two table-driven tests build
 * `Metrics` from a tuple, run its getters through `figures` and compare the outcome. The first
 * names just the figures that matter for a row, while the second compares nine in order. A last
 * test covers the two lean mass values that `figures` leaves out. Texts and numbers are told apart
 * throughout, since a figure cut off at a bound comes back as a number.
 */
import { Metrics } from './bodyComposition';

/**
 * The key order matters: the second table lists its expected values in this order, with `ideal`
 * left out. Moving a line here shifts its columns.
 */
const figures = (metrics: Metrics) => ({
  bmi: metrics.getBMI(),
  ideal: metrics.getIdealWeight(),
  age: metrics.getMetabolicAge(),
  protein: metrics.getProteinPercentage(),
  bmr: metrics.getBMR(),
  fat: metrics.getFatPercentage(),
  muscle: metrics.getMuscleMass(),
  bone: metrics.getBoneMass(),
  visceral: metrics.getVisceralFat(),
  water: metrics.getWaterPercentage(),
});

/**
 * Weight, impedance, height, age and sex, in the constructor's order. `as const` keeps it a tuple,
 * without which TypeScript would refuse to spread it into the constructor.
 */
const man = [72.4, 512, 172, 34, 'male'] as const;
const woman = [80, 480, 170, 55, 'female'] as const;

// The rounding rows differ from the row before them in the last constructor argument alone, which
// moves the man's fat from 22.6 to 22.5 and the figures built on it.
test.each([
  [
    'a man',
    new Metrics(...man),
    {
      bmi: '24.5',
      age: '32.7',
      protein: '20.2',
      bmr: '1527.7',
      fat: '22.6',
      muscle: '53.1',
      bone: '2.9',
      visceral: '12.2',
      water: '53.1',
    },
  ],
  [
    'the same, rounding',
    new Metrics(...man, true),
    { fat: '22.5', muscle: '53.2', water: '53.2', protein: '20.3', bone: '2.9' },
  ],
  [
    'a woman',
    new Metrics(...woman),
    {
      bmi: '27.7',
      ideal: 60,
      age: '65.0',
      protein: '15.1',
      bmr: '1272.8',
      fat: '35.0',
      muscle: '49.2',
      bone: '2.8',
      visceral: '9.4',
      water: '46.4',
    },
  ],
  ['the same, rounding', new Metrics(...woman, true), { fat: '34.9', muscle: '49.3', water: '46.5' }],
  ['a small woman', new Metrics(61.8, 580, 158, 41, 'female'), { visceral: 1 }],
  [
    'nobody knows how tall',
    new Metrics(72.4, 512, 0, 34, 'male'),
    { bmi: 90, ideal: -56, age: 80, visceral: 50, water: 35, protein: 5 },
  ],
  ['a heavy man', new Metrics(150, 400, 180, 40, 'male'), { bmr: '5000.0' }],
  ['nobody knows who', new Metrics(72.4, 512, 172, 0, ''), { fat: '20.0' }],
])('%s', (_, metrics, expected) => {
  // Figures that a row doesn't list go unchecked here.
  expect(figures(metrics)).toMatchObject(expected);
});

/** Worked out apart from this code: where a factor changes, and at the ends of what is told. */
test.each<[string, ConstructorParameters<typeof Metrics>, (string | number)[]]>([
  [
    'a man below 61 kg',
    [60.9, 500, 160, 30, 'male'],
    ['23.8', '28.9', '20.7', '1400.7', '21.0', '45.6', '2.5', '8.6', '54.2'],
  ],
  [
    'the same of 61 kg',
    [61, 500, 160, 30, 'male'],
    ['23.8', '29.0', '21.2', '1402.2', '19.5', '46.6', '2.5', '8.6', '55.2'],
  ],
  ['a thin man', [40, 300, 180, 20, 'male'], ['12.3', 15, '15.0', '1164.2', 5, '35.4', '2.6', 1, '73.5']],
  [
    'a very heavy man',
    [150, 1, 200, 20, 'male'],
    ['37.5', '50.6', '14.8', '5000.0', '37.0', '89.7', '4.8', '14.1', '45.0'],
  ],
  [
    'a tall woman below 50 kg',
    [49.9, 550, 161, 25, 'female'],
    ['19.3', '16.6', '20.0', '1155.3', '22.9', '36.4', '2.1', 1, '52.9'],
  ],
  ['a short one', [49.9, 550, 160, 25, 'female'], ['19.5', '17.7', '19.8', '1155.7', '24.3', '35.8', '2.0', 1, '51.9']],
  [
    'a short woman above 60 kg, aged 49',
    [62, 500, 158, 49, 'female'],
    ['24.8', '48.1', '13.5', '1131.1', '39.0', '35.4', '2.4', 1, '43.6'],
  ],
  [
    'the same at 50',
    [62, 500, 158, 50, 'female'],
    ['24.8', '48.5', '14.5', '1124.9', '36.0', '37.3', '2.4', 1, '45.7'],
  ],
  [
    'a very heavy woman',
    [160, 1, 200, 20, 'female'],
    ['40.0', 80, 32, '2294.4', '42.5', '120.0', '4.9', '12.1', '41.1'],
  ],
  [
    'a heavy short woman',
    [110, 900, 150, 60, 'female'],
    ['48.9', 80, '7.1', '1555.8', '55.3', '46.3', '2.9', '18.5', 35],
  ],
  [
    'a woman whose height nobody knows',
    [61.8, 580, 0, 41, 'female'],
    [90, 80, 5, '1240.8', '75.0', '14.5', '1.0', 1, 35],
  ],
])('%s: index, body age, protein, metabolic rate, fat, muscle, bones, visceral fat and water', (_, body, expected) => {
  // The ideal weight has no column in the table, so it is taken out before the values are lined
  // up.
  const { ideal, ...others } = figures(new Metrics(...body));
  // The comparison is strict about type: 15 is a value pushed up to its bound, "15.0" would be one
  // that lies within.
  expect(Object.values(others)).toEqual(expected);
});

test('the coefficient and the lean mass are not rounded', () => {
  const metrics = new Metrics(...man);
  expect(metrics.getLBMCoefficient()).toBeCloseTo(56.8667872, 7);
  // With rounding on, the coefficient is a text as well as shorter, so it needs an exact
  // comparison.
  expect(new Metrics(...man, true).getLBMCoefficient()).toBe('56.9');
  expect(metrics.getLBM()).toBeCloseTo(52.57872, 5);
});
