/*
 * Runs small replies through the weekly, monthly, daily and yearly calculations and compares the
 * chart series that come back. Two helpers place the readings in March 2024 at +05:30, at 08:00
 * unless a clock is given. The same weight also goes to the figure among the details, and one
 * glucose list to the card and the food graph, so these must agree with the charts.
 */
import { weighingFigures } from '../weight/weighingFigures';
import { getFoodGraphArray } from './charts';
import { cardFigure } from '../day/goalCards';
import { calculateDailyKpi, calculateMonthlyKpi, calculateWeeklyKpi, calculateYearlyyKpi } from './vitalSeries';

const goals = { WeightGoal: 70 };
const at = (day: number, clock = '08:00') => `2024-03-${String(day).padStart(2, '0')}T${clock}:00+05:30`;
const glucose = (day: number, testType: string, reading: number | string, clock?: string) => ({
  time: at(day, clock),
  testType,
  reading,
});

// 5 March 2024 is a Tuesday.
test('a week takes the mean of each day and kind, and leaves out unreadable readings alone', () => {
  const week = calculateWeeklyKpi(
    {
      bloodGlucoseList: [
        glucose(5, 'Fasting', 100),
        glucose(5, 'fasting ', '115'),
        glucose(5, 'fasting', 'high'),
        glucose(5, 'fasting', -1),
        glucose(5, 'pre-lunch', 107),
        glucose(5, 'pre-exercise', 300),
      ],
      bloodPressureList: [
        { time: at(6), systolic: 130 },
        { time: at(7), systolic: 121, diastolic: 81 },
      ],
      bodyWeightList: [
        { time: at(6, '20:00'), reading: 70.9 },
        { time: 'soon', reading: 1 },
        { time: at(6), reading: 71.9 },
      ],
    },
    goals,
  );
  // 100 and '115' average 107.5, cut to 107; 'high' and -1 count neither in the sum nor in the
  // divisor. The blank in 'fasting ' is trimmed.
  expect(week.FastingDataWeekly).toEqual([{ x: 'Tue', y: 107 }]);
  expect(week.preMealDataWeekly).toEqual([{ x: 'Tue', y: 107 }]);
  // Both means are 107, and the joint list holds a value once. The 300 is missing since the week
  // has no kind for 'pre-exercise'.
  expect(week.bgAllWeekly).toEqual([{ x: 'Tue', y: [107] }]);
  expect(week.BpSystolicWeekly).toEqual([{ x: 'Thu', y: 121 }]);
  // The weighing at 20:00 wins over the one at 08:00 although it stands first in the list.
  expect(week.weightDataWeekly).toEqual([{ x: 'Wed', y: 70, label: 70.9 }]);
  expect(week.goalweightDataWeekly).toHaveLength(7);
});

// A row holds the kilograms, the unit, the place on the chart, the label there and the figure
// among the details. 68 kg are 149.91 pounds: labelled 149.9 and placed at 149.
test.each([
  [70.9, true, 156, '156.3', '156.30'],
  // Typed as 152 pounds, where the goal may be 150.
  ['68.95', true, 152, '152.0', '152.00'],
  [68, true, 149, '149.9', '149.91'],
  [69.4, false, 69, 69.4, 69.4],
])('a weight of %s kg (in pounds: %s) has one figure in every period and among the details', (...row) => {
  const [reading, inPounds, y, label, detailed] = row;
  // The second entry has body fat alone, at the same minute; its null reading must not displace
  // the weight.
  const reply = {
    bodyWeightList: [
      { time: at(5), reading, bodyFat: null },
      { time: at(5), reading: null, bodyFat: 24.6 },
    ],
  };
  const day = calculateDailyKpi(reply, goals, inPounds);
  expect(day.bodyFatdataDaily).toEqual([{ x: 480, y: 24, label: 24.6 }]);
  const bodyWeight = [{ month: 'Mar', min: Number(reading), median: Number(reading), max: Number(reading) }];
  const year = calculateYearlyyKpi({ bodyWeight }, at(5), goals, inPounds);
  // Three equal values stay three, because a month's box needs its lowest, middle and highest.
  expect(year.weightDataYearlyAll).toEqual([{ x: 'Mar', y: [y, y, y] }]);
  expect([
    day.weightDataDaily,
    calculateWeeklyKpi(reply, goals, inPounds).weightDataWeekly,
    calculateMonthlyKpi(reply, at(5), goals, inPounds).weightDataTotal,
    year.weightDataYearly,
  ]).toEqual([480, 'Tue', 5, 'Mar'].map((x) => [{ x, y, label }]));
  const [details] = weighingFigures({ currentWeightValue: reading, latestBodyMetricsObj: {} }, inPounds);
  expect(details?.value).toBe(detailed);
});

test('a day keeps every reading at its minute, earliest first', () => {
  const day = calculateDailyKpi(
    {
      bloodGlucoseList: [
        glucose(5, 'Random', 140, '12:30'),
        glucose(5, 'PRE-EXERCISE', 99, '07:00'),
        glucose(5, 'fasting', 98.6, '07:00'),
      ],
    },
    goals,
  );
  // Here 'PRE-EXERCISE' does count as before a meal. At minute 420 it precedes the fasting value
  // because pre-meal points are joined in first and the sort keeps ties in order.
  expect(day.bgAllDaily.map(({ x, y }) => [x, y])).toEqual([
    [420, 99],
    [420, 98],
    [750, 140],
  ]);
});

test('a value that is corrected within its minute is the latest, whichever way the list runs', () => {
  // Both readable times fall in the same minute, so only their seconds tell which is later. The
  // unreadable one between them must not keep them from being sorted.
  const typed = [
    { ...glucose(5, 'fasting', 70), time: '2024-03-05T02:30:10Z' },
    { ...glucose(5, 'fasting', 'LOW'), time: 'soon' },
    { ...glucose(5, 'fasting', 170), time: '2024-03-05T02:30:40Z' },
  ];
  for (const bloodGlucoseList of [typed, typed.toReversed()]) {
    const { FastingDataDaily } = calculateDailyKpi({ bloodGlucoseList }, goals);
    expect(cardFigure(FastingDataDaily, true)).toBe(170);
    expect(getFoodGraphArray({ bloodGlucoseList }, []).map(({ y }) => y)).toEqual([70, 170]);
  }
});

test('a year averages the readings before lunch and before dinner', () => {
  const year = calculateYearlyyKpi(
    {
      bloodGlucose: {
        fasting: [
          { month: 'JANUARY', min: 80, median: 90.9, max: 100 },
          { month: 'Sept', min: 0, median: 0, max: 0 },
        ],
        preLunch: [{ month: 'Mar', min: 90, median: 100, max: 110 }],
        preDinner: [
          { month: 'Mar', min: 100, median: 121, max: 150 },
          { month: 'Mar', median: null },
          { month: 'Apr', median: 99 },
        ],
      },
      spO2List: [
        { time: at(5), reading: 97 },
        { time: at(6), reading: 94 },
      ],
    },
    at(5),
    goals,
  );
  expect(year.FastingDataYearly).toEqual([{ x: 'Jan', y: 90 }]);
  // The medians 100 and 121 average 110.5, cut to 110; the null takes no part. April comes from
  // one list alone.
  expect(year.preMealDataYearly).toEqual([
    { x: 'Mar', y: 110 },
    { x: 'Apr', y: 99 },
  ]);
  expect(year.preMealDataYearlyAll[0]).toEqual({ x: 'Mar', y: [95, 110, 130] });
  expect(year.spO2Yearly).toEqual([{ x: 'Mar', y: 95 }]);
});

test('a month without a figure has no box that reaches down to 0', () => {
  const none = { month: 'Mar', min: 0, median: 0, max: 0 };
  const year = calculateYearlyyKpi(
    {
      bodyWeight: [none],
      bloodGlucose: { fasting: [{ month: 'Mar', min: 90, median: 100, max: 110 }], preLunch: [{ month: 'Mar' }] },
    },
    at(5),
    goals,
  );
  // The joint list takes medians only, so 90 and 110 are absent, and the empty pre-lunch month
  // adds no 0.
  expect([year.bgAllYearly, year.weightDataYearlyAll]).toEqual([[{ x: 'Mar', y: [100] }], []]);
});

test('an empty reply gives goals and labels, and no data', () => {
  const month = calculateMonthlyKpi({}, '2024-02-10', goals);
  // February 2024 has 29 days; the goal lines span them even without a reading.
  expect([
    month.DaysArray,
    month.categoriesMonthly.at(-1),
    month.goalBgDataUpperMonthly.length,
    month.weightDataTotal,
  ]).toEqual([29, '29', 29, []]);
  expect(calculateDailyKpi({}, goals)).not.toHaveProperty('spO2SourceDaily');
  expect(calculateYearlyyKpi({}, 2024, goals)).toMatchObject({
    latestWeight: 0,
    bgAllYearly: [],
    weightSourceYearly: '',
  });
});
