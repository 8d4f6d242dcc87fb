import type { DishSize } from './food';

/**
 * One entry of a regime. It repeats each week on `day`, or every day with `scheduleDay`;
 * the clock of `time` is the phone's ("2024-01-05T08:30:00+00:00" is half past eight there). Its date
 * is the day on which the plan was asked for, where its owner lives.
 */
export interface PlanItem {
  time?: string | null;
  /** English weekday name. */
  day?: string | null;
  scheduleDay?: boolean | null;
}

export interface MedicinePlanItem extends PlanItem {
  drugName?: string;
  /** "Tablet", "Capsule", "Injection" or "Syrup". */
  drugType?: string | null;
  strength?: string | null;
  /** The unit's text. */
  drugMeasure?: string | null;
}

export interface MealPlanItem extends PlanItem {
  mealType?: string;
  /** "op1" to "op5": dishes of one option belong together. */
  option?: string;
  dishVariation?: string;
  count?: string | null;
  portionMeasure?: string;
  dishVariationId?: string;
  sizes?: DishSize[] | null;
  /** The coach's note for the meal. */
  remarks?: string | null;
}

export interface FitnessPlanItem extends PlanItem {
  pkg?: string;
}

export interface SelfTestPlanItem extends PlanItem {
  testName?: string;
  testType?: string | null;
  remarks?: string | null;
}

export interface GoalEntry {
  kpi?: string;
  target?: { duration?: string; value?: number | string | null }[] | null;
}

export interface LifePlanRequests {
  rxRegime?: MedicinePlanItem[] | null;
  dietRegime?: MealPlanItem[] | null;
  fitnessRegime?: FitnessPlanItem[] | null;
  smregime?: SelfTestPlanItem[] | null;
  dietGoal?: GoalEntry[] | null;
  fitnessGoal?: GoalEntry[] | null;
}

/** Whether a health platform sends its readings; 1 is on, older sessions hold true. */
interface PlatformLink {
  active?: number | boolean;
  updatedAt?: string | number | null;
}

export interface LifePlan {
  id?: string;
  /** Of the account whose plan it is. */
  email?: string;
  createdAt?: string | null;
  lifePlanRequests?: LifePlanRequests | null;
  /** Spelt as the server sends it. */
  subscriptionPurcahse?: unknown;
  defaultPlanId?: string | null;
  googleFitAuth?: unknown;
  appleFitAuth?: PlatformLink | null;
  healthConnectAuth?: PlatformLink | null;
  nominee_applicable?: boolean;
  planDialogDisplay?: boolean;
  corporate?: boolean;
  corporateName?: string | null;
  corporateNominee?: boolean;
  cgmplan?: boolean;
}
