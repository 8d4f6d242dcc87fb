/*
 * Fills a person's diary with yesterday's entries, by changing the given `person` in place.
 * Proposed dishes go in first, because the food entries are then made from that list; the
 * photographed dinner goes through `keepPhoto`. Everything is appended, so a second call for the
 * same person would add it all again.
 */
import { set } from 'date-fns/set';
import { subDays } from 'date-fns/subDays';
import type { PhotoFoodEntry } from '@/services/records';
import { INDIA } from '../days';
import { keepPhoto } from '../diary';
import type { Person } from '../people';
import type { Dish } from './dishes';

/**
 * The divisors split the energy into half carbohydrates, a quarter fat and a quarter protein, at
 * 4, 9 and 4 kcal a gram: 180 kcal give 22.5 g, 5 g and 11.25 g.
 */
const proposed = (id: string, dishVariation: string, foodStatus: string, calories: number): Dish => ({
  id,
  dishVariation,
  foodStatus,
  portions: [{ name: 'Katori', calories, carbs: calories / 8, fat: calories / 36, protein: calories / 16 }],
  meals: ['Evening Snack'],
});

/** What somebody logs who uses every way: favourites, a photo, and dishes that the library lacked. */
export function addOwnFood(person: Person, now: Date) {
  const yesterday = (hours: number, minutes: number) =>
    set(subDays(now, 1), { hours, minutes, seconds: 0, milliseconds: 0 }).toISOString();
  const tea = yesterday(16, 40);
  const dinner = yesterday(20, 5);

  // These ids must equal those that `dishes` derives from the names in its table, in lower case
  // with hyphens.
  person.favourites.push('dish-idli', 'dish-filter-coffee-without-sugar', 'dish-sprouts-salad');
  person.proposedDishes.push(
    proposed('proposed-grandmothers-adai', "Grandmother's drumstick leaf adai", 'USER_SUGGESTED', 180),
    proposed('proposed-festival-mixture', 'Festival mixture', 'REJECTED', 140),
  );
  for (const { id } of person.proposedDishes) {
    // All snacks share one time, so the dish's id is what keeps these ids apart.
    person.food.push({
      id: `${id}-${tea}`,
      dishId: id,
      dietGroup: 'Evening Snack',
      insertedFor: tea,
      quantity: 1,
      size: 'Katori',
    });
  }
  const photographed: PhotoFoodEntry = {
    userId: person.profile.id,
    dietObjectId: null,
    quantity: '1',
    size: '',
    dietGroup: 'Dinner',
    dietTime: dinner,
    insertedFor: dinner,
    description: 'Thali at my sister’s',
    additionalComment: 'Left half of the rice.',
    imageUrl: '/content/portions/thali.png',
  };
  keepPhoto(person, photographed, INDIA);
}
