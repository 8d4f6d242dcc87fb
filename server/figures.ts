import { grouped } from '@/domain/basics/grouped';
import { instantOf, monthNames, type Window } from '@/domain/time/dateWindows';
import { hasWeight } from '@/domain/weight/weighings';
import { isPlannedFor } from '@/domain/day/lifePlanDay';
import type {
  MonthSummary,
  ProgressRecord,
  KpiReadingsReply,
  SelfTestPlanItem,
  YearlyKpiReply,
} from '@/services/records';
import { dishById } from './data/dishes';
import { dateIn, DAY, dayOf, daysLater, INDIA, markedDate, markInstant, nowOf, timeFor, type OfDay } from './days';
import { dosesOn } from './doses';
import type { EatenFood, History, Person } from './people';
import { entriesIn } from './timeline';
import { categorised } from './weighings';

type Instant = string | number | undefined;

export function isWithin(time: Instant, [start, end]: Window) {
  const instant = instantOf(time);
  return instant >= start && instant <= end;
}

export interface Nutrients {
  calories: number;
  carbs: number;
  fat: number;
  protein: number;
}

const plain = (source = '') => source.replaceAll(' ', '').toLowerCase();

const noNutrients: Nutrients = { calories: 0, carbs: 0, fat: 0, protein: 0 };

/** A dish of the library, or one that the person has proposed. */
export const dishFor = ({ proposedDishes }: Person, id: string | null) =>
  dishById(id) ?? proposedDishes.find((dish) => dish.id === id);

/** What some portions hold together, each in the size that was logged. */
export function nutrientsOf(person: Person, foods: readonly EatenFood[]): Nutrients {
  return foods.reduce((total, { dishId, size, quantity }) => {
    const portions = dishFor(person, dishId)?.portions ?? [];
    const portion = portions.find(({ name }) => plain(name) === plain(size)) ?? portions[0] ?? noNutrients;
    return {
      calories: total.calories + portion.calories * quantity,
      carbs: total.carbs + portion.carbs * quantity,
      fat: total.fat + portion.fat * quantity,
      protein: total.protein + portion.protein * quantity,
    };
  }, noNutrients);
}

/** No two zones are further apart. */
const APART = 26 * 60 * 60 * 1000;

/** What may belong to the days of a window, in whatever zone it was entered. */
const around = ([start, end]: Window): Window => [start - APART, end + APART];

/** What was eaten on the days of a window, by the clocks of whoever asks. */
export const eatenIn = ({ food }: Person, window: Window, zone: string) =>
  food
    .filter(({ insertedFor }) => isWithin(insertedFor, around(window)))
    .map(({ zone: own, ...entry }) => ({
      eatenAt: entry.insertedFor,
      ...entry,
      insertedFor: timeFor(zone, { zone: own }, entry.insertedFor),
      dietTime: entry.dietTime && timeFor(zone, { zone: own }, entry.dietTime),
    }))
    .filter(({ insertedFor }) => isWithin(insertedFor, window));

/** What was eaten on each date. */
export function eatenByDate(person: Person, window: Window, zone: string) {
  const foods = eatenIn(person, window, zone);
  return [...grouped(foods, ({ insertedFor }) => dateIn(zone, instantOf(insertedFor))).values()].map((ofDate) => ({
    time: ofDate[0]?.insertedFor ?? '',
    total: nutrientsOf(person, ofDate),
  }));
}

/** Leaves the entries of the source that the person trusts most, on each date anew. */
function mostTrusted<Entry extends { src?: string }>(
  entries: Entry[],
  sources: readonly string[],
  dateOf: (entry: Entry) => string,
): Entry[] {
  // Most people have but one, and there is nothing to choose.
  if (entries.every(({ src }) => src === entries[0]?.src)) return entries;
  const order = sources.map(plain);
  const rank = ({ src }: Entry) => (order.indexOf(plain(src)) + order.length + 1) % (order.length + 1);
  return [...grouped(entries, dateOf).values()].flatMap((ofDate) => {
    const best = Math.min(...ofDate.map(rank));
    return ofDate.filter((entry) => rank(entry) === best);
  });
}

const keyOf = (name: string | undefined, kept: Instant) => `${name} ${instantOf(kept)}`;

/** Where the values of the tests that a plan asks for are kept. */
const readingsOf: Partial<Record<string, 'glucose' | 'pressure' | 'weight'>> = {
  'blood glucose': 'glucose',
  'blood pressure': 'pressure',
  weight: 'weight',
};

/** Whether somebody has measured what a planned test asks for, on a date by the clocks that they had then. */
function hasMeasured({ history, zone }: Person, { testName = '', testType }: SelfTestPlanItem, date: string) {
  const kind = readingsOf[testName];
  const midnight = Date.parse(date);
  const nearby = kind ? entriesIn<Measured & OfDay>(history[kind], around([midnight, midnight + DAY])) : [];
  return nearby.some(
    (entry) =>
      (!testType || plain(entry.testType) === plain(testType)) &&
      (kind !== 'weight' || hasWeight(entry)) &&
      dayOf({ zone, ...entry }, entry.time) === date,
  );
}

/**
 * What was to be taken and tested between two dates, as it would be kept, but without an outcome. What is still
 * ahead counts for nothing yet, today's evening as little as tomorrow, unless it was measured early.
 */
function plannedMarks(person: Person, first: string, last: string) {
  const { medicines, plan, zone = INDIA } = person;
  const begun = dateIn(zone, instantOf(plan.createdAt ?? 0));
  const now = nowOf({ zone });
  const today = now.slice(0, 10);
  const dates: string[] = [];
  for (let date = first > begun ? first : begun; date <= last && date <= today; date = daysLater(date, 1)) {
    dates.push(date);
  }
  return {
    doses: dates.flatMap((date) =>
      dosesOn(medicines, date)
        .filter(({ time = '', passed = [] }) => time.slice(0, 16) <= now && !passed.includes(time.slice(0, 16)))
        .map(({ drugName, time = '' }) => ({ drugName, time: markInstant(time) })),
    ),
    tests: dates.flatMap((date) =>
      (plan.lifePlanRequests?.smregime ?? [])
        .filter((test) => test.time && isPlannedFor(test, new Date(`${date}T00:00`)))
        .filter((test) => `${date}${test.time?.slice(10, 16)}` <= now || hasMeasured(person, test, date))
        .map(({ testName, testType, time }) => ({
          testName,
          testType: testType ?? undefined,
          date: markInstant(`${date}${time?.slice(10)}`),
        })),
    ),
  };
}

/**
 * What the tracker that a person trusts most has counted on each day of a window. A ranking asks this of thousands:
 * fields that are added behind a copied entry would take fifty times as long as the copy.
 */
export const countedIn = <Kind extends 'steps' | 'burned'>(
  { history, sources }: Person,
  kind: Kind,
  window: Window,
  zone: string,
) =>
  mostTrusted(
    entriesIn<History[Kind][number]>(history[kind], around(window))
      .map(({ zone: own, ...entry }) => ({ ...entry, time: timeFor(zone, { zone: own }, entry.time) }))
      .filter(({ time }) => isWithin(time, window)),
    sources.fitness,
    ({ time }) => dateIn(zone, instantOf(time)),
  );

/** The nights that ended on the days of a window, each as long as it was. */
const nightsIn = ({ history, sources }: Person, window: Window, zone: string) =>
  mostTrusted(
    entriesIn(history.sleep, around(window))
      .map(({ zone: own, ...night }) => {
        const wakeupTime = timeFor(zone, { zone: own }, night.wakeupTime);
        const moved = instantOf(wakeupTime) - instantOf(night.wakeupTime);
        const sleepTime = new Date(instantOf(night.sleepTime) + moved).toISOString();
        return { ...night, sleepTime, wakeupTime };
      })
      .filter(({ wakeupTime }) => isWithin(wakeupTime, window)),
    sources.sleep,
    ({ wakeupTime }) => dateIn(zone, instantOf(wakeupTime)),
  );

/** What a participant did in a window; a night belongs to the day of waking up. */
export function progressIn(person: Person, window: Window, zone: string): ProgressRecord {
  const { doses, tests } = person.history;
  const [first, last] = window.map((instant) => dateIn(zone, instant)) as [string, string];
  const isMarkedFor = (kept: Instant) => markedDate(kept) >= first && markedDate(kept) <= last;
  const takenOrNot = doses.filter(({ time }) => isMarkedFor(time)).map(({ toldAt: _, ...dose }) => dose);
  const testedOrNot = tests.filter(({ date }) => isMarkedFor(date));
  const planned = plannedMarks(person, first, last);
  const known = new Set([
    ...takenOrNot.map(({ drugName, time }) => keyOf(drugName, time)),
    ...testedOrNot.map(({ testName, date }) => keyOf(testName, date)),
  ]);
  // Whoever has entered a value needn't say as well that the test is done.
  const untold = planned.tests
    .filter(({ testName, date }) => !known.has(keyOf(testName, date)))
    .map((test) => (hasMeasured(person, test, markedDate(test.date)) ? { ...test, status: true } : test));
  return {
    sleepData: nightsIn(person, window, zone),
    calories: eatenByDate(person, window, zone).map(({ time, total }) => ({
      time,
      calories: Math.round(total.calories),
      src: 'manual',
    })),
    burnCaloriesData: countedIn(person, 'burned', window, zone),
    steps: countedIn(person, 'steps', window, zone),
    medication: [...takenOrNot, ...planned.doses.filter(({ drugName, time }) => !known.has(keyOf(drugName, time)))],
    tests: [...testedOrNot, ...untold],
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
} as const satisfies Partial<Record<keyof KpiReadingsReply, keyof History>>;

const newestFirst = <Entry extends { time?: Instant }>(entries: readonly Entry[]) =>
  [...entries].sort((one, other) => instantOf(other.time) - instantOf(one.time));

/** The readings of a window, the newest first, and whether a glucose sensor's are among them. */
export function vitalsIn(person: Person, window: Window): KpiReadingsReply {
  const { history } = person;
  const lists = Object.entries(vitals).map(([name, kind]) => [
    name,
    newestFirst(entriesIn<{ time?: Instant }>(history[kind], window)),
  ]);
  const found = Object.fromEntries(lists) as KpiReadingsReply;
  const showCGM = found.bloodGlucoseList?.some(({ src }) => src === 'nfc');
  return { ...found, bodyWeightList: found.bodyWeightList?.map((entry) => categorised(person, entry)), showCGM };
}

/** The newest weighings, newest first; a count of 0 asks for all, and for entries that hold a body fat alone. */
export function latestWeights(person: Person, count: number): KpiReadingsReply {
  const entries = newestFirst(person.history.weight.filter((entry) => count === 0 || hasWeight(entry)));
  return { bodyWeightList: entries.slice(0, count || undefined).map((entry) => categorised(person, entry)) };
}

function median(sorted: readonly number[]) {
  const middle = Math.floor(sorted.length / 2);
  const upper = sorted[middle] ?? 0;
  return sorted.length % 2 === 1 ? upper : ((sorted[middle - 1] ?? 0) + upper) / 2;
}

type Measured = { time?: Instant; src?: string; testType?: string };

function byMonth<Entry extends Measured>(
  readings: readonly Entry[],
  valueOf: (entry: Entry) => unknown,
  year: string,
  zone: string,
): MonthSummary[] {
  const ofMonths = grouped(readings, ({ time }) => dateIn(zone, instantOf(time)).slice(0, 7));
  return monthNames.flatMap((month, place) => {
    const ofMonth = ofMonths.get(`${year}-${String(place + 1).padStart(2, '0')}`) ?? [];
    const valued = ofMonth.filter((entry) => Number.isFinite(Number(valueOf(entry) ?? Number.NaN)));
    const values = valued.map((entry) => Number(valueOf(entry))).sort((one, other) => one - other);
    if (values.length === 0) return [];
    const src = [...new Set(valued.map((entry) => entry.src ?? ''))].join();
    return [{ month, min: values[0], median: median(values), max: values.at(-1), src }];
  });
}

export function yearOf(person: Person, year: string, zone: string): YearlyKpiReply {
  const { glucose, pressure, weight, spO2, heartRate, waist } = person.history;
  const ofYear = ({ time }: Measured) => dateIn(zone, instantOf(time)).startsWith(year);
  const reading = (entry: { reading?: unknown }) => entry.reading;
  const glucoseOf = (type: string) =>
    byMonth(
      glucose.filter(({ testType }) => testType?.toLowerCase() === type),
      reading,
      year,
      zone,
    );
  return {
    bodyWeight: byMonth(weight, reading, year, zone),
    bloodPressure: {
      systolic: byMonth(pressure, ({ systolic }) => systolic, year, zone),
      diastolic: byMonth(pressure, ({ diastolic }) => diastolic, year, zone),
    },
    bloodGlucose: {
      fasting: glucoseOf('fasting'),
      preLunch: glucoseOf('pre-lunch'),
      preDinner: glucoseOf('pre-dinner'),
      postPrandial: glucoseOf('post-prandial'),
      random: glucoseOf('random'),
    },
    spO2List: spO2.filter(ofYear),
    heartRateList: heartRate.filter(ofYear),
    waistSizeList: waist.filter(ofYear),
    latestWeight: Number(latestWeights(person, 1).bodyWeightList?.[0]?.reading) || null,
  };
}
