/*
 * Builds raw scale messages by hand and checks how they are read in each unit, as a list and as
 * base64, and that broken ones give nothing. A last test sends written bytes back through the
 * reader.
 */
import { readScale, scaleBytes } from './scaleReading';

/**
 * Both values go low byte first, so 4908 becomes 44, 19. The sevens fill places whose content must
 * not affect the reading.
 */
const bytes = (impedance: number, weight: number, unit: number) => {
  const pair = (value: number) => [value % 256, Math.floor(value / 256)];
  return [...Array<number>(9).fill(7), ...pair(impedance), ...pair(weight), 7, 7, unit];
};

test.each([
  [4908, 725, 4, { impedance: 490.8, weightInKg: 72.5 }],
  [4908, 720, 4, { impedance: 490.8, weightInKg: 72 }],
  [0, 1600, 20, { impedance: 0, weightInKg: '72.6' }],
  [0, 2845, 1, { impedance: 0, weightInKg: '72.5' }],
])('impedance %s, weight %s in unit %s', (impedance, weight, unit, reading) => {
  const value = bytes(impedance, weight, unit);
  expect(readScale(value)).toEqual(reading);
  // Two extra bytes at the end check that a longer message reads the same.
  expect(readScale(btoa(String.fromCharCode(...value, 9, 9)))).toEqual(reading);
  expect(readScale(value.slice(0, 15))).toBeUndefined();
});

test('what is no base64 is no weight', () => expect(readScale('%')).toBeUndefined());

test('what is written can be read', () => {
  expect(readScale(scaleBytes(71.2, 'kg', 512.5))).toEqual({ weightInKg: 71.2, impedance: 512.5 });
  expect(readScale(scaleBytes(150, 'lb', 500))?.weightInKg).toBe('68.0');
});
