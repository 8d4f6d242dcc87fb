/** One logged food, as the diet service lists it. */
export interface FoodEntry {
  id?: string;
  userId?: string;
  /** ISO date-time of the meal. */
  insertedFor?: string;
  /** The meal category. */
  dietGroup?: string;
  /** The dish; a food logged with a photo has none, and is named by `description`. */
  dietObject?: { id?: string; dishVariation?: string; [detail: string]: unknown } | null;
  description?: string | null;
  [detail: string]: unknown;
}

export interface FoodCategory {
  category?: string;
  time?: string;
  [detail: string]: unknown;
}

export interface FoodGraph {
  totalData?: unknown;
  [series: string]: unknown;
}

export interface DishSize {
  name?: string;
  imageLink?: string;
}
