import { Metrics } from './bodyComposition';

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

const man = [72.4, 512, 172, 34, 'male'] as const;
const woman = [80, 480, 170, 55, 'female'] as const;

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
  expect(figures(metrics)).toMatchObject(expected);
});

test('the coefficient and the lean mass are not rounded', () => {
  const metrics = new Metrics(...man);
  expect(metrics.getLBMCoefficient()).toBeCloseTo(56.8667872, 7);
  expect(new Metrics(...man, true).getLBMCoefficient()).toBe('56.9');
  expect(metrics.getLBM()).toBeCloseTo(52.57872, 5);
});
