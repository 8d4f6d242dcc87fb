/*
 * Checks self-test readings from the typed text to the stored record: the warning shown, whether
 * the text may be stored, how a test is found by name, and the shape of its record. Warnings and
 * storing are judged apart, so a value can draw a warning and still be stored.
 */
import { isReading, readingRecord, readingWarning, selfTestNamed } from './selfTests';

const low = 'You are entering a very low value';
const high = 'You are entering a very high value';

// Fields marked whole are compared without their fraction: 250.9 counts as 250 and passes, while
// an HbA1c of 15.1 is above 15. '1e3' must count as 1000, not as its leading 1. '.5' has no
// leading whole number, so it is invalid for glucose but merely very low for HbA1c.
test.each<[string, number, string, string, boolean]>([
  ['blood glucose', 0, '', '', false],
  ['blood glucose', 0, '69.9', low, true],
  ['blood glucose', 0, '70', '', true],
  ['blood glucose', 0, '250.9', '', true],
  ['blood glucose', 0, '251', high, true],
  ['blood glucose', 0, '1-2', 'Please enter a valid BG value', false],
  ['blood glucose', 0, '-5', 'Please enter a valid BG value', false],
  ['blood glucose', 0, '.5', 'Please enter a valid BG value', false],
  ['blood glucose', 0, '  ', 'Please enter a valid BG value', false],
  ['blood pressure', 0, '89', low, true],
  ['blood pressure', 0, '180', '', true],
  ['blood pressure', 0, '12-', 'Please enter a valid Systolic BP value', false],
  ['blood pressure', 0, '0', low, false],
  ['blood pressure', 1, '49', low, true],
  ['blood pressure', 1, '131', high, true],
  ['blood pressure', 1, 'x', 'Please enter a valid Diastolic BP value', false],
  ['weight', 0, '0.5', low, false],
  ['weight', 0, '500.4', '', true],
  ['weight', 0, '501', high, true],
  ['weight', 0, '1e3', high, true],
  ['weight', 0, '7e-1', low, false],
  ['weight', 0, '-3', 'Please enter a valid value for Weight', false],
  ['weight', 0, '.5', 'Please enter a valid value for Weight', false],
  ['weight', 0, '7.2.1', 'Value should be numeric', false],
  ['hbA1c', 0, '3.9', low, true],
  ['hbA1c', 0, '15', '', true],
  ['hbA1c', 0, '15.1', high, true],
  ['hbA1c', 0, '.5', low, false],
  ['hbA1c', 0, ' ', '', false],
  ['heartRate', 0, '7.2.1', 'Value should be numeric', false],
])('%s (%i) of "%s" warns "%s"; stored: %s', (name, field, text, warning, stored) => {
  // The number picks the typed field; 1 exists for blood pressure alone, where it is the diastolic
  // value.
  expect(readingWarning(selfTestNamed(name).fields[field]!, text)).toBe(warning);
  expect(isReading(text)).toBe(stored);
});

// Case and spaces don't matter on either side; an unknown or absent name falls back to weight.
test.each([
  ['hba1c', 'hbA1c'],
  [' Blood  Glucose ', 'blood glucose'],
  ['HEARTRATE', 'heartRate'],
  ['sleep', 'weight'],
  [undefined, 'weight'],
])('a test called %s is the one of %s', (name, test) => expect(selfTestNamed(name).name).toBe(test));

const time = new Date('2024-03-05T16:11:00Z');
const common = { time: '2024-03-05T16:11:00.000Z', remark: '' };

// Each key is the test's member, which may differ from its name: 'weight' is stored under
// bodyWeight.
test.each([
  ['blood glucose', { bloodGlucoseTest: { testType: 'fasting', reading: '95', ...common, unit: 'mg/dL' } }],
  ['blood pressure', { bloodPressure: { diastolic: '80', systolic: '120', ...common, unit: 'mm/Hg' } }],
  ['weight', { bodyWeight: { reading: '95', ...common, unit: 'Kgs' } }],
  ['hbA1c', { hbA1c: { reading: '95', ...common, unit: '%' } }],
  ['spO2', { spO2: { reading: '95', ...common, unit: '%' } }],
  ['ldl', { ldl: { reading: '95', ...common, unit: 'mg/dL' } }],
  ['heartRate', { heartRate: { reading: '95', ...common, unit: 'bpm' } }],
  ['waistSize', { waistSize: { reading: '95', ...common, unit: 'cm' } }],
])('a reading of %s is stored as it was typed', (name, record) => {
  // One set of values serves all tests: each record must pick its own fields and trim them. The
  // test type is passed to all as well, but only glucose may keep it.
  const typed = { reading: ' 95 ', systolic: '120', diastolic: '80 ' };
  expect(readingRecord(selfTestNamed(name), typed, { time, remark: '', testType: 'fasting' })).toEqual(record);
});

// 150 pounds become the text '68.04'; a waist size stays as typed although inPounds is set.
test('only a weight is changed from pounds to kilograms', () => {
  const stored = (name: string) =>
    readingRecord(selfTestNamed(name), { reading: '150' }, { time, remark: '', inPounds: true });
  expect(stored('weight')).toMatchObject({ bodyWeight: { reading: '68.04', unit: 'Kgs' } });
  expect(stored('waistSize')).toMatchObject({ waistSize: { reading: '150' } });
});
