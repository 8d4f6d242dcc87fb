import type { GlucoseChartPoint } from '@/domain/readings/charts';
import { instantOf } from '@/domain/time/dateWindows';
import type { EnteredFoodItem } from '@/services/records';

/** Marks that are closer than so many minutes would cover each other. */
const APART = 30;

/** The points at which something was eaten, in the order of time; what was eaten soon after joins the mark before. */
export function mealMarks(points: readonly GlucoseChartPoint[]): GlucoseChartPoint[] {
  const marks: GlucoseChartPoint[] = [];
  for (const point of points.filter(({ foodItems }) => foodItems.length > 0)) {
    const before = marks.at(-1);
    if (before && point.x - before.x < APART)
      marks[marks.length - 1] = { ...before, foodItems: [...before.foodItems, ...point.foodItems] };
    else marks.push(point);
  }
  return marks;
}

/** What a meal is called: by its first food. */
export const mealsOf = (foods: readonly EnteredFoodItem[]) => foods[0]?.dietGroup ?? 'Meal';

export const hasPhoto = (foods: readonly EnteredFoodItem[]) => foods.some(({ imageUrl }) => Boolean(imageUrl));

/** Each entry once, the earliest first. */
export function listed(foods: readonly EnteredFoodItem[]): EnteredFoodItem[] {
  const isFirst = (food: EnteredFoodItem, place: number) =>
    foods.findIndex(({ id, insertedFor }) => id === food.id && insertedFor === food.insertedFor) === place;
  return foods.filter(isFirst).sort((one, other) => instantOf(one.insertedFor) - instantOf(other.insertedFor));
}
