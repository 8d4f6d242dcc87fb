import type { DishRecord, DishSize, EnteredFoodItem, FavouriteRecord, MealAverage } from '@/services/records';
import { grouped } from '@/domain/basics/grouped';
import type { Window } from '@/domain/time/dateWindows';
import { meals, type Dish } from './data/dishes';
import { dateIn } from './days';
import { dishFor, eatenIn, nutrientsOf, type Nutrients } from './figures';
import type { EatenFood, Person } from './people';

const amounts = ({ calories, carbs, fat, protein }: Nutrients) => ({
  calories: { value: calories, unit: 'kcal' },
  carbs: { value: carbs, unit: 'gms' },
  fat: { value: fat, unit: 'gms' },
  protein: { value: protein, unit: 'gms' },
});

export const pictureOfMeasure = (name: string) => `/content/portions/${name.toLowerCase()}.png`;

export const sizesOf = ({ portions }: Dish): DishSize[] =>
  portions.map((portion) => ({
    name: portion.name,
    count: 1,
    measurement: pictureOfMeasure(portion.name),
    ...amounts(portion),
  }));

/** A dish as the app reads it, with what is logged of it for a meal. */
export const dishRecord = (dish: Dish, selectedQuantity: number | null = null): DishRecord => ({
  id: dish.id,
  dishVariation: dish.dishVariation,
  foodStatus: dish.foodStatus ?? 'APPROVED',
  selectedQuantity,
  sizes: sizesOf(dish),
});

/** The day's log writes its figures as texts: "45.5". */
const withTexts = (dish: DishRecord): DishRecord => ({
  ...dish,
  sizes: dish.sizes?.map((size) => {
    const text = (nutrient: 'calories' | 'carbs' | 'fat' | 'protein') => ({
      ...size[nutrient],
      value: Number(size[nutrient]?.value ?? 0).toFixed(1),
    });
    return { ...size, calories: text('calories'), carbs: text('carbs'), fat: text('fat'), protein: text('protein') };
  }),
});

export function enteredFood(person: Person, { dishId, photo, ...food }: EatenFood): EnteredFoodItem {
  const dish = dishFor(person, dishId);
  return {
    ...food,
    dietTime: food.dietTime ?? food.insertedFor,
    userId: person.profile.id,
    favourite: dish && person.favourites.includes(dish.id) ? 1 : 0,
    dietObject: dish ? withTexts(dishRecord(dish)) : null,
    description: photo?.description ?? null,
    additionalComment: photo?.additionalComment ?? null,
    imageUrl: photo?.imageUrl ?? null,
  };
}

export const favouritesOf = (person: Person): FavouriteRecord[] =>
  person.favourites.flatMap((id) => {
    const dish = dishFor(person, id);
    return dish ? [{ userId: person.profile.id, dietObjectId: id, dietObject: dishRecord(dish) }] : [];
  });

type Days = { time: string; total: Nutrients }[];

/** An average day of each month, under the month's name. */
export function byMonth(days: Days, zone: string) {
  const months = grouped(days, ({ time }) => dateIn(zone, Date.parse(time)).slice(0, 7));
  return [...months].map(([month, ofMonth]) => {
    const mean = (nutrient: keyof Nutrients) =>
      ofMonth.reduce((sum, { total }) => sum + total[nutrient], 0) / ofMonth.length;
    return {
      time: new Date(`${month}-15T12:00:00Z`).toLocaleString('en', { month: 'long', timeZone: 'UTC' }),
      ...amounts({ calories: mean('calories'), carbs: mean('carbs'), fat: mean('fat'), protein: mean('protein') }),
    };
  });
}

export const byDay = (days: Days) => days.map(({ time, total }) => ({ time, ...amounts(total) }));

/** What each meal holds on average, over the days on which it was eaten. */
export function mealAverages(person: Person, window: Window, zone: string): MealAverage[] {
  const ofMeals = grouped(eatenIn(person, window, zone), ({ dietGroup }) => dietGroup);
  return meals.flatMap(({ category: key }) => {
    const ofMeal = ofMeals.get(key) ?? [];
    if (ofMeal.length === 0) return [];
    const days = new Set(ofMeal.map(({ insertedFor }) => dateIn(zone, Date.parse(insertedFor)))).size;
    const { calories, carbs, fat, protein } = nutrientsOf(person, ofMeal);
    const average = { calories: calories / days, carbs: carbs / days, fat: fat / days, protein: protein / days };
    return [{ key, ...amounts(average) }];
  });
}
