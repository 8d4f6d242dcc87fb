/** One dish with what a single portion holds: kilocalories and grams. */
export interface Dish {
  id: string;
  dishVariation: string;
  /** What one portion is called. */
  size: string;
  /** How many portions a meal plan sets. */
  planned: number;
  calories: number;
  carbs: number;
  fat: number;
  protein: number;
  meals: string[];
}

type Row = [id: string, name: string, planned: number, size: string, kcal: number, carbs: number, fat: number, protein: number, meals: string];

const rows: Row[] = [
  ['dish-tea', 'Lemon tea without sugar', 1, 'cup', 8, 2, 0, 0, 'Early Morning,Evening Snack'],
  ['dish-almonds', 'Soaked almonds', 1, 'handful', 84, 3, 7.2, 3, 'Early Morning,Evening Snack'],
  ['dish-idli', 'Idli', 2, 'piece', 58, 12, 0.2, 2, 'Breakfast,Dinner'],
  ['dish-sambar', 'Vegetable sambar', 1, 'katori', 90, 13, 2.4, 4.5, 'Breakfast,Lunch'],
  ['dish-upma', 'Vegetable upma', 1, 'katori', 192, 29, 6, 5, 'Breakfast'],
  ['dish-oats', 'Oats porridge', 1, 'bowl', 150, 25, 3, 6, 'Breakfast'],
  ['dish-buttermilk', 'Buttermilk', 1, 'glass', 40, 4, 1.5, 2.5, 'Mid Morning,Lunch'],
  ['dish-guava', 'Guava', 1, 'piece', 68, 14, 1, 2.6, 'Mid Morning'],
  ['dish-rice', 'Brown rice', 1, 'katori', 165, 34, 1.3, 3.6, 'Lunch'],
  ['dish-chapati', 'Chapati', 2, 'piece', 85, 16, 1.3, 3, 'Lunch,Dinner'],
  ['dish-dal', 'Toor dal', 1, 'katori', 120, 18, 2, 7.5, 'Lunch,Dinner'],
  ['dish-beans', 'Beans poriyal', 1, 'katori', 74, 9, 3, 2.6, 'Lunch,Dinner'],
  ['dish-sundal', 'Chickpea sundal', 1, 'katori', 160, 24, 3.4, 8, 'Evening Snack'],
  ['dish-paneer', 'Grilled paneer', 1, 'plate', 210, 4, 16, 14, 'Dinner'],
  ['dish-milk', 'Low-fat milk with turmeric', 1, 'glass', 90, 9, 3, 7, 'Bed Time'],
];

export const dishes: readonly Dish[] = rows.map(([id, dishVariation, planned, size, calories, carbs, fat, protein, meals]) => ({
  id,
  dishVariation,
  size,
  planned,
  calories,
  carbs,
  fat,
  protein,
  meals: meals.split(','),
}));

/** The meals of a day and when they are eaten. */
export const meals: readonly { category: string; clock: string }[] = [
  { category: 'Early Morning', clock: '06:30' },
  { category: 'Breakfast', clock: '08:30' },
  { category: 'Mid Morning', clock: '11:00' },
  { category: 'Lunch', clock: '13:00' },
  { category: 'Evening Snack', clock: '16:30' },
  { category: 'Dinner', clock: '19:45' },
  { category: 'Bed Time', clock: '22:00' },
];

/** The dishes that people have at a meal, the planned ones first. */
export const dishesAt = (meal: string) => dishes.filter((dish) => dish.meals.includes(meal));
