import type { PlanGoals } from './planGoals';
import type { ProgressRecord } from './records/progress';
import { getSourceDisplayName } from './sources';

export { checkSources, DATA_SOURCES, findSourceData, getCorrectSource, getSourceDisplayName, SOURCE_DISPLAY_NAMES } from './sources';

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

type Instant = number | string | Date;

const SLEEP_GOAL = 420;
const MINUTE = 60_000;

const percent = (part: number, goal: number) => (goal === 0 ? 0 : (part / goal) * 100);

/** Kilocalories that steps burn. */
export const stepsToCal = (steps: number) => (steps * 40) / 1000;

export const calculateSleepTime = (one: Instant, other: Instant) =>
  Math.abs(Math.floor((new Date(one).getTime() - new Date(other).getTime()) / MINUTE + 0.5));

interface SleepPeriod {
  sleepTime?: number | string;
  wakeupTime?: number | string;
}

export interface SleptDate {
  /** The longest of the date's periods. */
  sleepTime: number;
  wakeupTime: number;
  /** Slept in all of them, no minute counted twice. */
  minutes: number;
}

/** A date as the server wrote it, or by the phone's calendar for a plain number. */
const dateOf = (time: number | string) =>
  typeof time === 'string' ? time.slice(0, time.indexOf('T')) : new Date(time).toDateString();

function slept(periods: [from: number, to: number][]): SleptDate {
  periods.sort(([one], [other]) => one - other);
  let minutes = 0;
  let end = -Infinity;
  let longest = periods[0] ?? [0, 0];
  for (const period of periods) {
    const [from, to] = period;
    if (to - from > longest[1] - longest[0]) longest = period;
    if (to > end) minutes += calculateSleepTime(to, Math.max(from, end));
    end = Math.max(end, to);
  }
  return { sleepTime: longest[0], wakeupTime: longest[1], minutes };
}

/** Sleep by the date of waking up, in the order in which the dates first occur. Unreadable periods are left out. */
export function sleepDataGroup(entries: readonly SleepPeriod[]): SleptDate[] {
  const dates = new Map<string, [number, number][]>();
  for (const { sleepTime, wakeupTime } of entries) {
    if (sleepTime === undefined || wakeupTime === undefined) continue;
    const period: [number, number] = [new Date(sleepTime).getTime(), new Date(wakeupTime).getTime()];
    if (!(period[0] <= period[1])) continue;
    const date = dateOf(wakeupTime);
    const periods = dates.get(date);
    if (periods) periods.push(period);
    else dates.set(date, [period]);
  }
  return [...dates.values()].map(slept);
}

/** The mean of the numbers that aren't 0. */
function meanOf(values: readonly unknown[]): number {
  const numbers = values.map((value) => Number.parseFloat(String(value))).filter((value) => value && !Number.isNaN(value));
  return numbers.length === 0 ? 0 : numbers.reduce((sum, value) => sum + value, 0) / numbers.length;
}

interface Timed {
  time?: number | string;
}

/** The entries less those of a date that an earlier one speaks for. */
export function removeDuplicates<Entry extends Timed>(entries: readonly Entry[]): Entry[] {
  const dates = new Set<string>();
  return entries.filter(({ time }) => {
    if (time === undefined) return false;
    const date = dateOf(time);
    if (dates.has(date)) return false;
    dates.add(date);
    return true;
  });
}

/** What a day with data holds on average; the first usable entry of a date counts. */
function perDay<Entry extends Timed>(entries: readonly Entry[], valueOf: (entry: Entry) => number): number {
  const usable = removeDuplicates(
    entries.filter((entry) => valueOf(entry) >= 0 && entry.time !== undefined && !Number.isNaN(new Date(entry.time).getTime())),
  );
  const days = new Set(usable.map(({ time }) => new Date(time ?? 0).toDateString())).size;
  const total = usable.reduce((sum, entry) => sum + valueOf(entry), 0);
  return days === 0 ? 0 : total / days;
}

const numberIn = (value: unknown) => (value === null || value === '' ? NaN : Number(value));
const wholeIn = (value: unknown) => Math.trunc(Number.parseFloat(String(value)));

const shareOf = <Entry>(entries: readonly Entry[], done: (entry: Entry) => boolean) =>
  entries.length === 0 ? 0 : (entries.filter(done).length / entries.length) * 100;

/** Turns what a participant did in a period into one average day. */
export function calculateDailyData(record: ProgressRecord, goals: Pick<PlanGoals, 'DietGoalCal' | 'FitnessGoal'>): DaySummary {
  const sleep = record.sleepData ?? [];
  const calories = record.calories ?? [];
  const burned = record.burnCaloriesData ?? [];
  const steps = record.steps ?? [];
  const medication = record.medication ?? [];
  const tests = record.tests ?? [];
  const { DietGoalCal, FitnessGoal } = goals;

  const nights = sleepDataGroup(sleep);
  const minutes =
    nights.length === 0 ? 0 : Math.trunc(nights.reduce((sum, night) => sum + night.minutes, 0) / nights.length);
  const eaten = Math.floor(perDay(calories, (entry) => numberIn(entry.calories)) + 0.5);
  const walked = Math.trunc(perDay(steps, (entry) => wholeIn(entry.stepsTaken)));
  const calBurnedActual = Math.trunc(perDay(burned, (entry) => wholeIn(entry.reading)));
  const activityGoal = Math.trunc(stepsToCal(FitnessGoal)) + DietGoalCal;
  const sourceOf = (list: readonly { src?: string }[]) => (list.length === 0 ? '' : getSourceDisplayName(list));

  return {
    AvgHoursSleptinMin: minutes,
    AvgBreathingRate: meanOf(sleep.map(({ averageBreathRate }) => averageBreathRate)),
    AvgHeartRate: meanOf(sleep.map(({ averageHeartRate }) => averageHeartRate)),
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

/** Minutes in words ("7 hours and 05 minutes"), or as a figure such as 7.05 in any other mode than "full". */
export function convertMinutesToHours(minutes: number, mode: string): number | string {
  if (minutes === 0) return 0;
  const hours = Math.floor(minutes / 60);
  const rest = String(minutes % 60).padStart(2, '0');
  if (rest === '00') return `${hours} hours`;
  if (mode !== 'full') return `${hours}.${rest}`;
  return hours === 0 ? `${rest} minutes` : `${hours} hours and ${rest} minutes`;
}
