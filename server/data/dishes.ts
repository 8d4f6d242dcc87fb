import type { Nutrients } from '../figures';
import { dishTable } from './dishTable';

/** A portion by its name and what it holds. */
export interface Portion extends Nutrients {
  name: string;
}

export interface Dish {
  id: string;
  dishVariation: string;
  /** The usual portion first. */
  portions: Portion[];
  meals: string[];
  /** Somebody has proposed it, and nobody has looked at it yet. */
  foodStatus?: string;
}

/** The meals of a day, their letters in the table of dishes, and when they are eaten. */
export const meals: readonly { category: string; letter: string; clock: string }[] = [
  { category: 'Early Morning', letter: 'E', clock: '06:30' },
  { category: 'Breakfast', letter: 'B', clock: '08:30' },
  { category: 'Mid Morning', letter: 'M', clock: '11:00' },
  { category: 'Lunch', letter: 'L', clock: '13:00' },
  { category: 'Evening Snack', letter: 'S', clock: '16:30' },
  { category: 'Dinner', letter: 'D', clock: '19:45' },
  { category: 'Bed Time', letter: 'N', clock: '22:00' },
];

/** What a measure usually weighs, in grams. */
export const measures: Readonly<Record<string, number>> = {
  Katori: 150,
  Bowl: 250,
  Cup: 200,
  Glass: 250,
  Plate: 300,
  Slice: 30,
  Handful: 30,
  Tablespoon: 15,
  Teaspoon: 5,
};

const tenth = (value: number) => Math.round(value * 10) / 10;

/** "Piece 40" weighs 40 grams, "Katori" what a katori weighs. */
function portionOf(text: string, per100: readonly number[]): Portion {
  const [name = '', weight = measures[name]] = text.trim().split(' ');
  const [calories = 0, carbs = 0, fat = 0, protein = 0] = per100.map((value) => (value * Number(weight)) / 100);
  return { name, calories: Math.round(calories), carbs: tenth(carbs), fat: tenth(fat), protein: tenth(protein) };
}

export const dishes: readonly Dish[] = dishTable
  .split('\n')
  .filter((line) => line.includes('|'))
  .map((line) => {
    const [name = '', figures = '', portions = '', letters = ''] = line.split('|');
    const per100 = figures.split(' ').map(Number);
    return {
      id: `dish-${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}`,
      dishVariation: name,
      portions: portions.split(',').map((portion) => portionOf(portion, per100)),
      meals: meals.filter(({ letter }) => letters.includes(letter)).map(({ category }) => category),
    };
  });

const byId = new Map(dishes.map((dish) => [dish.id, dish]));
const byName = new Map(dishes.map((dish) => [dish.dishVariation, dish]));

export const dishById = (id: string | null) => byId.get(id ?? '');

/** What is planned for each meal, and how many portions of it. */
const planned: Readonly<Record<string, [name: string, count: number][]>> = {
  'Early Morning': [['Lemon tea without sugar', 1], ['Soaked almonds', 6]],
  Breakfast: [['Idli', 2], ['Vegetable sambar', 1], ['Vegetable upma', 1], ['Buttermilk', 1]],
  'Mid Morning': [['Buttermilk', 1], ['Guava', 1]],
  Lunch: [['Brown rice', 1], ['Toor dal', 1], ['Chapati', 2], ['Beans poriyal', 1], ['Curd', 1]],
  'Evening Snack': [['Lemon tea without sugar', 1], ['Chickpea sundal', 1]],
  Dinner: [['Chapati', 2], ['Toor dal', 1], ['Idli', 2], ['Grilled paneer', 1]],
  'Bed Time': [['Low-fat milk with turmeric', 1]],
};

interface PlannedDish extends Dish {
  planned: number;
}

/** The few dishes of a meal that its plan, its past and its suggestions choose from. */
export const dishesAt = (meal: string): PlannedDish[] =>
  (planned[meal] ?? []).flatMap(([name, count]) => {
    const dish = byName.get(name);
    return dish ? [{ ...dish, planned: count }] : [];
  });
