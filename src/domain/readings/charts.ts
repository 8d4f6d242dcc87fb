/*
 * Prepares the numbers that the vital charts draw: constant goal lines, glucose points with meals
 * among them, weight ticks and the colour stops for body fat. For a day's glucose, readings become
 * points first; each meal then joins a point of the same minute or gets one of its own, with a
 * value worked out from the readings nearby. The goal lines and colour stops come from fixed
 * tables and depend on no readings.
 */
import { calendarDay, instantOf, minuteOfDay, monthNames, weekdayNames } from '../time/dateWindows';
import { decimalIn, wholeIn } from '../basics/numbers';
import type { EnteredFoodItem } from '../records/food';
import type { Reading } from '../records/progress';
import { orderedInMinutes } from './vitalSeries';
import type { Point } from './vitalSeries';

/**
 * Minutes since midnight, four hours apart; the last is 23:59, as 1440 would already be the next
 * day.
 */
const dayTicks = [0, 240, 480, 720, 960, 1200, 1439];

/** Where healthy values lie. */
export const healthyValues = {
  glucose: [70, 180],
  systolic: 120,
  diastolic: 80,
  spO2: [95, 100],
  heartRate: [60, 100],
} as const;

/**
 * The keys are the first half of the names that pentagongetGraphsData returns, so renaming one
 * renames three of its series.
 */
const bands = {
  goalBgDataLower: healthyValues.glucose[0],
  goalBgDataUpper: healthyValues.glucose[1],
  goalBpSystolic: healthyValues.systolic,
  goalBpDiastolic: healthyValues.diastolic,
} as const;
/**
 * These lines exist for the day alone, and their keys are already the full names.
 */
const dayBands = {
  spO2GoalDataDailyMin: healthyValues.spO2[0],
  spO2GoalDataDailyMax: healthyValues.spO2[1],
  heartRateGoalDataDailyMin: healthyValues.heartRate[0],
  heartRateGoalDataDailyMax: healthyValues.heartRate[1],
} as const;
const periods = { Weekly: weekdayNames, Yearly: monthNames, Daily: dayTicks } as const;

/**
 * Object.fromEntries loses the exact keys, so this type restores them for callers. It must follow
 * the way the names are joined below.
 */
type Band = `${keyof typeof bands}${keyof typeof periods}` | keyof typeof dayBands;

const constant = (slots: readonly (string | number)[], y: number): Point[] => slots.map((x) => ({ x, y }));

/** The labels and goal lines that all vital charts share. */
export function pentagongetGraphsData() {
  // For example, goalBgDataLower and Weekly give goalBgDataLowerWeekly: one point for each
  // weekday, all at y 70.
  const goalLines = Object.entries(bands).flatMap(([name, y]) =>
    Object.entries(periods).map(([period, slots]) => [`${name}${period}`, constant(slots, y)]),
  );
  const dayLines = Object.entries(dayBands).map(([name, y]) => [name, constant(dayTicks, y)]);
  return {
    categoriesWeekly: [...weekdayNames],
    categoriesYearly: [...monthNames],
    ...(Object.fromEntries([...goalLines, ...dayLines]) as Record<Band, Point[]>),
  };
}

export interface GlucoseChartPoint extends Reading {
  /**
   * Minutes since midnight.
   */
  x: number;
  y: number;
  /**
   * Each point owns its list, since meals of the same minute are pushed into it later.
   */
  foodItems: EnteredFoodItem[];
  /** Readings alone have these two, always the same. */
  imageUrl?: null;
  textEntry?: false;
  /**
   * Set on points made for a meal alone: on the line between two readings, level with the one
   * before, or level with the one after.
   */
  typeOfvalue?: 'slopeY' | 'prevY' | 'nextY';
}

/**
 * In minutes.
 */
const NEAR = 60;

/** The readings before and after a minute, as far as the nearer one lies within an hour. */
export function getClosestnumber<Reading extends { x: number }>(minute: number, readings: readonly Reading[]) {
  const ordered = [...readings].sort((one, other) => one.x - other.x);
  // On a tie the earlier reading stays the nearest, because of the <=.
  const nearest = ordered.reduce<Reading | undefined>(
    (best, reading) => (best && Math.abs(best.x - minute) <= Math.abs(reading.x - minute) ? best : reading),
    undefined,
  );
  // Both sides stay empty then, which leaves the meal without a point.
  if (!nearest || Math.abs(nearest.x - minute) > NEAR) return {};
  const place = ordered.findIndex(({ x }) => x === nearest.x);
  // Here the reading before may lie further off than an hour: for 09:20, with readings at 08:00
  // and 10:00, both are returned. It is undefined when the nearest reading is the first.
  if (nearest.x > minute) return { before: ordered[place - 1], after: ordered[place] };
  // When the nearest reading is not later than the minute, the following one counts only if it is
  // within the hour as well.
  const after = ordered.find(({ x }) => x > minute);
  return { before: ordered[place], after: after && after.x - minute <= NEAR ? after : undefined };
}

function madePoint(
  minute: number,
  readings: readonly GlucoseChartPoint[],
): Pick<GlucoseChartPoint, 'y' | 'typeOfvalue'> | undefined {
  const { before, after } = getClosestnumber(minute, readings);
  if (before && after) {
    // The divisor can't be 0: the reading before stands at the minute or earlier, the one after
    // strictly later.
    const slope = (after.y - before.y) / (after.x - before.x);
    return { y: Math.round(before.y + (minute - before.x) * slope), typeOfvalue: 'slopeY' };
  }
  if (before) return { y: before.y, typeOfvalue: 'prevY' };
  return after && { y: Math.round(decimalIn(after.reading)), typeOfvalue: 'nextY' };
}

/** A day's glucose readings as points, with the day's meals placed on the line between them. Unreadable ones are left out. */
export function getFoodGraphArray(
  reply: { bloodGlucoseList?: Reading[] | null },
  meals: readonly EnteredFoodItem[],
): GlucoseChartPoint[] {
  // A time without a minute puts its reading at 0. The filter drops negative values and also NaN,
  // for which y >= 0 is false.
  const readings = orderedInMinutes(reply.bloodGlucoseList)
    .map((reading): GlucoseChartPoint => ({
      ...reading,
      x: minuteOfDay(reading.time) || 0,
      y: wholeIn(reading.reading),
      foodItems: [],
      imageUrl: null,
      textEntry: false,
    }))
    .filter(({ y }) => y >= 0);
  // A new list of the same point objects: meals pushed into a point are seen in both, but points
  // made for meals are added here alone, so later meals are still measured against real readings.
  const points = [...readings];
  const [first] = readings;
  // Without a reading there is neither a day to compare with nor a value to place a meal at.
  if (!first) return points;
  const day = calendarDay(instantOf(first.time));
  for (const meal of meals) {
    // Readings stand at their instant. A meal in another zone belongs beside those that followed it.
    const time = meal.eatenAt ?? meal.insertedFor;
    // Only a meal with eatenAt is checked against the day of the first reading; insertedFor is
    // taken to belong to it.
    const x = minuteOfDay(time);
    if (Number.isNaN(x) || (meal.eatenAt && calendarDay(instantOf(time)) !== day)) continue;
    // This search includes points made for earlier meals, so two meals of one minute never make
    // two points.
    const there = points.find((point) => point.x === x);
    if (there) {
      there.foodItems.push(meal);
      continue;
    }
    const made = madePoint(x, readings);
    if (made) points.push({ ...made, time, x, reading: made.y, foodItems: [meal] });
  }
  // Meal points follow the readings in the order of the meals, not of their x.
  return points;
}

/** Four ticks around the last weight and the goal. */
export function getdynamicWeightYvalues(series: readonly { y: number }[] | null | undefined, goal: number): number[] {
  const last = Math.trunc(series?.at(-1)?.y ?? 0);
  // At least 30 below the smaller of the two, but never under 30. With 82 and a goal of 70 the
  // ticks run from 40 to 112, 24 apart.
  const lower = Math.max(Math.min(last, goal) - 30, 30);
  const upper = Math.max(Math.max(last, goal) + 30, 110);
  const step = Math.trunc(upper - lower) / 3;
  return [lower, lower + step, lower + 2 * step, upper].map(Math.trunc);
}

export const bodyFatYAxisvalues = () => [0, 5, 10, 15, 20, 25, 30, 35, 40];

/** Where the colours of the body-fat chart change, from the foot up: low, ideal, high, last. */
const bodyFatStops = {
  male: [
    [20, 47.5, 62.5, 65],
    [27.5, 55, 70, 72.5],
    [32.5, 62.5, 75, 77.5],
  ],
  female: [
    [52.5, 82.5, 97.5, 100],
    [57.5, 87.5, 100, 102.5],
    [60, 90, 105, 107.5],
  ],
} as const;

/**
 * The row of the tables above; -1 matches no row.
 */
function ageBand(age: number | null | undefined): number {
  if (age === null || age === undefined || Number.isNaN(age)) return -1;
  if (age <= 39) return 0;
  if (age >= 60) return 2;
  return age >= 40 && age <= 59 ? 1 : -1;
}

/**
 * Fixes the column first and returns the lookup by sex and age. Any sex but 'female', in whatever
 * case, uses the male table.
 */
const bodyFatStop = (place: 0 | 1 | 2 | 3) => (sex: string | null | undefined, age: number | null | undefined) => {
  const row = bodyFatStops[sex?.toLowerCase() === 'female' ? 'female' : 'male'][ageBand(age)];
  // An age without a row gives 2.5%.
  return `${row?.[place] ?? 2.5}%`;
};

export const getBodyFatLowPercentage = bodyFatStop(0);
export const getBodyFaTIdealPercentage = bodyFatStop(1);
export const getBodyFatHighPercentage = bodyFatStop(2);
export const getBodyFatNIApercentage = bodyFatStop(3);
