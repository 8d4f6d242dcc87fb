/*
 * Turns a food record into the points, unit, goal, axis and spoken label of one nutrient's chart.
 * The graphs of all three periods are calculated, but the record goes to the chosen one alone, so
 * the others add no points. The nutrient then picks its series, goal and unit, and the goal and
 * the record's entries decide how high the axis reaches.
 */
import type { Period, ValueAxis } from '../readings/chartAxes';
import {
  calculateMonthlyGraph,
  calculateWeeklyGraph,
  calculateYearlyGraph,
  findGoals,
  getMaxDomain,
  getTickValues,
} from './foodSeries';
import { isGoal } from '../day/planGoals';
import { monthWindow } from '../time/dateWindows';
import type { FoodGraphRecord } from '../records/food';
import type { Point } from '../readings/vitalSeries';

export type FoodPeriod = Exclude<Period, 'DAILY'>;
export type NutrientName = 'Calorie' | 'Carbs' | 'Fat' | 'Protein';

interface NutritionChart {
  points: Point[];
  unit: string;
  /** Nothing without a plan that names one. */
  goal: number | undefined;
  values: ValueAxis;
  /** The chart as a sentence. */
  label: string;
}

/** One nutrient of a week, a month or a year, ready to be drawn. */
export function nutritionChart(
  period: FoodPeriod,
  nutrient: NutrientName,
  record: FoodGraphRecord,
  calorieGoal: number,
  date: Date,
): NutritionChart {
  const { carbsGoal, fatGoal, proteinGoal } = findGoals(calorieGoal);
  const week = calculateWeeklyGraph(period === 'WEEKLY' ? record : {}, calorieGoal);
  // The date serves only to find the month's length; nothing here drops entries of another week,
  // month or year, so the record must already be that of the period.
  const month = calculateMonthlyGraph(period === 'MONTHLY' ? record : {}, calorieGoal, monthWindow(date)[1]);
  const year = calculateYearlyGraph(period === 'YEARLY' ? record : {}, calorieGoal);
  // Units come from the chosen period's graph, as the other two were given no entries to read them
  // from.
  const of = { WEEKLY: week, MONTHLY: month, YEARLY: year }[period];
  const series = {
    Calorie: [week.calorieDataWeekly, month.calorieDataMonthly, year.calorieDataYearly],
    Carbs: [week.carbsDataWeekly, month.carbsDataMonthly, year.carbsDataYearly],
    Fat: [week.fatDataWeekly, month.fatDataMonthly, year.fatDataYearly],
    Protein: [week.proteinDataWeekly, month.proteinDataMonthly, year.proteinDataYearly],
  }[nutrient];
  const goal = { Calorie: Math.round(calorieGoal), Carbs: carbsGoal, Fat: fatGoal, Protein: proteinGoal }[nutrient];
  const unit = { Calorie: of.CalUnits, Carbs: of.carbsUnits, Fat: of.fatUnits, Protein: of.proteinUnits }[nutrient];
  const points = series.flat();
  // Judged by the calories, not by the nutrient's own goal, which is derived from them.
  const hasGoal = isGoal(calorieGoal);
  const [low, top] = getMaxDomain(goal, record.totalData, nutrient === 'Calorie' ? 'cal' : nutrient);
  // Without a goal and without food there would be nothing to draw on.
  const high = top || 150;
  // Reads like "Mon 900, Sun 1700" and stays empty without points, which makes the label say that
  // nothing is logged.
  const eaten = points.map(({ x, y }) => `${x} ${y}`).join(', ');
  // Rounded ticks can coincide on a very low axis, so each value is kept once.
  return {
    points,
    unit,
    goal: hasGoal ? goal : undefined,
    values: { low, high, ticks: [...new Set(getTickValues([low, high]))] },
    label: `${nutrient} in ${unit}${hasGoal ? `, the goal is ${goal}` : ''}. ${eaten || 'Nothing is logged.'}`,
  };
}
