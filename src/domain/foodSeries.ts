/*
 * Turns the entries of a food record into chart series for a week, a month or a year, and works
 * out goals, axis heights and ticks for them. The three calculate functions differ in their slots
 * and in how a time finds its slot; nutritionSeries does the rest for all of them. Slots are
 * places counted from 0, and their names become the x values. The remaining helpers group records
 * and multiply the figures of a serving.
 */
import { daysInMonth, monthNames, monthSlot, weekdayNames, weekdaySlot } from './dateWindows';
import type { AnyDate } from './dateWindows';
import type { Point } from './vitalSeries';

interface Amount {
  value?: number;
  unit?: string;
}

const nutrients = ['calories', 'carbs', 'fat', 'protein'] as const;
type Nutrient = (typeof nutrients)[number];

/** What was eaten in one slot of a period. */
export type EatenEntry = { time?: string | number } & Partial<Record<Nutrient, Amount | null>>;

export interface FoodGraphReply {
  totalData?: EatenEntry[] | null;
}

/**
 * Halves go up, so 2.5 gives 3.
 */
const half = (value: number) => Math.floor(value + 0.5);
/**
 * The closing zero also catches a value that isn't a number, which would otherwise spoil the
 * maximum in getMaxDomain.
 */
const amountOf = (entry: EatenEntry, nutrient: Nutrient) => half(entry[nutrient]?.value ?? 0) || 0;

/** The daily grams of carbohydrates, fat and protein that a calorie goal splits into. */
export const findGoals = (calories: number) => ({
  carbsGoal: half((0.5 * calories) / 4),
  fatGoal: half((0.3 * calories) / 9),
  proteinGoal: half((0.2 * calories) / 4),
});

type Period = 'Weekly' | 'Monthly' | 'Yearly';
type SeriesNames<Name extends Period> = Record<
  `${'calorieData' | 'carbsData' | 'fatData' | 'proteinData' | 'goalcalorieData' | 'goalCarbsData' | 'goalFatData' | 'goalProteinData'}${Name}`,
  Point[]
> &
  Record<'CalUnits' | 'carbsUnits' | 'fatUnits' | 'proteinUnits', string>;

/**
 * Places each entry in its slot, then reads every nutrient from the same map. The result's keys
 * end in the period's name, as in calorieDataWeekly.
 */
function nutritionSeries<Name extends Period>(
  period: Name,
  slots: readonly (string | number)[],
  slotOf: (time: string | number | undefined) => number | undefined,
  reply: FoodGraphReply,
  calorieGoal: number,
): SeriesNames<Name> {
  const entries = reply.totalData ?? [];
  const eaten = new Map<number, EatenEntry>();
  for (const entry of entries) {
    const slot = slotOf(entry.time);
    // A slot beyond the period is ignored, such as place 30 in a month of 30 days. When two
    // entries share a slot the later one replaces the earlier; they aren't added up.
    if (slot !== undefined && slot in slots) eaten.set(slot, entry);
  }
  const data = (nutrient: Nutrient) =>
    slots.flatMap((x, slot) => {
      const entry = eaten.get(slot);
      const y = entry ? amountOf(entry, nutrient) : 0;
      // Slots without food, or whose amount rounds to 0, are left out, so a point's place in the
      // list doesn't tell its day. The goal lines below have a point for every slot.
      return y === 0 ? [] : [{ x, y }];
    });
  const goal = (y: number) => slots.map((x) => ({ x, y }));
  // The last entry decides the unit, even if its time found no slot.
  const unit = (nutrient: Nutrient, usual: string) => entries.at(-1)?.[nutrient]?.unit ?? usual;
  const { carbsGoal, fatGoal, proteinGoal } = findGoals(calorieGoal);
  return {
    [`calorieData${period}`]: data('calories'),
    [`carbsData${period}`]: data('carbs'),
    [`fatData${period}`]: data('fat'),
    [`proteinData${period}`]: data('protein'),
    [`goalcalorieData${period}`]: goal(half(calorieGoal)),
    [`goalCarbsData${period}`]: goal(carbsGoal),
    [`goalFatData${period}`]: goal(fatGoal),
    [`goalProteinData${period}`]: goal(proteinGoal),
    CalUnits: unit('calories', 'kcal'),
    carbsUnits: unit('carbs', 'gms'),
    fatUnits: unit('fat', 'gms'),
    proteinUnits: unit('protein', 'gms'),
  } as SeriesNames<Name>;
}

/**
 * Keeps invalid dates away from the slot functions; a missing time becomes an empty text, which is
 * no valid date either.
 */
const dated = (slotOf: (date: Date) => number) => (time: string | number | undefined) => {
  const date = new Date(time ?? '');
  return Number.isNaN(date.getTime()) ? undefined : slotOf(date);
};

const daysTo = (count: number) => Array.from({ length: count }, (_, place) => place + 1);

export const calculateWeeklyGraph = (reply: FoodGraphReply, calorieGoal: number) =>
  nutritionSeries('Weekly', weekdayNames, dated(weekdaySlot), reply, calorieGoal);

/** The third argument lies in the month's last day. */
export const calculateMonthlyGraph = (reply: FoodGraphReply, calorieGoal: number, monthEnd: AnyDate) =>
  nutritionSeries('Monthly', daysTo(new Date(monthEnd).getDate()), dated((date) => date.getDate() - 1), reply, calorieGoal);

/**
 * The slot function gets the entry's raw time here, without the check that dated makes for the
 * other two.
 */
export const calculateYearlyGraph = (reply: FoodGraphReply, calorieGoal: number) =>
  nutritionSeries('Yearly', monthNames, monthSlot, reply, calorieGoal);

/**
 * Any kind that isn't listed counts as calories in getMaxDomain. The function gives the height of
 * a chart without entries.
 */
const kinds: Record<string, { nutrient: Nutrient; empty: (goal: number) => number }> = {
  Fat: { nutrient: 'fat', empty: () => 150 },
  Protein: { nutrient: 'protein', empty: () => 150 },
  Carbs: { nutrient: 'carbs', empty: (goal) => goal },
};

/** How high a nutrient's chart reaches. */
export function getMaxDomain(goal: number, entries: readonly EatenEntry[] | null | undefined, kind: string): [number, number] {
  const known = kinds[kind];
  const list = entries ?? [];
  if (list.length === 0) return [0, known ? known.empty(goal) : goal + 400];
  const most = Math.max(...list.map((entry) => amountOf(entry, known?.nutrient ?? 'calories')));
  // For a calorie goal of 1600, a highest entry of 1200 leaves the top at 1600, and one of 1700
  // lifts it to 2100. With 200 g of carbs as the goal, 120 gives 220 and 250 gives 300. Reaching
  // the goal exactly counts as passing it.
  if (most < goal) return [0, known ? goal + 20 : goal];
  return [0, most + (known ? 50 : 400)];
}

export function getTickValues([, top]: readonly [number, number]): number[] {
  // A top of 2100 gives steps of 350, so the seven ticks run from 350 to 2450, one step past the
  // top. Below 3 the step rounds to 0 and all ticks are 0.
  const step = half(top / 6);
  return daysTo(7).map((tick) => tick * step);
}

export function DietGraphcategories(_weekStart: AnyDate, monthStart: AnyDate, _year?: AnyDate) {
  const month = new Date(monthStart);
  // JavaScript counts months from 0, so 1 is added for daysInMonth.
  const DaysArray = daysInMonth(month.getMonth() + 1, month.getFullYear());
  return {
    categoriesWeekly: [...weekdayNames],
    categoriesMonthly: daysTo(DaysArray).map((day) => String(day).padStart(2, '0')),
    categoriesYearly: [...monthNames],
    DaysArray,
  };
}

/** Records by the value of one of their fields, in the order in which the values first occur. */
export function groupByKey<Item extends Record<string, unknown>>(list: readonly Item[], key: keyof Item): Record<string, Item[]> {
  const groups: Record<string, Item[]> = {};
  // Values are compared as text, so 1 and "1" share a group, and records without the field gather
  // under "undefined".
  for (const item of list) (groups[String(item[key])] ??= []).push(item);
  return groups;
}

type Figure = number | string | null | undefined;

/** A nutrient of several servings, to one decimal; "NA" when either figure is missing. */
export function multiplyValues(one: Figure, other: Figure): string {
  // Blank figures are caught first because Number turns an empty text and null into 0, which would
  // show "0.0" instead of "NA".
  const figures = [one, other].map((value) => (value === null || value === undefined || String(value).trim() === '' ? NaN : Number(value)));
  const product = (figures[0] ?? NaN) * (figures[1] ?? NaN);
  // Rounds at the tenth: 1.5 times 2.25 is 3.375, which becomes 33.75, then 34, and shows as
  // "3.4". Whole results keep their decimal, as in "91.0".
  return Number.isNaN(product) ? 'NA' : (half(product * 10) / 10).toFixed(1);
}
