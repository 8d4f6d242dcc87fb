import {
  findBMICategory,
  findBodyFatCategory,
  findWeightCategory,
  findWeightDifference,
  groupByDate,
  latestWeightData,
  sortByDate,
} from './weighings';

test.each([
  ['-', 70, 65, '-', 'black'],
  [70, 69.5, 65, '-0.5', '#31B970'],
  [70, 70.25, 65, '+0.25', 'red'],
  [60, 60, 65, '+0', '#31B970'],
  [60, 60, 55, '+0', 'red'],
  [64.5, 65, 65, '0.5', '#31B970'],
  ['61.30', '61.20', 65, '-0.1', 'red'],
  [70, 69, undefined, '-1', '#31B970'],
])(
  'from %s to %s with a goal of %s: %s in %s',
  (preivousWeightValue, currentWeightValue, targetWeight, diff, color) => {
    expect(findWeightDifference({ preivousWeightValue, currentWeightValue, targetWeight })).toEqual({ diff, color });
  },
);

test.each([
  [54.73, 'Low'],
  [54.74, 'Ideal'],
  [67.74, 'Ideal'],
  [67.75, 'High'],
  [73.66, 'High'],
  [79.45, 'NIA'],
])('at 1.72 m %s kg is %s', (currentWeightValue, category) => {
  expect(findWeightCategory({ height: 1.72, currentWeightValue }).category).toBe(category);
});

test.each([
  [18.5, 'Low', 0.4],
  [18.6, 'Ideal', 1.4],
  [22.95, 'High', 2.4],
  [24.9, 'High', 2.4],
  ['25', 'Needs Immediate Attention', 3.4],
])('a body-mass index of %s is %s', (value, category, sliderPosition) => {
  expect(findBMICategory({ name: 'BMI', value })).toMatchObject({ category, sliderPosition });
});

test.each([
  ['male', 45, 11, 'Low'],
  ['male', 45, '22', 'Ideal'],
  ['male', 45, 28, 'High'],
  ['male', 45, 28.1, 'NIA'],
  ['male', 59, 29, 'NIA'],
  ['male', 60, 29, 'High'],
  ['female', 65, 30, 'Ideal'],
])('body fat of somebody %s aged %s: %s per cent is %s', (gender, age, value, category) => {
  expect(findBodyFatCategory({ name: 'Fat', value }, { age, gender }).category).toBe(category);
});

// Tests run in Indian time.
test('days end at midnight here, newest first, and a list may hold an unreadable time', () => {
  const list = ['2023-01-01T18:29:00Z', 'once', '2023-01-01T18:31:00Z', '2023-01-02T10:00:00Z'].map((time) => ({
    time,
  }));
  const days = groupByDate(sortByDate(list));
  expect([...days].slice(0, 2).map(([day, { length }]) => [day, length])).toEqual([
    ['2023-01-02', 2],
    ['2023-01-01', 1],
  ]);
  expect(list.at(-1)?.time).toBe('once');
});

test('a body fat alone is no weighing', () => {
  const time = '2023-01-02T10:00:00Z';
  const fat = { reading: null, bodyFat: 30, time };
  const list = [{ reading: '61.20', bmi: '23.1', time }, fat, { reading: 62, time }];
  expect(latestWeightData(list.slice(0, 2), 60)).toMatchObject({
    currentWeightValue: '61.20',
    preivousWeightValue: '-',
  });
  expect(latestWeightData(list, 60)).toMatchObject({ preivousWeightValue: 62, BMI: 23.1 });
  expect(latestWeightData([fat], 60)).toBeUndefined();
});

test('the weight that was just saved counts, also below one that a wrong clock has put into the future', () => {
  const list = [{ reading: 75 }, { reading: '71.20' }, { reading: 72 }];
  expect(latestWeightData(list, 60, 71.2)).toMatchObject({ currentWeightValue: '71.20', preivousWeightValue: 72 });
  expect(latestWeightData(list.slice(0, 2), 60, '71.2')).toMatchObject({ preivousWeightValue: '-' });
  expect(latestWeightData(list, 60, 80)).toMatchObject({ currentWeightValue: 75 });
});
