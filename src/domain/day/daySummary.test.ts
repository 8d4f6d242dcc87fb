import { calculateDailyData, sleepDataGroup } from './daySummary';
import { checkSources, getSourceDisplayName, sourcesOf } from './sources';

const goals = { DietGoalCal: 1800, FitnessGoal: 8000 };
const night = { sleepTime: '2024-03-04T22:40:00+05:30', wakeupTime: '2024-03-05T05:50:00+05:30' };
const nap = { sleepTime: '2024-03-05T13:10:00+05:30', wakeupTime: '2024-03-05T14:00:00+05:30' };

test.each([
  ['one night', [night], 430],
  ['a night and a nap', [night, nap], 480],
  ['the same in the other order', [nap, night], 480],
  ['the same night from two devices', [night, { ...night, sleepTime: '2024-03-04T23:00:00+05:30' }], 430],
  ['an unreadable period beside a good one', [{ sleepTime: 'late', wakeupTime: 'early' }, night], 430],
  [
    'an early riser whose server writes in universal time',
    [
      { sleepTime: '2024-03-04T16:40:00.000Z', wakeupTime: '2024-03-04T23:20:00.000Z' },
      { sleepTime: '2024-03-05T08:00:00.000Z', wakeupTime: '2024-03-05T08:30:00.000Z' },
    ],
    430,
  ],
  ['two nights', [night, { sleepTime: '2024-03-05T23:00:00+05:30', wakeupTime: '2024-03-06T06:00:00+05:30' }], 425],
])('%s gives the minutes slept', (_case, sleepData, minutes) => {
  const summary = calculateDailyData({ sleepData }, goals);
  expect(summary.AvgHoursSleptinMin).toBe(minutes);
  expect(summary.SleepDifference).toBe(420 - minutes);
});

test('the longest period of a date stands for its bed and wake time', () => {
  expect(new Date(sleepDataGroup([nap, night])[0]!.sleepTime).getHours()).toBe(22);
});

const at = (day: number, hour = 8) => `2024-03-0${day}T0${hour}:00:00.000Z`;

test.each([
  [
    'two days',
    [
      { time: at(4), calories: 500 },
      { time: at(5), calories: '700' },
    ],
    600,
    1200,
  ],
  [
    'a second entry of a date',
    [
      { time: at(5), calories: 500 },
      { time: at(5, 9), calories: 900 },
    ],
    500,
    1300,
  ],
  ['decimals', [{ time: at(5), calories: 450.5 }], 451, 1349],
  [
    'an unreadable and a negative entry',
    [
      { time: at(4), calories: 'x' },
      { time: at(5), calories: -3 },
      { time: at(6), calories: 300 },
    ],
    300,
    1500,
  ],
  ['entries that come to nothing', [{ time: at(5), calories: 0 }], 0, 1800],
  ['no entries', [], 0, 1800],
])('calories of %s', (_case, calories, eaten, difference) => {
  const summary = calculateDailyData({ calories }, goals);
  expect([summary.consumedDietCal, summary.CalDifference]).toEqual([eaten, difference]);
});

test('steps are cut to whole ones and burned calories measured with the food budget', () => {
  const summary = calculateDailyData(
    {
      steps: [
        { time: at(5), stepsTaken: '4500.7', src: 'GOOGLEFIT' },
        { time: at(6), stepsTaken: 'many', src: 'manual' },
      ],
      burnCaloriesData: [{ time: at(5), reading: 1590.9, src: 'healthConnect' }],
    },
    goals,
  );
  expect(summary).toMatchObject({
    StepsWalked: 4500,
    StepsDifference: 3500,
    stepsSource: 'Google Fit',
    calBurnedActual: 1590,
    FitnessDifferenceActivity: -530,
    FitnessPercentageActivity: 75,
  });
});

test('doses count as taken only when the server says true; a goal of 0 gives no endless percentage', () => {
  const summary = calculateDailyData(
    {
      medication: [
        { adherence: true },
        { adherence: true },
        { adherence: false },
        { adherence: 'true' as unknown as boolean },
      ],
      calories: [{ time: at(5), calories: 100 }],
    },
    { DietGoalCal: 0, FitnessGoal: 0 },
  );
  expect([summary.MedicationPercentage, summary.DietPercentage]).toEqual([50, 0]);
});

test('an empty record holds the goals and nothing else', () => {
  const { DietCalGoals, StepGoals, ...rest } = calculateDailyData({}, goals);
  expect([DietCalGoals, StepGoals]).toEqual([1800, 8000]);
  expect(Object.values(rest).filter(Boolean)).toEqual([]);
});

test('sources', () => {
  expect(getSourceDisplayName([{ src: 'manual' }, { src: 'GOOGLEFIT' }])).toBe('Google Fit');
  expect(getSourceDisplayName([])).toBe('Manual');
  expect(sourcesOf([{ src: 'manual' }, { src: 'nfc' }, { src: 'smartScale' }])).toEqual(['TolVix', 'Manual']);
  expect(checkSources(' apple fit', 'Apple Health')).toBe(true);
  expect(checkSources('Apple Health', 'Apple Health')).toBe(false);
});

test("yesterday's steps count beside those of the evening before, whatever date universal time gives them", () => {
  const steps = [
    // Monday evening in India, and Tuesday, which was filled in later and begins at midnight.
    { time: '2024-03-04T15:30:00.000Z', stepsTaken: 4000 },
    { time: '2024-03-04T18:30:00.000Z', stepsTaken: 9000 },
  ];
  expect(calculateDailyData({ steps }, goals).StepsWalked).toBe(6500);
});
