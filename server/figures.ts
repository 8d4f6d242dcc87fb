import type { MonthFigures, ProgressRecord, VitalsRecord, YearVitalsRecord } from '@/services/records';
import { dishes } from './data/dishes';
import { dateIn } from './days';
import type { EatenFood, History, Person } from './people';

type Instant = string | number | undefined;
export type Window = [start: number, end: number];

const instantOf = (time: Instant) => new Date(time ?? '').getTime();
export const isWithin = (time: Instant, [start, end]: Window) => instantOf(time) >= start && instantOf(time) <= end;

export interface Nutrients {
  calories: number;
  carbs: number;
  fat: number;
  protein: number;
}

function nutrientsOf({ dishId, quantity }: EatenFood): Nutrients {
  const dish = dishes.find(({ id }) => id === dishId);
  const times = (value = 0) => value * quantity;
  return {
    calories: times(dish?.calories),
    carbs: times(dish?.carbs),
    fat: times(dish?.fat),
    protein: times(dish?.protein),
  };
}

/** What was eaten on each date. */
export function eatenByDate(person: Person, window: Window, zone: string) {
  const dates = new Map<string, { time: string; total: Nutrients }>();
  const add = (time: string, eaten: Nutrients) => {
    const date = dateIn(zone, instantOf(time));
    const before = dates.get(date);
    const total = before?.total ?? { calories: 0, carbs: 0, fat: 0, protein: 0 };
    dates.set(date, {
      time: before?.time ?? time,
      total: {
        calories: total.calories + eaten.calories,
        carbs: total.carbs + eaten.carbs,
        fat: total.fat + eaten.fat,
        protein: total.protein + eaten.protein,
      },
    });
  };
  for (const { time, calories } of person.history.eaten) {
    if (!isWithin(time, window)) continue;
    const kcal = Number(calories);
    add(new Date(time ?? '').toISOString(), { calories: kcal, carbs: kcal / 8, fat: kcal / 30, protein: kcal / 20 });
  }
  for (const food of person.food) {
    if (isWithin(food.insertedFor, window)) add(food.insertedFor, nutrientsOf(food));
  }
  return [...dates.values()];
}

/** What a participant did in a window; a night belongs to the day of waking up. */
export function progressIn(person: Person, window: Window, zone: string): ProgressRecord {
  const { sleep, steps, burned, doses, tests } = person.history;
  return {
    sleepData: sleep.filter(({ wakeupTime }) => isWithin(wakeupTime, window)),
    calories: eatenByDate(person, window, zone).map(({ time, total }) => ({
      time,
      calories: Math.round(total.calories),
      src: 'manual',
    })),
    burnCaloriesData: burned.filter(({ time }) => isWithin(time, window)),
    steps: steps.filter(({ time }) => isWithin(time, window)),
    medication: doses.filter(({ time }) => isWithin(time, window)),
    tests: tests.filter(({ date }) => isWithin(date, window)),
  };
}

const vitals = {
  bloodGlucoseList: 'glucose',
  bloodPressureList: 'pressure',
  bodyWeightList: 'weight',
  spO2List: 'spO2',
  heartRateList: 'heartRate',
  waistSizeList: 'waist',
  hbA1cList: 'hbA1c',
  ldlList: 'ldl',
} as const satisfies Partial<Record<keyof VitalsRecord, keyof History>>;

export function vitalsIn({ history }: Person, window: Window): VitalsRecord {
  const lists = Object.entries(vitals).map(([name, kind]) => [
    name,
    (history[kind] as { time?: Instant }[]).filter(({ time }) => isWithin(time, window)),
  ]);
  return { ...(Object.fromEntries(lists) as VitalsRecord), showCGM: false };
}

const listsByKind: Record<string, keyof typeof vitals> = {
  BODY_WEIGHT: 'bodyWeightList',
  BLOOD_GLUCOSE: 'bloodGlucoseList',
  BLOOD_PRESSURE: 'bloodPressureList',
};

/** The newest readings of a kind, newest first. */
export function latestVitals({ history }: Person, count: number, kind: string): VitalsRecord {
  const name = listsByKind[kind] ?? 'bodyWeightList';
  const list = [...(history[vitals[name]] as { time?: Instant }[])];
  list.sort((one, other) => instantOf(other.time) - instantOf(one.time));
  return { [name]: list.slice(0, count) };
}

const months = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

function median(sorted: readonly number[]) {
  const middle = Math.floor(sorted.length / 2);
  const upper = sorted[middle] ?? 0;
  return sorted.length % 2 === 1 ? upper : ((sorted[middle - 1] ?? 0) + upper) / 2;
}

function byMonth(readings: readonly { time?: Instant; value: unknown; src?: string }[], year: string, zone: string): MonthFigures[] {
  return months.flatMap((month, place) => {
    const prefix = `${year}-${String(place + 1).padStart(2, '0')}`;
    const ofMonth = readings.filter(({ time }) => dateIn(zone, instantOf(time)).startsWith(prefix));
    const values = ofMonth.map(({ value }) => Number(value)).filter(Number.isFinite).sort((one, other) => one - other);
    if (values.length === 0) return [];
    return [{ month, min: values[0], median: median(values), max: values.at(-1), src: ofMonth[0]?.src }];
  });
}

export function yearOf({ history }: Person, year: string, zone: string): YearVitalsRecord {
  const ofYear = (time: Instant) => dateIn(zone, instantOf(time)).startsWith(year);
  const glucose = (type: string) =>
    byMonth(
      history.glucose.filter(({ testType }) => testType === type).map((one) => ({ ...one, value: one.reading })),
      year,
      zone,
    );
  const pressure = (side: 'systolic' | 'diastolic') =>
    byMonth(history.pressure.map((one) => ({ ...one, value: one[side] })), year, zone);
  return {
    bodyWeight: byMonth(history.weight.map((one) => ({ ...one, value: one.reading })), year, zone),
    bloodPressure: { systolic: pressure('systolic'), diastolic: pressure('diastolic') },
    bloodGlucose: {
      fasting: glucose('Fasting'),
      preLunch: glucose('Pre-Lunch'),
      preDinner: glucose('Pre-Dinner'),
      postPrandial: glucose('Post-Prandial'),
      random: glucose('Random'),
    },
    spO2List: history.spO2.filter(({ time }) => ofYear(time)),
    heartRateList: history.heartRate.filter(({ time }) => ofYear(time)),
    waistSizeList: history.waist.filter(({ time }) => ofYear(time)),
    latestWeight: Number(latest(history.weight)?.reading) || null,
  };
}

const latest = <Entry extends { time?: Instant }>(list: readonly Entry[]) =>
  list.reduce<Entry | undefined>((newest, one) => (newest && instantOf(newest.time) >= instantOf(one.time) ? newest : one), undefined);
