import { randomUUID } from 'node:crypto';
import type { FoodEntry, FoodSuggestionRequest, PhotoFoodEntry } from '@/services/records';
import { dishes, meals, type Dish } from './data/dishes';
import { clockIn, dateIn, dayOf, INDIA, timeIn } from './days';
import { dishFor } from './figures';
import type { EatenFood, Person } from './people';
import { Refusal } from './refusal';

const plain = (text: string) => text.trim().toLowerCase();

/** A meal under its usual name: "Evening snack" is the "Evening Snack". */
const mealNamed = (group: string) => meals.find(({ category }) => plain(category) === plain(group))?.category ?? group;

/**
 * When a participant ate what a phone in some zone logs: "dinner on the 28th" is said of the participant's
 * own evening, also by a coach elsewhere.
 */
function eatenAt(person: Person, text: string, zone: string): string {
  const { zone: home = INDIA } = person;
  const instant = Date.parse(text);
  if (Number.isNaN(instant)) throw new Refusal(400, "The time of this meal couldn't be read.");
  if (zone === home) return new Date(instant).toISOString();
  return new Date(timeIn(home, dateIn(zone, instant), clockIn(zone, instant))).toISOString();
}

/** What is logged of a dish at a meal of a date. */
export const loggedAt = (person: Person, dishId: string, meal: string, date: string) =>
  person.food.find(
    (food) => food.dishId === dishId && food.dietGroup === mealNamed(meal) && dayOf(food, food.insertedFor) === date,
  );

/** Keeps one entry for each day, meal and dish. Nothing is left of one with a quantity of 0. */
function keep(person: Person, id: string | undefined, entry: FoodEntry, zone: string) {
  const { dietObjectId: dishId, quantity } = entry;
  const insertedFor = eatenAt(person, entry.insertedFor, zone);
  if (!dishFor(person, dishId) || !Number.isFinite(quantity)) throw new Refusal(400, "This food couldn't be read.");
  const same = loggedAt(person, dishId, entry.dietGroup, dayOf(person, insertedFor));
  const kept: EatenFood = {
    id: id ?? same?.id ?? randomUUID(),
    dishId,
    dietGroup: mealNamed(entry.dietGroup),
    insertedFor,
    dietTime: entry.dietTime ? eatenAt(person, entry.dietTime, zone) : insertedFor,
    quantity,
    size: entry.size ?? '',
    zone: person.zone,
  };
  return [...person.food.filter((food) => food !== same && food.id !== kept.id), ...(quantity > 0 ? [kept] : [])];
}

/** Logs all of it, or nothing. */
export function logFood(person: Person, entries: readonly FoodEntry[], zone: string) {
  person.food = entries.reduce((food, entry) => keep({ ...person, food }, undefined, entry, zone), person.food);
}

export function changeFood(person: Person, id: string, entry: FoodEntry, zone: string) {
  person.food = keep(person, id, entry, zone);
}

/** Keeps a photographed meal, in place of the one with this id or, as after a lost answer, with this very photo. */
export function keepPhoto(person: Person, entry: PhotoFoodEntry, zone: string, changed?: string) {
  const id = changed ?? person.food.find(({ photo }) => photo?.imageUrl === entry.imageUrl)?.id ?? randomUUID();
  const kept: EatenFood = {
    id,
    dishId: null,
    dietGroup: mealNamed(entry.dietGroup),
    insertedFor: eatenAt(person, entry.insertedFor, zone),
    dietTime: eatenAt(person, entry.dietTime, zone),
    quantity: 1,
    size: '',
    zone: person.zone,
    photo: {
      imageUrl: entry.imageUrl,
      description: entry.description,
      additionalComment: entry.additionalComment,
    },
  };
  person.food = [...person.food.filter((food) => food.id !== id), kept];
}

/** "Cow's milk" is found as "cows milk" too. */
const wordsOf = (text: string) =>
  plain(text)
    .replace(/['’]/g, '')
    .match(/[\p{L}\p{N}]+/gu) ?? [];

/** The dishes that a text finds, those that are usual at the meal first. Every typed word must begin one of the name's. */
export function searchDishes(person: Person, typed: string, meal: string): Dish[] {
  const wanted = wordsOf(typed);
  if (wanted.length === 0) return [];
  const found = [...person.proposedDishes, ...dishes].filter(({ dishVariation }) => {
    const words = wordsOf(dishVariation);
    return wanted.every((part) => words.some((word) => word.startsWith(part)));
  });
  const isUsual = (dish: Dish) => dish.meals.includes(mealNamed(meal));
  return [...found.filter(isUsual), ...found.filter((dish) => !isUsual(dish))];
}

/**
 * Takes up a dish that the library lacks and logs it; nothing for one that it has. A proposal that comes
 * again, since its answer got lost, finds its own dish in the log.
 */
export function proposeDish(person: Person, proposal: FoodSuggestionRequest, zone: string): Dish | undefined {
  const name = String(proposal.dishName).trim();
  if (name === '') throw new Refusal(400, 'A dish needs a name.');
  const isThis = (dish: Dish) => plain(dish.dishVariation) === plain(name);
  const before = person.proposedDishes.find(isThis);
  const isRepeated = person.food.some(
    ({ dishId, dietGroup, insertedFor }) =>
      dishId === before?.id &&
      dietGroup === mealNamed(proposal.dietGroup) &&
      insertedFor === eatenAt(person, proposal.dietTime, zone),
  );
  if (before || dishes.some(isThis)) return isRepeated ? before : undefined;
  const dish: Dish = {
    id: `proposed-${randomUUID()}`,
    dishVariation: name,
    foodStatus: 'USER_SUGGESTED',
    // What it holds is found out by the nutritionist who looks at it.
    portions: [{ name: proposal.size || 'Serving', calories: 0, carbs: 0, fat: 0, protein: 0 }],
    meals: [mealNamed(proposal.dietGroup)],
  };
  const proposedDishes = [...person.proposedDishes, dish];
  const { dietGroup, dietTime, quantity, createdBy } = proposal;
  const size = dish.portions[0]?.name ?? '';
  const entry = {
    dietGroup,
    dietTime,
    insertedFor: dietTime,
    quantity,
    size,
    dietObjectId: dish.id,
    userId: createdBy,
  };
  Object.assign(person, { proposedDishes, food: keep({ ...person, proposedDishes }, undefined, entry, zone) });
  return dish;
}
