import { calendarDay, instantOf } from '../time/dateWindows';
import type { AnyDate } from '../time/dateWindows';
import { grouped } from '../basics/grouped';
import { decimalIn, meanOf, numberIn, wholeIn } from '../basics/numbers';
import { isGoal } from './planGoals';
import type { PlanGoals } from './planGoals';
import type { ProgressRecord } from '../records/progress';
import { getSourceDisplayName } from './sources';

export { convertMinutesToHours } from '../time/minutes';
export {
  checkSources,
  DATA_SOURCES,
  findSourceData,
  getCorrectSource,
  getSourceDisplayName,
  SOURCE_DISPLAY_NAMES,
} from './sources';

/** One average day of a period, against the goals of the life plan. */
export interface DaySummary {
  /** Minutes, whatever the name says. */
  AvgHoursSleptinMin: number;
  AvgBreathingRate: number;
  AvgHeartRate: number;
  SleepPercentage: number;
  /** Minutes short of the goal; below 0 when more was slept. */
  SleepDifference: number;
  DietDataLength: number;
  consumedDietCal: number;
  DietCalGoals: number;
  CalDifference: number;
  DietPercentage: number;
  StepsDataLength: number;
  StepsWalked: number;
  StepGoals: number;
  StepsDifference: number;
  /** Calories burned beyond the goal; below 0 when fewer were. */
  FitnessDifferenceActivity: number;
  FitnessPercentage: number;
  FitnessPercentageActivity: number;
  MedicationPercentage: number;
  MedicationLength: number;
  SelfTestPercentage: number;
  SelfTestLength: number;
  sleepSource: string;
  stepsSource: string;
  calSource: string;
  calBurnedSource: string;
  calBurnedActual: number;
}

const SLEEP_GOAL = 420;
const MINUTE = 60_000;

const percent = (part: number, goal: number) => (isGoal(goal) ? (part / goal) * 100 : 0);

/** Kilocalories that steps burn. */
export const stepsToCal = (steps: number) => (steps * 40) / 1000;

export const calculateSleepTime = (one: AnyDate, other: AnyDate) =>
  Math.abs(Math.round((instantOf(one) - instantOf(other)) / MINUTE));

interface SleepPeriod {
  sleepTime?: number | string;
  wakeupTime?: number | string;
}

interface SleptDate {
  /** The longest of the date's periods. */
  sleepTime: number;
  wakeupTime: number;
  /** Slept in all of them, no minute counted twice. */
  minutes: number;
}

function slept(periods: { from: number; to: number }[]): SleptDate {
  periods.sort((one, other) => one.from - other.from);
  let total = 0;
  let end = -Infinity;
  let longest = { from: 0, to: -1 };
  for (const period of periods) {
    if (period.to - period.from > longest.to - longest.from) longest = period;
    total += Math.max(period.to - Math.max(period.from, end), 0);
    end = Math.max(end, period.to);
  }
  return { sleepTime: longest.from, wakeupTime: longest.to, minutes: calculateSleepTime(total, 0) };
}

/**
 * Sleep by the date of waking up, in the order in which the dates first occur. The phone's calendar
 * decides, since a server that writes in universal time gives an early riser's night the day before.
 * Periods that can't be read or that end before they begin are left out.
 */
export function sleepDataGroup(entries: readonly SleepPeriod[]): SleptDate[] {
  const periods = entries
    .map(({ sleepTime, wakeupTime }) => ({ from: instantOf(sleepTime), to: instantOf(wakeupTime) }))
    .filter(({ from, to }) => from <= to);
  return [...grouped(periods, ({ to }) => calendarDay(to)).values()].map(slept);
}

/** The mean of a night's measure; 0 stands for a night without it. */
const measured = (values: readonly unknown[]) => meanOf(values.map(decimalIn), (value) => value > 0) || 0;

interface Timed {
  time?: number | string;
}

const DATE_AND_T = 11;

/**
 * The first entry of each date, as the server wrote the dates. One that lies on another day here is
 * none of these: in universal time last evening and this early morning can share a date.
 */
export function removeDuplicates<Entry extends Timed>(entries: readonly Entry[]): Entry[] {
  const dates = new Set<string>();
  return entries.filter(({ time }) => {
    const date = `${String(time).slice(0, DATE_AND_T)} ${calendarDay(instantOf(time))}`;
    return !dates.has(date) && dates.add(date);
  });
}

/** What a day with data holds on average. Entries without a readable time, or below 0, are left out. */
function perDay<Entry extends Timed>(entries: readonly Entry[], valueOf: (entry: Entry) => number): number {
  const days = new Set<number>();
  let total = 0;
  for (const entry of removeDuplicates(entries.filter((one) => valueOf(one) >= 0))) {
    const day = calendarDay(instantOf(entry.time));
    if (Number.isNaN(day)) continue;
    days.add(day);
    total += valueOf(entry);
  }
  return days.size === 0 ? 0 : total / days.size;
}

const shareOf = <Entry>(entries: readonly Entry[], done: (entry: Entry) => boolean) =>
  entries.length === 0 ? 0 : (entries.filter(done).length / entries.length) * 100;

/** Turns what a participant did in a period into one average day. */
export function calculateDailyData(
  record: ProgressRecord,
  goals: Pick<PlanGoals, 'DietGoalCal' | 'FitnessGoal'>,
): DaySummary {
  const sleep = record.sleepData ?? [];
  const calories = record.calories ?? [];
  const burned = record.burnCaloriesData ?? [];
  const steps = record.steps ?? [];
  const medication = record.medication ?? [];
  const tests = record.tests ?? [];
  const { DietGoalCal, FitnessGoal } = goals;

  const nights = sleepDataGroup(sleep);
  const minutes = Math.trunc(meanOf(nights.map((night) => night.minutes)) || 0);
  const eaten = Math.round(perDay(calories, (entry) => numberIn(entry.calories)));
  const walked = Math.trunc(perDay(steps, (entry) => wholeIn(entry.stepsTaken)));
  const calBurnedActual = Math.trunc(perDay(burned, (entry) => wholeIn(entry.reading)));
  const activityGoal = Math.trunc(stepsToCal(FitnessGoal)) + DietGoalCal;
  const sourceOf = (list: readonly { src?: string }[]) => (list.length === 0 ? '' : getSourceDisplayName(list));

  return {
    AvgHoursSleptinMin: minutes,
    AvgBreathingRate: measured(sleep.map(({ averageBreathRate }) => averageBreathRate)),
    AvgHeartRate: measured(sleep.map(({ averageHeartRate }) => averageHeartRate)),
    SleepPercentage: percent(minutes, SLEEP_GOAL),
    SleepDifference: nights.length === 0 ? 0 : SLEEP_GOAL - minutes,
    DietDataLength: calories.length,
    consumedDietCal: eaten,
    DietCalGoals: DietGoalCal,
    CalDifference: record.calories ? DietGoalCal - eaten : 0,
    DietPercentage: percent(eaten, DietGoalCal),
    StepsDataLength: steps.length,
    StepsWalked: walked,
    StepGoals: FitnessGoal,
    StepsDifference: record.steps ? FitnessGoal - walked : 0,
    FitnessDifferenceActivity: calBurnedActual === 0 ? 0 : calBurnedActual - activityGoal,
    FitnessPercentage: percent(walked, FitnessGoal),
    FitnessPercentageActivity: percent(calBurnedActual, activityGoal),
    MedicationPercentage: shareOf(medication, ({ adherence }) => adherence === true),
    MedicationLength: medication.length,
    SelfTestPercentage: shareOf(tests, ({ status }) => status === true),
    SelfTestLength: tests.length,
    sleepSource: sourceOf(sleep),
    stepsSource: sourceOf(steps),
    calSource: sourceOf(calories),
    calBurnedSource: sourceOf(burned),
    calBurnedActual,
  };
}

export const pentagoncalculateDailyData = calculateDailyData;
