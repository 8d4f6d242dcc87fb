/*
 * Checks how meals are placed among a day's glucose readings, and the fixed numbers behind the
 * weight, goal-line and body-fat charts. The meal tests share two readings, at minutes 480 and
 * 600, and look at the points in the order in which they are returned: readings first, then those
 * made for meals.
 */
import { getBodyFaTIdealPercentage, getdynamicWeightYvalues, getFoodGraphArray, pentagongetGraphsData } from './charts';

const at = (clock: string) => `2024-03-05T${clock}:00+05:30`;
const readings = {
  bloodGlucoseList: [
    { time: at('08:00'), reading: 100 },
    { time: at('10:00'), reading: 140.6 },
  ],
};

// Meals lie on the line between two readings, or beside the only one within an hour.
test.each([
  ['09:00', ['slopeY', 120]],
  ['08:20', ['prevY', 100]],
  ['09:20', ['slopeY', 127]],
  ['07:30', ['nextY', 100]],
  ['11:40', undefined],
])('a meal at %s', (clock, expected) => {
  // The two readings fill the first two places, so the third is the meal's point, if one was made.
  const [, , made] = getFoodGraphArray(readings, [{ insertedFor: at(clock) }]);
  expect(made && [made.typeOfvalue, made.y]).toEqual(expected);
});

test('a meal of another zone stands at the readings of that moment, if they are on this day', () => {
  const eatenAt = (time: string) => getFoodGraphArray(readings, [{ insertedFor: at('08:00'), eatenAt: time }]).at(2)?.y;
  expect([eatenAt(at('09:00')), eatenAt('2024-03-06T09:00:00+05:30')]).toEqual([120, undefined]);
});

test('meals of one minute share a point', () => {
  const points = getFoodGraphArray(readings, [
    { insertedFor: at('09:00') },
    { insertedFor: at('09:00') },
    { insertedFor: at('08:00') },
  ]);
  // The 08:00 meal joins the reading already there; the two at 09:00 share one new point at the
  // end.
  expect(points.map(({ foodItems }) => foodItems.length)).toEqual([1, 0, 2]);
  expect(getFoodGraphArray({}, [{ insertedFor: at('09:00') }])).toEqual([]);
});

test('an unreadable reading or meal time is no point at all', () => {
  const list = [...readings.bloodGlucoseList, { time: at('08:40'), reading: 'LOW' }];
  const points = getFoodGraphArray({ bloodGlucoseList: list }, [
    { insertedFor: at('09:00') },
    { insertedFor: 'breakfast' },
  ]);
  expect(points.map(({ x, y }) => [x, y])).toEqual([
    [480, 100],
    [600, 140],
    [540, 120],
  ]);
});

// Without weights the last one counts as 0: the limits 30 and 110 apply, and steps of 26.67 are
// cut to 56 and 83.
test.each([
  [[{ y: 82 }], 70, [40, 64, 88, 112]],
  [[], 65, [30, 56, 83, 110]],
  [[{ y: 180 }], 143, [113, 145, 177, 210]],
])('weight ticks', (series, goal, ticks) => expect(getdynamicWeightYvalues(series, goal)).toEqual(ticks));

test('goal lines and colour stops', () => {
  const frame = pentagongetGraphsData();
  expect([frame.goalBgDataUpperDaily.length, frame.goalBpSystolicYearly[0], frame.spO2GoalDataDailyMin[0]?.y]).toEqual([
    7,
    { x: 'Jan', y: 120 },
    95,
  ]);
  expect([
    getBodyFaTIdealPercentage('FEMALE', 45),
    getBodyFaTIdealPercentage(null, 20),
    getBodyFaTIdealPercentage('male', null),
  ]).toEqual(['87.5%', '47.5%', '2.5%']);
});
