import { grouped } from '../basics/grouped';
import type { MealPlanItem } from '../records/lifePlan';

/** One meal of a meal plan, with up to five sets of dishes to choose from. */
export interface MealPlanMeal {
  category: string;
  setA: MealPlanItem[];
  setB: MealPlanItem[];
  setC: MealPlanItem[];
  setD: MealPlanItem[];
  setE: MealPlanItem[];
  /** When the phone's clock shows the written time, as UTC text to the second. */
  time: string;
  notes: string;
}

const sets = { op1: 'setA', op2: 'setB', op3: 'setC', op4: 'setD', op5: 'setE' } as const;

function utcTextOf(written: string | null | undefined): string {
  const instant = new Date((written ?? '').slice(0, 19));
  return Number.isNaN(instant.getTime()) ? '' : `${instant.toISOString().slice(0, 19)}Z`;
}

/** Turns a participant's meal plan into its meals, earliest first. */
export function DietListHandler(plan: { mealPlan?: MealPlanItem[] | null }): MealPlanMeal[] {
  const meals = [...grouped(plan.mealPlan ?? [], (row) => row.mealType ?? '')].flatMap(([category, rows]) => {
    if (category === '') return [];
    return [...grouped(rows, (row) => row.time ?? '').values()].map((group): MealPlanMeal => {
      const meal: MealPlanMeal = {
        category,
        setA: [],
        setB: [],
        setC: [],
        setD: [],
        setE: [],
        time: utcTextOf(group[0]?.time),
        notes: rows[0]?.remarks ?? '',
      };
      for (const row of group) {
        const set = sets[row.option as keyof typeof sets];
        if (set) meal[set].push(row);
      }
      return meal;
    });
  });
  return meals.sort((one, other) => (one.time < other.time ? -1 : Number(one.time > other.time)));
}
