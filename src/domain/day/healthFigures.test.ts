import * as figures from './healthFigures';

test.each([
  [170, 65, '22.5', 'healthy'],
  [170, 72.3, '25.0', 'overweight'],
  [100, 18.45, '18.5', 'healthy'],
  [100, 18.44, '18.4', 'underweight'],
  [100, 24.94, '24.9', 'healthy'],
  [100, 24.95, '25.0', 'overweight'],
  [100, 29.94, '29.9', 'overweight'],
  [100, 29.95, '30.0', 'obese'],
])('%s cm and %s kg are an index of %s, %s', (height, weight, bmiVal, bmiTxt) =>
  expect(figures.calculateBMI(height, weight)).toEqual({ bmiVal, bmiTxt }),
);

test.each([
  ['1990-06-15', new Date(2024, 5, 14), 33],
  ['1990-06-15', new Date(2024, 5, 15), 34],
  ['1990-06-15', new Date(2024, 6, 1), 34],
  ['1990-06-15', new Date(2024, 4, 20), 33],
  ['not known', new Date(2024, 4, 20), NaN],
])('born on %s, on %s a person is %s', (birth, today, age) => expect(figures.calculateAge(birth, today)).toBe(age));

test.each([
  ['Asha', 'Devi', 'Raman', 'Asha Devi Raman'],
  ['Asha', '', 'Raman', 'Asha Raman'],
  ['Asha', null, 'Raman', 'Asha Raman'],
])('%s, %s and %s are "%s"', (first, middle, last, name) =>
  expect(figures.getFullName(first, middle, last)).toBe(name),
);

test.each([
  ['10:00 am', '05:35 pm', '7', '35'],
  ['12:05 am', '01:10 am', '1', '05'],
  ['12:30 pm', '11:00 am', '1', '30'],
])('from %s to %s it is %s hours and %s minutes', (start, end, hrs, mins) =>
  expect(figures.getTimeDiff(start, end)).toMatchObject({ hrs: Number(hrs), mins }),
);

test.each([
  [6, 10, 'am', 'pm', 8],
  ['7', '12', 'am', 'pm', 7],
  [7, 2, 'am', 'am', 5],
  [2, 9, 'pm', 'pm', 7],
])('waking at %s and sleeping at %s (%s, %s) makes %s hours', (wake, sleep, wakeHalf, sleepHalf, hours) =>
  expect(figures.getHrsDiff(wake, sleep, wakeHalf, sleepHalf)).toBe(hours),
);

test('heights, months and stamps', () => {
  expect(figures.convertHeightToCm(5, 7)).toBeCloseTo(170.18);
  expect([0, 1, 12, 13].map(figures.getMonthName)).toEqual([undefined, 'Jan', 'Dec', undefined]);
  expect(figures.convertStampToDate(new Date(2024, 2, 7, 23, 59).getTime())).toBe('2024-3-7');
  expect(figures.convertDateToStamp('soon')).toBeNaN();
});
