/** A nutrient or an energy: numbers come as texts in the day's log. */
export interface Amount {
  value?: number | string | null;
  unit?: string;
}

export type Nutrient = 'calories' | 'carbs' | 'fat' | 'protein';

/** One portion that a dish is measured in, with what it holds. */
export interface DishSize extends Partial<Record<Nutrient, Amount | null>> {
  name?: string;
  count?: number | string | null;
  /** Address of a picture that shows the portion. */
  measurement?: string;
}

/** A dish of the food library. */
export interface DishRecord {
  id?: string;
  dishVariation?: string;
  /** "APPROVED", or how far the check of a suggested dish has come. */
  foodStatus?: string;
  /** What is already logged of it for the meal and day that were asked about. */
  selectedQuantity?: number | null;
  sizes?: DishSize[] | null;
}

/** One dish eaten at one meal, as it is sent. */
export interface FoodEntry {
  dietGroup: string;
  dietObjectId: string;
  /** ISO date-times in UTC: the meal's, and when the food was eaten. */
  dietTime: string;
  insertedFor: string;
  quantity: number;
  size: string;
  userId: string;
}

/** A meal that was photographed, as it is sent. */
export interface PhotoFoodEntry {
  userId: string;
  insertedFor: string;
  dietObjectId: null;
  quantity: '1';
  size: '';
  dietTime: string;
  dietGroup: string;
  additionalComment: string;
  description: string;
  imageUrl: string;
}

/** One logged food, as the diet service lists it. */
export interface EnteredFoodItem {
  id?: string;
  userId?: string;
  dietGroup?: string | null;
  /** ISO date-time that the food is logged for. */
  insertedFor?: string;
  dietTime?: string;
  /** The very instant, where the date was that of clocks elsewhere. Not every server tells it. */
  eatenAt?: string;
  quantity?: number | string | null;
  size?: string | null;
  /** 1 for a favourite. */
  favourite?: number;
  /** The dish; a photographed meal has none, and is named by `description`. */
  dietObject?: DishRecord | null;
  description?: string | null;
  additionalComment?: string | null;
  imageUrl?: string | null;
}

export interface FavouriteRecord {
  userId?: string;
  dietObjectId?: string;
  dishVariation?: string;
  dietObject?: DishRecord | null;
}

/** What was eaten at a meal on recent days, and what is suggested for it. */
export interface MealSuggestionReply {
  dietGroupHistoryInRange?: { dateString?: string; dietObjectId?: string; dietObject?: DishRecord | null }[] | null;
  suggestedFoodList?: DishRecord[] | null;
}

export interface MealCategory {
  name?: string;
  category?: string;
  time?: string;
  [detail: string]: unknown;
}

/** An average day's share of one meal. */
export type MealAverage = { key?: string } & Partial<Record<Nutrient, Amount | null>>;

/** What was eaten in one slot of a period. */
export type FoodGraphTotal = { time?: string | number } & Partial<Record<Nutrient, Amount | null>>;

export interface FoodGraphRecord {
  totalData?: FoodGraphTotal[] | null;
  overviewResults?: MealAverage[] | null;
}

/** A kind of portion, with a picture of it. */
export interface PortionPicture {
  name?: string;
  imageLink?: string;
}

export interface PortionGuideGroup {
  category?: string;
  src?: string[] | null;
}

/** A dish that a participant misses in the library. */
export interface FoodSuggestionRequest {
  dishName: string;
  dishVariation: string;
  dishNameLower: string;
  createdAt: string;
  updatedAt: string;
  dishVariationLower: string;
  url: string;
  description: string;
  createdBy: string;
  quantity: number;
  size: string;
  dietTime: string;
  dietGroup: string;
}
