import type { MealPlanItem } from '@/services/records';
import { dishById, meals } from '../data/dishes';
import { at, plannedDish } from '../data/plan';

/** Dishes by the ends of their ids, with their usual portions. */
type Plate = [dish: string, portions: number][];

/** How much of a day's energy each meal brings, and two ways to eat it. */
const menus: Record<string, { share: number; options: [Plate, Plate]; withMeat?: Plate }> = {
  'Early Morning': {
    share: 0.05,
    options: [
      [['soaked-almonds', 8]],
      [
        ['soaked-almonds', 8],
        ['lemon-tea-without-sugar', 1],
      ],
    ],
  },
  Breakfast: {
    share: 0.23,
    options: [
      [
        ['idli', 3],
        ['vegetable-sambar', 1],
      ],
      [
        ['oats-porridge', 1],
        ['guava', 1],
      ],
    ],
    withMeat: [
      ['boiled-egg', 2],
      ['oats-porridge', 1],
    ],
  },
  'Mid Morning': {
    share: 0.07,
    options: [
      [
        ['guava', 1],
        ['buttermilk', 1],
      ],
      [['buttermilk', 1]],
    ],
  },
  Lunch: {
    share: 0.28,
    options: [
      [
        ['brown-rice', 1],
        ['toor-dal', 1],
        ['beans-poriyal', 1],
      ],
      [
        ['chapati', 2],
        ['toor-dal', 1],
        ['curd', 1],
      ],
    ],
    withMeat: [
      ['brown-rice', 1],
      ['fish-curry', 1],
      ['beans-poriyal', 1],
    ],
  },
  'Evening Snack': {
    share: 0.09,
    options: [
      [['chickpea-sundal', 1]],
      [
        ['guava', 1],
        ['soaked-almonds', 8],
      ],
    ],
  },
  Dinner: {
    share: 0.23,
    options: [
      [
        ['chapati', 2],
        ['toor-dal', 1],
        ['beans-poriyal', 1],
      ],
      [
        ['idli', 2],
        ['vegetable-sambar', 1],
      ],
    ],
    withMeat: [
      ['chapati', 2],
      ['grilled-chicken', 1],
    ],
  },
  'Bed Time': { share: 0.05, options: [[['low-fat-milk-with-turmeric', 1]], [['buttermilk', 1]]] },
};

/** Half portions are the smallest, and every dish is on the plate. */
const portions = (count: number) => Math.max(Math.round(count * 2) / 2, 0.5);

/** Meals of every day that together bring the energy that the person should have. */
export function mealsFor(energy: number, eatsMeat: boolean, date: string): MealPlanItem[] {
  return meals.flatMap(({ category, clock }) => {
    const menu = menus[category];
    if (!menu) return [];
    const [first, second] = menu.options;
    return [(eatsMeat && menu.withMeat) || first, second].flatMap((plate, place) => {
      const dishes = plate.flatMap(([name, usual]) => {
        const dish = dishById(`dish-${name}`);
        return dish ? [{ dish, usual, calories: (dish.portions[0]?.calories ?? 0) * usual }] : [];
      });
      const scale = (energy * menu.share) / dishes.reduce((sum, { calories }) => sum + calories, 0);
      return dishes.map(({ dish, usual }) =>
        plannedDish(dish, portions(usual * scale), category, `op${place + 1}`, at(date, clock)),
      );
    });
  });
}
