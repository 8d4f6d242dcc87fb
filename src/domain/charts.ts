import { monthNames, weekdayNames } from './dateWindows';
import type { Point } from './vitalSeries';

export { daysInMonth } from './dateWindows';

const dayTicks = [0, 240, 480, 720, 960, 1200, 1439];

const bands = { goalBgDataLower: 70, goalBgDataUpper: 180, goalBpSystolic: 120, goalBpDiastolic: 80 } as const;
const dayBands = {
  spO2GoalDataDailyMin: 95,
  spO2GoalDataDailyMax: 100,
  heartRateGoalDataDailyMin: 60,
  heartRateGoalDataDailyMax: 100,
} as const;
const periods = { Weekly: weekdayNames, Yearly: monthNames, Daily: dayTicks } as const;

type Band = `${keyof typeof bands}${keyof typeof periods}` | keyof typeof dayBands;

const constant = (slots: readonly (string | number)[], y: number): Point[] => slots.map((x) => ({ x, y }));

/** The labels and goal lines that all vital charts share. */
export function pentagongetGraphsData() {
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

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A minute of the day as "07:30AM"; nothing for one before midnight. */
export function minToHrConverterInLabel(minute: number): string {
  if (minute < 0) return '';
  const hours = Math.floor(minute / 60);
  return `${twoDigits(hours % 12 || 12)}:${twoDigits(minute % 60)}${hours < 12 || hours === 24 ? 'AM' : 'PM'}`;
}

/** The same, shorter: "7:30am", "12pm". */
export const minToHrConverter = (minute: number) =>
  minToHrConverterInLabel(minute).replace(/^0/, '').replace(':00', '').toLowerCase();

export function kpiMinuteconvert(minute: number): string {
  const hours = Math.floor(minute / 60);
  return hours === 0 ? '00:00' : `${twoDigits(hours)}.${twoDigits(minute % 60)}`;
}

/** Minutes as hours and minutes with a point between: 432 gives 7.12. */
export function pentagonconvertMinutesToHours(minutes: number): number | string {
  const hours = Math.floor(minutes / 60);
  return minutes % 60 === 0 ? hours : `${hours}.${twoDigits(minutes % 60)}`;
}

interface GlucoseReading {
  time?: string | number;
  reading?: number | string | null;
  [detail: string]: unknown;
}

interface Meal {
  insertedFor?: string;
  [detail: string]: unknown;
}

export interface GlucosePoint extends GlucoseReading {
  x: number;
  y: number;
  foodItems: Meal[];
  typeOfvalue?: 'slopeY' | 'prevY' | 'nextY';
}

const NEAR = 60;

function minuteOf(time: string | number | undefined): number {
  const date = new Date(time ?? '');
  return Number.isNaN(date.getTime()) ? 0 : date.getHours() * 60 + date.getMinutes();
}

const half = (value: number) => Math.floor(value + 0.5);

/** The readings before and after a minute, as far as the nearer one lies within an hour. */
export function getClosestnumber<Reading extends { x: number }>(minute: number, readings: readonly Reading[]) {
  const ordered = [...readings].sort((one, other) => one.x - other.x);
  const nearest = ordered.reduce<Reading | undefined>(
    (best, reading) => (best && Math.abs(best.x - minute) <= Math.abs(reading.x - minute) ? best : reading),
    undefined,
  );
  if (!nearest || Math.abs(nearest.x - minute) > NEAR) return {};
  const place = ordered.findIndex(({ x }) => x === nearest.x);
  if (nearest.x > minute) return { before: ordered[place - 1], after: ordered[place] };
  const after = ordered.find(({ x }) => x > minute);
  return { before: ordered[place], after: after && after.x - minute <= NEAR ? after : undefined };
}

function madePoint(minute: number, readings: readonly GlucosePoint[]): Pick<GlucosePoint, 'y' | 'typeOfvalue'> | undefined {
  const { before, after } = getClosestnumber(minute, readings);
  if (before && after) {
    const slope = (after.y - before.y) / (after.x - before.x);
    return { y: half(before.y + (minute - before.x) * slope), typeOfvalue: 'slopeY' };
  }
  if (before) return { y: before.y, typeOfvalue: 'prevY' };
  return after && { y: half(Number.parseFloat(String(after.reading))), typeOfvalue: 'nextY' };
}

/** A day's glucose readings as points, with the day's meals placed on the line between them. */
export function getFoodGraphArray(reply: { bloodGlucoseList?: GlucoseReading[] | null }, meals: readonly Meal[]): GlucosePoint[] {
  const readings = (reply.bloodGlucoseList ?? []).map(
    (reading): GlucosePoint => ({
      ...reading,
      x: minuteOf(reading.time),
      y: Math.trunc(Number.parseFloat(String(reading.reading))),
      foodItems: [],
      imageUrl: null,
      textEntry: false,
    }),
  );
  const points = [...readings];
  if (readings.length === 0) return points;
  for (const meal of meals) {
    if (!meal.insertedFor) continue;
    const x = minuteOf(meal.insertedFor);
    const there = points.find((point) => point.x === x);
    if (there) {
      there.foodItems.push(meal);
      continue;
    }
    const made = madePoint(x, readings);
    if (made) points.push({ ...made, time: meal.insertedFor, x, reading: made.y, foodItems: [meal] });
  }
  return points;
}

/** Four ticks around the last weight and the goal. */
export function getdynamicWeightYvalues(series: readonly { y: number }[] | null | undefined, goal: number): number[] {
  const last = Math.trunc(series?.at(-1)?.y ?? 0);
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

function ageBand(age: number | null | undefined): number {
  if (age === null || age === undefined || Number.isNaN(age)) return -1;
  if (age <= 39) return 0;
  if (age >= 60) return 2;
  return age >= 40 && age <= 59 ? 1 : -1;
}

const bodyFatStop = (place: 0 | 1 | 2 | 3) => (sex: string | null | undefined, age: number | null | undefined) => {
  const row = bodyFatStops[sex?.toLowerCase() === 'female' ? 'female' : 'male'][ageBand(age)];
  return `${row?.[place] ?? 2.5}%`;
};

export const getBodyFatLowPercentage = bodyFatStop(0);
export const getBodyFaTIdealPercentage = bodyFatStop(1);
export const getBodyFatHighPercentage = bodyFatStop(2);
export const getBodyFatNIApercentage = bodyFatStop(3);
