import { numberIn } from '../basics/numbers';
import type { GoalEntry, LifePlanRequests } from '../records/lifePlan';
import { roundWeightTotLB } from '../basics/units';

/** What a life plan asks for, as one number each. */
export interface PlanGoals {
  /** Kilocalories a day. */
  DietGoalCal: number;
  /** Steps a day. */
  FitnessGoal: number;
  /** In the person's own unit. */
  WeightGoal: number;
}

/** Where a plan names no goal, 1 stands in its place. */
export const isGoal = (goal: number) => goal >= 2;

/** The figures as a coach reads them: whole ones, the fraction cut off, and the weight always in kilograms. */
export function goalFigures(plan: LifePlanRequests | null | undefined): PlanGoals {
  const whole = (list: keyof LifePlanRequests & `${string}Goal`, kpi: string, without: number, most = Infinity) =>
    Math.min(Math.trunc(target(plan?.[list], kpi) ?? without), most);
  return {
    DietGoalCal: whole('dietGoal', 'dailyCaloricRequirementsGoals', 1, 3000),
    FitnessGoal: whole('fitnessGoal', 'dailyStepGoal', 1, 10_000),
    WeightGoal: whole('fitnessGoal', 'weight', 65),
  };
}

/** The target for the first ninety days; nothing when there is none or when it is no number. */
function target(list: readonly GoalEntry[] | null | undefined, kpi: string): number | undefined {
  const goal = list?.find((entry) => entry.kpi === kpi);
  const value = numberIn(goal?.target?.find(({ duration }) => duration === '90 days')?.value);
  return Number.isFinite(value) ? value : undefined;
}

const atMost = (value: number | undefined, most: number) =>
  value === undefined ? 1 : Math.min(Math.round(value), most);

/** The daily and weight goals of a life plan; a coach who sees pounds gets a participant's goal in pounds too. */
export function goalsOf(plan: LifePlanRequests | null | undefined, usesPounds = false): PlanGoals {
  const kilograms = target(plan?.fitnessGoal, 'weight') ?? 65;
  return {
    DietGoalCal: atMost(target(plan?.dietGoal, 'dailyCaloricRequirementsGoals'), 3000),
    FitnessGoal: atMost(target(plan?.fitnessGoal, 'dailyStepGoal'), 10_000),
    WeightGoal: usesPounds ? roundWeightTotLB(kilograms) : Math.trunc(kilograms),
  };
}
