import * as units from './units';

test.each<[keyof typeof units, number | string, unknown]>([
  ['weightotLB', 70, '154.32'],
  ['weightotLB', 62.5, '137.79'],
  ['weightotLB', 0, '0.00'],
  ['roundWeightTotLB', 4.7606, 11], // 10.4952 pounds are 10.50 first
  ['roundWeightTotLB', 70, 154],
  ['typedPounds', 78.47, '173.00'],
  ['typedPounds', 68.27, '150.50'],
  ['typedPounds', 70, '154.32'],
  ['lBtoweight', 154.32, '70.00'],
  ['convertLbToKg', 154.3, '70.0'],
  ['convertOuncesToKg', 2469, '63.0'],
  ['feetTocm', '5.7', 170],
  ['feetTocm', '5.10', 178],
  ['feetTocm', '5.1', 155],
  ['feetTocm', '5', NaN],
  ['cmToFeet', 170, { feet: 5, inches: 7 }],
  ['cmToFeet', 182.9, { feet: 6, inches: 0 }],
  ['getInches', 170, 67],
  ['cmtoMeter', 182, 5],
  ['cmtoMeter', 183, 6],
  ['inchToCm', 10, 25.4],
  ['cmtoInch', 10, expect.closeTo(3.9370079, 9)],
])('%s of %s is %s', (name, value, result) => {
  const convert = units[name] as (value: number | string) => unknown;
  expect(convert(value)).toEqual(result);
});

test.each([
  [1.005, 2, 1.01],
  [2.675, 2, 2.68],
  [10.5, 0, 11],
])('%s with %s decimals is %s', (value, decimals, result) => expect(units.rounded(value, decimals)).toBe(result));

test('inches that were counted elsewhere win over the centimetres', () =>
  expect(units.cmToFeet(170, 73)).toEqual({ feet: 6, inches: 1 }));

test('the wheels offer halves', () => {
  const { wheelPickerDataStrType: texts, wheelPickerDataIntType: numbers } = units;
  expect([texts.length, texts[0], texts[1], texts.at(-1)]).toEqual([40, '0.5', '1', '20']);
  expect([numbers.length, numbers[0], numbers.at(-1)]).toEqual([41, 0.5, 20.5]);
});
