import type { DishRecord, DishSize, FavouriteRecord } from '../records/food';
import type { MealPlanItem } from '../records/lifePlan';
import { numberIn } from '../basics/numbers';

/** The one form in which the food lists hold a dish, wherever it comes from. */
export interface FoodListItem {
  userId: string;
  /** ISO date-times: when the food was eaten, and the meal's. */
  insertedFor: string;
  dietTime: string;
  dietGroup: string;
  /** The dish, by which a selection knows it again. */
  dietObjectId: string;
  dishVariation: string;
  /** The quantity it began with, and the one that is sent. */
  quantity: number;
  selectedQuantity: number;
  size: string;
  /** Units in one serving, to be shown. */
  count: number;
  caloryvalue: number | string;
  caloryunit: string;
  selected?: boolean;
  addtype: 'other' | 'addItem' | 'suggest';
}

/** Whose food it is, and for which meal. */
export interface MealOfPerson {
  userId: string;
  category: string;
  time: Date;
}

/** A number of the server, or 1 where it has none. */
const orOne = (count: number | string | null | undefined) => {
  const number = numberIn(count);
  return Number.isNaN(number) ? 1 : number;
};

const itemOf = (
  { userId, category, time }: MealOfPerson,
  addtype: FoodListItem['addtype'],
  dish: { id?: string; name?: string; quantity?: number | string | null; size?: DishSize },
): FoodListItem => ({
  userId,
  insertedFor: time.toISOString(),
  dietTime: time.toISOString(),
  dietGroup: category,
  dietObjectId: dish.id ?? '',
  dishVariation: dish.name ?? '',
  quantity: orOne(dish.quantity),
  selectedQuantity: orOne(dish.quantity),
  size: dish.size?.name ?? '',
  count: orOne(dish.size?.count),
  caloryvalue: numberIn(dish.size?.calories?.value) || 0,
  caloryunit: dish.size?.calories?.unit ?? 'kcal',
  addtype,
});

const itemOfDish = (meal: MealOfPerson, dish: DishRecord, addtype: FoodListItem['addtype']) =>
  itemOf(meal, addtype, {
    id: dish.id,
    name: dish.dishVariation,
    quantity: dish.selectedQuantity,
    size: dish.sizes?.[0],
  });

export const itemOfSearch = (meal: MealOfPerson, dish: DishRecord): FoodListItem => ({
  ...itemOfDish(meal, dish, 'other'),
  selected: false,
});

export const itemOfSuggestion = (meal: MealOfPerson, dish: DishRecord) => itemOfDish(meal, dish, 'suggest');

export const itemOfFavourite = (meal: MealOfPerson, favourite: FavouriteRecord): FoodListItem => ({
  ...itemOfDish(meal, favourite.dietObject ?? {}, 'other'),
  userId: favourite.userId ?? meal.userId,
  dietObjectId: favourite.dietObjectId ?? '',
  dishVariation: favourite.dietObject?.dishVariation ?? favourite.dishVariation ?? '',
  selected: false,
});

export const itemOfPlan = (meal: MealOfPerson, row: MealPlanItem): FoodListItem => ({
  ...itemOf(meal, 'addItem', {
    id: row.dishVariationId,
    name: row.dishVariation,
    quantity: row.count,
    size: row.sizes?.[0] ?? { name: row.portionMeasure },
  }),
  selected: true,
});

const idsOf = (list: readonly FoodListItem[]) => new Set(list.map(({ dietObjectId }) => dietObjectId));

/** Ticks an item, or takes its tick away. */
export const foodToggled = (selection: readonly FoodListItem[], item: FoodListItem): FoodListItem[] =>
  idsOf(selection).has(item.dietObjectId)
    ? selection.filter(({ dietObjectId }) => dietObjectId !== item.dietObjectId)
    : [...selection, item];

export function allSelected(selection: readonly FoodListItem[], list: readonly FoodListItem[]): boolean {
  const ids = idsOf(selection);
  return list.every(({ dietObjectId }) => ids.has(dietObjectId));
}

/** Ticks a whole list, or takes all its ticks away. What was ticked before keeps its quantity. */
export function allToggled(selection: readonly FoodListItem[], list: readonly FoodListItem[]): FoodListItem[] {
  const [ticked, listed] = [idsOf(selection), idsOf(list)];
  if (allSelected(selection, list)) return selection.filter(({ dietObjectId }) => !listed.has(dietObjectId));
  const added = list.filter(
    ({ dietObjectId }, place) =>
      !ticked.has(dietObjectId) && list.findIndex((item) => item.dietObjectId === dietObjectId) === place,
  );
  return [...selection, ...added];
}
