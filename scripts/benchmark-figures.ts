import { calculateDailyData } from '../src/domain/day/daySummary';
import type { MonthSummary, ProgressRecord, Reading, YearlyKpiReply } from '../src/domain/records/progress';
import { calculateYearlyyKpi } from '../src/domain/readings/vitalSeries';

/**
 * Times the summary and the chart series of long histories. A phone's core is taken to be four times
 * slower than this one, and a year must fit well into one frame of its screen.
 */
const slowdown = 4;
const frame = 16;
const rounds = 60;

const goals = { DietGoalCal: 1800, FitnessGoal: 8000, WeightGoal: 70 };
const src = 'healthConnect';
const glucoseTypes = [
  'Fasting',
  'Pre-Lunch',
  'Post-Prandial',
  'Random',
  'Pre-Dinner',
  'Post-Prandial',
  'Random',
  'Random',
];

/** So many entries on each day of the years up to 2024, spread over the waking hours. */
function daily<Entry>(years: number, count: number, entryOf: (time: string, place: number) => Entry): Entry[] {
  return Array.from({ length: years * 365 * count }, (_, place) => {
    const time = new Date(2024, 0, Math.floor(place / count) - years * 365, 7 + 2 * (place % count));
    return entryOf(time.toISOString(), place % count);
  });
}

function history(years: number) {
  const progress: ProgressRecord = {
    sleepData: daily(years, 5, (wakeupTime) => ({
      sleepTime: new Date(Date.parse(wakeupTime) - 5_400_000).toISOString(),
      wakeupTime,
      averageHeartRate: 62,
      averageBreathRate: 15,
      src,
    })),
    calories: daily(years, 5, (time) => ({ time, calories: 350.5, src })),
    burnCaloriesData: daily(years, 5, (time) => ({ time, reading: 1700, src })),
    steps: daily(years, 5, (time) => ({ time, stepsTaken: 6400, src })),
  };
  const glucose = daily(years, 8, (time, place) => ({
    time,
    testType: glucoseTypes[place],
    reading: 100 + place,
    src,
  }));
  const pressure = daily(years, 3, (time, place) => ({ time, systolic: 120 + place, diastolic: 80 + place, src }));
  const weight = daily(years, 1, (time): Reading => ({ time, reading: 71.4, src }));

  const figures = (list: readonly Reading[]) =>
    list.map(({ time, reading }): MonthSummary => {
      const value = Number(reading);
      return {
        month: new Date(time ?? 0).toLocaleString('en', { month: 'short' }),
        min: value,
        median: value,
        max: value,
        src,
      };
    });
  const ofType = (type: string) => figures(glucose.filter(({ testType }) => testType === type));
  const year: YearlyKpiReply = {
    bodyWeight: figures(weight),
    bloodPressure: {
      systolic: figures(pressure.map(({ time, systolic }) => ({ time, reading: systolic }))),
      diastolic: figures(pressure.map(({ time, diastolic }) => ({ time, reading: diastolic }))),
    },
    bloodGlucose: {
      fasting: ofType('Fasting'),
      preLunch: ofType('Pre-Lunch'),
      preDinner: ofType('Pre-Dinner'),
      postPrandial: ofType('Post-Prandial'),
      random: ofType('Random'),
    },
    heartRateList: weight,
  };
  return { progress, year };
}

function milliseconds(years: number): number {
  const { progress, year } = history(years);
  const times = Array.from({ length: rounds }, () => {
    const start = performance.now();
    calculateDailyData(progress, goals);
    calculateYearlyyKpi(year, 2023, goals);
    return performance.now() - start;
  });
  return times.sort((one, other) => one - other)[rounds / 2] ?? NaN;
}

milliseconds(1);
for (const years of [1, 2, 4]) {
  const time = milliseconds(years);
  const slowed = (time * slowdown).toFixed(1);
  console.log(
    `Figures of ${years} year${years > 1 ? 's' : ''}: ${time.toFixed(2)} ms, ${slowed} ms on a phone (a frame is ${frame} ms)`,
  );
}
