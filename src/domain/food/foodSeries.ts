/*
 * Turns a server reply about eaten food into chart points for a week, a month or a year, with flat
 * goal lines beside them. The three graph functions differ in their labels and in how a time
 * becomes a slot, an index into those labels; one shared builder does the rest. The other helpers
 * set the height, ticks and labels of the axes, group records and multiply servings.
 */
import { daysUpTo, instantOf, monthDays, monthNames, monthSlot, weekdayNames, weekdaySlot } from '../time/dateWindows';
import type { AnyDate } from '../time/dateWindows';
import { grouped } from '../basics/grouped';
import { twoDigits } from '../time/minutes';
import { numberIn, toTenth } from '../basics/numbers';
import type { FoodGraphTotal, FoodGraphRecord, Nutrient } from '../records/food';
import type { Point } from '../readings/vitalSeries';

/**
 * A missing or unreadable figure gives NaN, which the fallback turns into 0, so sums and maxima
 * stay numeric.
 */
const amountOf = (entry: FoodGraphTotal, nutrient: Nutrient) => Math.round(numberIn(entry[nutrient]?.value)) || 0;

/** Half of the calories as carbohydrates, 30 % as fat and 20 % as protein, in grams of 4, 9 and 4 kilocalories. */
export const findGoals = (calories: number) => ({
  carbsGoal: Math.round(calories / 8),
  fatGoal: Math.round(calories / 30),
  proteinGoal: Math.round(calories / 20),
});

type Period = 'Weekly' | 'Monthly' | 'Yearly';
/**
 * The period ends each series name, as in "calorieDataWeekly"; the four units have the same names
 * in all periods.
 */
type SeriesNames<Name extends Period> = Record<
  `${'calorieData' | 'carbsData' | 'fatData' | 'proteinData' | 'goalcalorieData' | 'goalCarbsData' | 'goalFatData' | 'goalProteinData'}${Name}`,
  Point[]
> &
  Record<'CalUnits' | 'carbsUnits' | 'fatUnits' | 'proteinUnits', string>;

/**
 * Files each entry under its slot, then walks the labels in order, so points come out in chart
 * order however the reply is sorted.
 */
function nutritionSeries<Name extends Period>(
  period: Name,
  slots: readonly (string | number)[],
  slotOf: (time: string | number | undefined) => number | undefined,
  reply: FoodGraphRecord,
  calorieGoal: number,
): SeriesNames<Name> {
  const entries = reply.totalData ?? [];
  const eaten = new Map<number, FoodGraphTotal>();
  for (const entry of entries) {
    const slot = slotOf(entry.time);
    // The "in" test checks the index: with seven labels, 0 to 6 pass. A later entry for the same
    // slot replaces the earlier one; they aren't added up.
    if (slot !== undefined && slot in slots) eaten.set(slot, entry);
  }
  const data = (nutrient: Nutrient) =>
    slots.flatMap((x, slot) => {
      const entry = eaten.get(slot);
      const y = entry ? amountOf(entry, nutrient) : 0;
      // An amount of 0 is treated like a slot without an entry and makes no point, while the goal
      // lines have one for each label.
      return y === 0 ? [] : [{ x, y }];
    });
  const goal = (y: number) => slots.map((x) => ({ x, y }));
  // The unit comes from the last entry of the reply, even if its time fits no slot.
  const unit = (nutrient: Nutrient, usual: string) => entries.at(-1)?.[nutrient]?.unit ?? usual;
  const { carbsGoal, fatGoal, proteinGoal } = findGoals(calorieGoal);
  // Computed keys widen to plain strings, so the cast restores the exact names; they must be kept
  // in step with SeriesNames by hand.
  return {
    [`calorieData${period}`]: data('calories'),
    [`carbsData${period}`]: data('carbs'),
    [`fatData${period}`]: data('fat'),
    [`proteinData${period}`]: data('protein'),
    [`goalcalorieData${period}`]: goal(Math.round(calorieGoal)),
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
 * Adapts a function of dates to raw times. An unreadable time gives undefined, which the builder
 * skips.
 */
const dated = (slotOf: (date: Date) => number) => (time: string | number | undefined) => {
  const instant = instantOf(time);
  return Number.isNaN(instant) ? undefined : slotOf(new Date(instant));
};

export const calculateWeeklyGraph = (reply: FoodGraphRecord, calorieGoal: number) =>
  nutritionSeries('Weekly', weekdayNames, dated(weekdaySlot), reply, calorieGoal);

/** The third argument lies in the month's last day. */
export function calculateMonthlyGraph(reply: FoodGraphRecord, calorieGoal: number, monthEnd: AnyDate) {
  // The day of the month serves as the number of labels: 29 February gives 29, and an earlier day
  // would cut the month short.
  const days = daysUpTo(new Date(instantOf(monthEnd)).getDate());
  // Just the day of the month picks the slot, so the reply must cover a single month.
  return nutritionSeries(
    'Monthly',
    days,
    dated((date) => date.getDate() - 1),
    reply,
    calorieGoal,
  );
}

/**
 * The slot function gets the raw time without the date adapter, so text such as "march 2024" can
 * be placed too.
 */
export const calculateYearlyGraph = (reply: FoodGraphRecord, calorieGoal: number) =>
  nutritionSeries('Yearly', monthNames, monthSlot, reply, calorieGoal);

/**
 * Looked up by exact spelling. A kind that isn't listed, such as "cal", follows the rules for
 * calories.
 */
const kinds: Record<string, { nutrient: Nutrient; empty: (goal: number) => number }> = {
  Fat: { nutrient: 'fat', empty: () => 150 },
  Protein: { nutrient: 'protein', empty: () => 150 },
  Carbs: { nutrient: 'carbs', empty: (goal) => goal },
};

/** How high a nutrient's chart reaches. */
export function getMaxDomain(
  goal: number,
  entries: readonly FoodGraphTotal[] | null | undefined,
  kind: string,
): [number, number] {
  const known = kinds[kind];
  const list = entries ?? [];
  if (list.length === 0) return [0, known ? known.empty(goal) : goal + 400];
  const most = Math.max(...list.map((entry) => amountOf(entry, known?.nutrient ?? 'calories')));
  // Below the goal, the goal itself sets the height: 45 g against 60 gives 80 for a nutrient,
  // while calories end exactly at their goal.
  if (most < goal) return [0, known ? goal + 20 : goal];
  return [0, most + (known ? 50 : 400)];
}

/**
 * Six rounded steps come close to the top and the seventh goes beyond it: 2200 gives steps of 367,
 * up to 2569.
 */
export function getTickValues([, top]: readonly [number, number]): number[] {
  const step = Math.round(top / 6);
  return [1, 2, 3, 4, 5, 6, 7].map((tick) => tick * step);
}

/**
 * The labels follow the slot order of the graphs. Days are formatted as text here, whereas the
 * monthly points carry plain numbers.
 */
export function DietGraphcategories(_weekStart: AnyDate, monthStart: AnyDate, _year?: AnyDate) {
  const days = monthDays(monthStart);
  return {
    categoriesWeekly: [...weekdayNames],
    categoriesMonthly: days.map(twoDigits),
    categoriesYearly: [...monthNames],
    DaysArray: days.length,
  };
}

/** Records by the value of one of their fields, in the order in which the values first occur. */
export const groupByKey = <Item extends Record<string, unknown>>(
  list: readonly Item[],
  key: keyof Item,
): Record<string, Item[]> => Object.fromEntries(grouped(list, (item) => String(item[key])));

type Figure = number | string | null | undefined;

/** A nutrient of several servings, to one decimal; "NA" when either figure is missing. */
export function multiplyValues(one: Figure, other: Figure): string {
  // NaN from either figure carries through the product, so one check covers both.
  const product = numberIn(one) * numberIn(other);
  return Number.isNaN(product) ? 'NA' : toTenth(product);
}
