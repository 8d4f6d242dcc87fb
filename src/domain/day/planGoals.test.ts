import { goalsOf } from './planGoals';

const goal = (kpi: string, value: number | string, duration = '90 days') => ({ kpi, target: [{ duration, value }] });
const plan = (calories?: object, ...fitness: object[]) => ({
  dietGoal: calories ? [calories] : null,
  fitnessGoal: fitness,
});
const calories = goal('dailyCaloricRequirementsGoals', 1799.5);

test.each([
  ['no plan', null, [1, 1, 65], 143],
  ['calories alone', plan(calories), [1800, 1, 65], 143],
  ['caps', plan(goal('dailyCaloricRequirementsGoals', '3200.4'), goal('dailyStepGoal', 12000)), [3000, 10000, 65], 143],
  ['a weight', plan(calories, goal('weight', 72.9)), [1800, 1, 72], 161],
  ['a weight that is nearly the next pound', plan(calories, goal('weight', 68)), [1800, 1, 68], 150],
  ['another horizon', plan(calories, goal('weight', 72.9, 'Sustenance')), [1800, 1, 65], 143],
  ['no number', plan(calories, goal('weight', 'slim'), goal('dailyStepGoal', 'many')), [1800, 1, 65], 143],
])('%s', (_case, lifePlan, [food, steps, kilograms], pounds) => {
  expect(goalsOf(lifePlan)).toEqual({ DietGoalCal: food, FitnessGoal: steps, WeightGoal: kilograms });
  expect(goalsOf(lifePlan, true).WeightGoal).toBe(pounds);
});
