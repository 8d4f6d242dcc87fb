import {
  getBodyFaTIdealPercentage,
  getdynamicWeightYvalues,
  getFoodGraphArray,
  kpiMinuteconvert,
  minToHrConverter,
  minToHrConverterInLabel,
  pentagonconvertMinutesToHours,
  pentagongetGraphsData,
} from './charts';

test.each([
  [0, '12:00AM', '12am', '00:00'],
  [450, '07:30AM', '7:30am', '07.30'],
  [780, '01:00PM', '1pm', '13.00'],
  [1440, '12:00AM', '12am', '24.00'],
])('minute %d', (minute, label, short, tick) => {
  expect([minToHrConverterInLabel(minute), minToHrConverter(minute), kpiMinuteconvert(minute)]).toEqual([label, short, tick]);
});

test('minutes slept', () => expect([0, 480, 432, 45].map(pentagonconvertMinutesToHours)).toEqual([0, 8, '7.12', '0.45']));

const at = (clock: string) => `2024-03-05T${clock}:00+05:30`;
const readings = { bloodGlucoseList: [{ time: at('08:00'), reading: 100 }, { time: at('10:00'), reading: 140.6 }] };

// Meals lie on the line between two readings, or beside the only one within an hour.
test.each([
  ['09:00', ['slopeY', 120]],
  ['08:20', ['prevY', 100]],
  ['09:20', ['slopeY', 127]],
  ['07:30', ['nextY', 100]],
  ['11:40', undefined],
])('a meal at %s', (clock, expected) => {
  const [, , made] = getFoodGraphArray(readings, [{ insertedFor: at(clock) }]);
  expect(made && [made.typeOfvalue, made.y]).toEqual(expected);
});

test('meals of one minute share a point', () => {
  const points = getFoodGraphArray(readings, [{ insertedFor: at('09:00') }, { insertedFor: at('09:00') }, { insertedFor: at('08:00') }]);
  expect(points.map(({ foodItems }) => foodItems.length)).toEqual([1, 0, 2]);
  expect(getFoodGraphArray({}, [{ insertedFor: at('09:00') }])).toEqual([]);
});

test.each([
  [[{ y: 82 }], 70, [40, 64, 88, 112]],
  [[], 65, [30, 56, 83, 110]],
  [[{ y: 180 }], 143, [113, 145, 177, 210]],
])('weight ticks', (series, goal, ticks) => expect(getdynamicWeightYvalues(series, goal)).toEqual(ticks));

test('goal lines and colour stops', () => {
  const frame = pentagongetGraphsData();
  expect([frame.goalBgDataUpperDaily.length, frame.goalBpSystolicYearly[0], frame.spO2GoalDataDailyMin[0]?.y]).toEqual([7, { x: 'Jan', y: 120 }, 95]);
  expect([getBodyFaTIdealPercentage('FEMALE', 45), getBodyFaTIdealPercentage(null, 20), getBodyFaTIdealPercentage('male', null)]).toEqual(['87.5%', '47.5%', '2.5%']);
});
