/*
 * Builds the part of a life plan that is not medicines, for a date given as text: meals, exercise,
 * self-tests and goals. fullPlan takes its diet section from mealPlan, which turns the dishes of a
 * meal into plan items through plannedDish. Times come from `at`, so clock times stay tied to the
 * date passed in, and no state is kept between calls.
 */
import type { LifePlanRequests, MealPlanItem } from '@/services/records';
import { weekdayOf } from '../days';
import { sizesOf } from '../foodRecords';
import { dishesAt, meals, type Dish } from './dishes';

/** What the coach asks for at a meal. */
const remarks: Partial<Record<string, string>> = {
  Breakfast: 'Eat the sambar first, then the idlis.',
  Lunch: 'Fill half of your plate with vegetables, and leave the second helping of rice.',
};

/**
 * Pastes the clock in without converting it: '2026-12-21' and '07:15' give
 * '2026-12-21T07:15:00+00:00'. The clock has to be a padded HH:mm, since nothing checks it here.
 */
export const at = (date: string, clock: string) => `${date}T${clock}:00+00:00`;

/** One dish of a meal, for every day. */
export const plannedDish = (dish: Dish, count: number, mealType: string, option: string, time: string): MealPlanItem => ({
  mealType,
  option,
  dishVariationId: dish.id,
  dishVariation: dish.dishVariation,
  count: count.toFixed(1),
  portionMeasure: dish.portions[0]?.name,
  sizes: sizesOf(dish),
  remarks: null,
  time,
  day: null,
  scheduleDay: true,
});

/** The meal plan: up to two options for each meal, every day. */
export function mealPlan(date: string): MealPlanItem[] {
  // Places 0 and 1 become op1, places 2 and 3 op2, so a meal with two dishes or fewer has no
  // second option. The remark follows the spread because plannedDish sets it to null.
  return meals.flatMap(({ category, clock }) =>
    dishesAt(category)
      .slice(0, 4)
      .map((dish, place) => ({
        ...plannedDish(dish, dish.planned, category, place < 2 ? 'op1' : 'op2', at(date, clock)),
        remarks: place === 0 ? remarks[category] : null,
      })),
  );
}

/** What a full life plan asks for beside the medicines. */
export function fullPlan(date: string): LifePlanRequests {
  // An entry for every day has no weekday and scheduleDay true; one for a single weekday names it
  // and sets scheduleDay to false.
  const daily = { day: null, scheduleDay: true };
  return {
    dietRegime: mealPlan(date),
    fitnessRegime: [
      { pkg: 'Brisk walk', time: at(date, '07:15'), ...daily },
      ...['Monday', 'Wednesday', 'Friday'].map((day) => ({ pkg: 'Isometric', time: at(date, '18:00'), day, scheduleDay: false })),
      ...['Tuesday', 'Saturday'].map((day) => ({ pkg: 'Yoga', time: at(date, '18:00'), day, scheduleDay: false })),
    ],
    smregime: [
      { testName: 'blood glucose', testType: 'fasting', remarks: 'Before eating or drinking anything', time: at(date, '07:00'), ...daily },
      { testName: 'blood pressure', testType: null, remarks: 'After five minutes of rest', time: at(date, '08:15'), ...daily },
      { testName: 'weight', testType: null, remarks: 'Before breakfast, without shoes', time: at(date, '06:45'), day: weekdayOf(date), scheduleDay: false },
    ],
    dietGoal: [{ kpi: 'dailyCaloricRequirementsGoals', target: [{ duration: '90 days', value: 1600 }] }],
    fitnessGoal: [
      { kpi: 'dailyStepGoal', target: [{ duration: '90 days', value: 8000 }] },
      { kpi: 'weight', target: [{ duration: '90 days', value: 60 }] },
    ],
  };
}
