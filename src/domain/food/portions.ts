/*
 * Finds the size of a dish by name and writes out what a portion of it holds. Two paths lead to
 * the nutrient texts: portionNutrients takes a size and a quantity directly, while loggedNutrients
 * first looks up the size that a logged food names. They differ in rounding and in what they leave
 * out, so their texts aren't interchangeable.
 */
import { format } from 'date-fns/format';
import { multiplyValues } from './foodSeries';
import { mealTime } from './mealChoice';
import { numberIn } from '../basics/numbers';
import type { Amount, DishSize, EnteredFoodItem, Nutrient } from '../records/food';
import { rounded } from '../basics/units';

/**
 * The order here is the order in which both nutrient lists are shown.
 */
export const nutrients: readonly { key: Nutrient; title: string }[] = [
  { key: 'calories', title: 'Calories' },
  { key: 'carbs', title: 'Carbs' },
  { key: 'fat', title: 'Fat' },
  { key: 'protein', title: 'Protein' },
];

const plain = (name: string | null | undefined) =>
  String(name ?? '')
    .trim()
    .toLowerCase();

/** The place of a size among a dish's sizes, whatever its letters; -1 when it isn't there. */
export const sizePlace = (sizes: readonly DishSize[] | null | undefined, name: string | null | undefined) =>
  (sizes ?? []).findIndex((size) => plain(size.name) !== '' && plain(size.name) === plain(name));

const amountText = (amount: Amount, quantity: number) =>
  `${rounded(numberIn(amount.value) * quantity, 1)} ${amount.unit ?? ''}`.trim();

/** What a portion holds, to be read: "180 kcal". */
export function portionNutrients(size: DishSize | undefined, quantity: number) {
  return nutrients.flatMap(({ key, title }) => {
    const amount = size?.[key];
    // A missing amount gets the same text as a zero with the unit NA, so the next line drops both.
    // A zero with a real unit stays.
    const text = amount ? amountText(amount, quantity) : '0 NA';
    return text === '0 NA' || text.startsWith('NaN') ? [] : [{ title, text }];
  });
}

/** What a logged food held: its portion times its quantity, to one decimal. */
export function loggedNutrients({ dietObject, size, quantity }: EnteredFoodItem) {
  // An unknown size gives the place -1, which reads as undefined and ends in an empty list below.
  const portion = dietObject?.sizes?.[sizePlace(dietObject.sizes, size)];
  // A quantity of 0 passes, as only a missing one means that there is nothing to show.
  if (!portion || quantity === null || quantity === undefined) return [];
  return nutrients.flatMap(({ key, title }) => {
    const amount = portion[key];
    // Compared as text: "0.0" is left out, and an empty value becomes NA.
    if (!amount || amount.value === '0.0') return [];
    const text = amount.value === '' ? 'NA' : `${multiplyValues(quantity, amount.value)} ${amount.unit ?? ''}`;
    return [{ title, text: text.trim() }];
  });
}

/** "2 Piece • Added at 08:30 am" */
export function portionText({ dietObject, quantity, size, insertedFor }: EnteredFoodItem): string {
  // A missing or unreadable time falls back to the present in mealTime, so format always gets a
  // date it can write.
  const added = `Added at ${format(mealTime(insertedFor), 'hh:mm aaa')}`;
  const portion = typeof quantity === 'number' || typeof quantity === 'string' ? `${quantity} ${size ?? ''}` : '';
  return dietObject ? `${portion.trim()} • ${added}`.trim() : added;
}
