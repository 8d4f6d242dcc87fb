import { format } from 'date-fns/format';
import { itemOfSuggestion } from './foodItems';
import type { FoodListItem, MealOfPerson } from './foodItems';
import { mealTime } from './mealChoice';
import type { DishRecord, FoodEntry } from '../records/food';

/** What the server suggests for one meal of one day, by what is logged of it. */
interface MealSuggestions {
  logged: readonly DishRecord[];
  unlogged: readonly FoodListItem[];
}

export const noSuggestions: MealSuggestions = { logged: [], unlogged: [] };

/** Tells the meals of people and days apart. */
export const mealKey = ({ userId, category, time }: MealOfPerson) =>
  [userId, category.trim().toLowerCase(), format(time, 'yyyy-MM-dd')].join('/');

const isLogged = ({ selectedQuantity }: DishRecord) => typeof selectedQuantity === 'number';

export const suggestionsOf = (meal: MealOfPerson, dishes: readonly DishRecord[]): MealSuggestions => ({
  logged: dishes.filter(isLogged),
  unlogged: dishes.filter((dish) => !isLogged(dish)).map((dish) => itemOfSuggestion(meal, dish)),
});

/** Those of the dishes that were offered for this very meal. */
export const offeredFor = (meal: MealOfPerson, items: readonly FoodListItem[]) =>
  items.filter(
    ({ userId, dietGroup, dietTime }) =>
      mealKey({ userId, category: dietGroup, time: mealTime(dietTime) }) === mealKey(meal),
  );

export const entryOf = (
  { userId, category, time }: MealOfPerson,
  dish: Pick<FoodEntry, 'dietObjectId' | 'quantity' | 'size'>,
): FoodEntry => ({
  dietGroup: category,
  dietObjectId: dish.dietObjectId,
  dietTime: time.toISOString(),
  insertedFor: time.toISOString(),
  quantity: dish.quantity,
  size: dish.size,
  userId,
});

/**
 * What logging a selection sends: the ticked dishes, without those that are logged in the same
 * quantity already, and the skipped suggestions with a quantity of 0.
 */
export function entriesToSend(
  meal: MealOfPerson,
  selection: readonly FoodListItem[],
  { logged, unlogged }: MealSuggestions,
): FoodEntry[] {
  const seen = new Set<string>(['']);
  return [
    ...selection.map((item) => entryOf(meal, { ...item, quantity: item.selectedQuantity })),
    ...unlogged.map((item) => entryOf(meal, { ...item, quantity: 0 })),
  ].filter(({ dietObjectId, quantity }) => {
    if (seen.has(dietObjectId)) return false;
    seen.add(dietObjectId);
    return !logged.some((dish) => dish.id === dietObjectId && dish.selectedQuantity === quantity);
  });
}
