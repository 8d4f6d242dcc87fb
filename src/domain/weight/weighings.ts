import { grouped } from '../basics/grouped';
import { twoDigits } from '../time/minutes';
import { numberIn } from '../basics/numbers';
import { instantOf } from '../time/dateWindows';
import type { Weighing } from '../records/progress';

type Weight = number | string;

/** One weighing beside the one before, as the page with its details takes it. */
export interface WeightData {
  /** "-" when there is none, as its time. */
  preivousWeightValue: Weight;
  preivousWeightValueTime: Weight;
  /** Kilograms, like the one before. */
  currentWeightValue: Weight;
  time?: Weight;
  BMI: number;
  bodyFat: Weighing['bodyFatPercentage'];
  /** In the person's own unit. */
  targetWeight: number;
  latestBodyMetricsObj: Weighing;
}

/** Some entries hold nothing but a body fat. */
export const hasWeight = ({ reading }: Weighing) => numberIn(reading) > 0;

export function weightData(weighing: Weighing, before: Weighing | undefined, targetWeight: number): WeightData {
  return {
    preivousWeightValue: before?.reading ?? '-',
    preivousWeightValueTime: before?.time ?? '-',
    currentWeightValue: weighing.reading ?? '',
    time: weighing.time,
    BMI: numberIn(weighing.bmi),
    bodyFat: weighing.bodyFatPercentage,
    targetWeight,
    latestBodyMetricsObj: weighing,
  };
}

/**
 * The same for the first of some weighings, newest first; nothing when none of them holds a weight. One that
 * was just saved counts as the first: a phone whose clock was wrong may have left others in the future.
 */
export function latestWeightData(
  newestFirst: readonly Weighing[] | null | undefined,
  targetWeight: number,
  saved?: Weight,
) {
  const weighings = (newestFirst ?? []).filter(hasWeight);
  const place = weighings.findIndex(({ reading }) => numberIn(reading) === numberIn(saved));
  const [latest, before] = weighings.slice(Math.max(place, 0));
  return latest && weightData(latest, before, targetWeight);
}

const TOWARDS_GOAL = '#31B970';

/** How much a weight has changed, in green towards the goal and in red away from it. */
export function findWeightDifference(weights: {
  preivousWeightValue: Weight;
  currentWeightValue: Weight;
  targetWeight?: Weight;
}): { diff: string; color: string } {
  const { preivousWeightValue: previous, currentWeightValue, targetWeight } = weights;
  if (previous === '-') return { diff: '-', color: 'black' };
  const current = Number(currentWeightValue);
  const target = Number(targetWeight);
  const difference = current - Number(previous);
  if (!(target > current || target < current)) return { diff: String(difference), color: TOWARDS_GOAL };
  const rounded = Math.round((difference + Number.EPSILON) * 100) / 100;
  const gains = rounded >= 0;
  return { diff: gains ? `+${rounded}` : String(rounded), color: gains === target > current ? TOWARDS_GOAL : 'red' };
}

interface WeightCategory {
  category: string;
  colorOfCategory: string;
  /** Where the marker stands on a bar of four equal parts. */
  sliderPosition: number;
}

const bands = [
  { category: 'Low', colorOfCategory: '#FFC700', sliderPosition: 0.4 },
  { category: 'Ideal', colorOfCategory: '#008000', sliderPosition: 1.4 },
  { category: 'High', colorOfCategory: '#FF9900', sliderPosition: 2.4 },
] as const;
const attention = { category: 'NIA', colorOfCategory: '#FF0000', sliderPosition: 3.4 };

const bandOf = (value: number, ends: readonly number[]): WeightCategory =>
  bands.find((_, place) => value <= (ends[place] ?? NaN)) ?? attention;

const bodyMassEnds = [18.5, 22.9, 24.9] as const;

/** Judges a weight in kilograms by the height in metres. */
export const findWeightCategory = ({
  height,
  currentWeightValue,
}: {
  height: number;
  currentWeightValue: number;
}): WeightCategory =>
  bandOf(
    currentWeightValue,
    bodyMassEnds.map((end) => end * height ** 2),
  );

interface NamedValue {
  name?: string;
  value: Weight;
}

export function findBMICategory({ value }: NamedValue): WeightCategory {
  const found = bandOf(Number(value), bodyMassEnds);
  return found === attention ? { ...found, category: 'Needs Immediate Attention' } : found;
}

/** Where the first three bands of body fat end, up to which age. */
const fatEnds: Record<'male' | 'other', readonly [upTo: number, ends: readonly number[]][]> = {
  male: [
    [39, [8, 19, 25]],
    [59, [11, 22, 28]],
    [Infinity, [13, 25, 30]],
  ],
  other: [
    [39, [21, 33, 39]],
    [59, [23, 35, 40]],
    [Infinity, [24, 36, 42]],
  ],
};

export function findBodyFatCategory({ value }: NamedValue, { age, gender }: { age: number; gender: string }) {
  const rows = fatEnds[gender === 'male' ? 'male' : 'other'];
  return bandOf(Number(value), rows.find(([upTo]) => age <= upTo)?.[1] ?? []);
}

interface Timed {
  time?: Weight;
}

/** Sorts a list in place, newest first; what has no readable time comes last. */
export function sortByDate<Entry extends Timed>(list: Entry[]): Entry[] {
  const instants = new Map(list.map((entry) => [entry, instantOf(entry.time) || -Infinity]));
  const of = (entry: Entry) => instants.get(entry) ?? 0;
  return list.sort((one, other) => (of(one) === of(other) ? 0 : of(other) - of(one)));
}

/** The entries of each day here, as "2023-01-02", in the order in which the days first come. */
export const groupByDate = <Entry extends Timed>(list: readonly Entry[]): Map<string, Entry[]> =>
  grouped(list, ({ time }) => {
    const date = new Date(time ?? NaN);
    return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
  });

/** Day and month, such as "2/1". */
export function getDateFormat(time: Weight | Date): string {
  const date = new Date(time);
  return `${date.getDate()}/${date.getMonth() + 1}`;
}

export const hasZeroValues = (record: object) => Object.values(record).includes('0.00');
