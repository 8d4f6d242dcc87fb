/*
 * Holds the meal being logged, the foods and pictures to choose from, and the diary and graph
 * data, so that one food screen can pick up where another stopped. Each action type in the table
 * at the end is tied to one field. The slice outlives `RESETALL` but not a sign-out, after which
 * it starts from `initial`.
 */
import type { FoodListItem } from '@/domain/food/foodItems';
import type { MealTime } from '@/domain/food/mealChoice';
import type { EnteredFoodItem, MealCategory, FoodGraphRecord, PortionPicture } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** The meal that the next food is logged for. */
interface MealChoice {
  /** Whoever reads it asks `mealTime`, which also knows what to do without one. */
  time?: MealTime;
  category?: string;
  type?: string;
}

/** What the food-logging screens hand to each other. */
interface FoodLibraryState {
  addFoodType: MealChoice;
  showFoodTypeModal: boolean;
  foodCategories: MealCategory[];
  dailyFoodData: EnteredFoodItem[];
  /**
   * Each period has its own field, so loading one graph doesn't overwrite another.
   */
  weeklyFoodGraph: FoodGraphRecord;
  monthlyFoodGraph: FoodGraphRecord;
  yearlyFoodGraph: FoodGraphRecord;
  foodMeasurements: PortionPicture[];
  /** The entry that a "food approved" notification named. */
  verifiedDietId: string;
  lastsuggestadded: FoodListItem[];
  suggestdata: FoodListItem[];
  /**
   * Starts as an empty string, so check for a number before calculating with it.
   */
  maxcalval: string | number;
  addsuggestfood: Partial<FoodListItem>;
  storelastmeal: string;
  storefoodgraph: '' | 'yes';
  recentSearchList: object[];
}

/**
 * `type` is left out on purpose of the optional field: readers get undefined for it, but empty
 * strings for `time` and `category`.
 */
const initial: FoodLibraryState = {
  addFoodType: { time: '', category: '' },
  showFoodTypeModal: false,
  foodCategories: [],
  dailyFoodData: [],
  weeklyFoodGraph: {},
  monthlyFoodGraph: {},
  yearlyFoodGraph: {},
  foodMeasurements: [],
  verifiedDietId: '',
  lastsuggestadded: [],
  suggestdata: [],
  maxcalval: '',
  addsuggestfood: {},
  storelastmeal: '',
  storefoodgraph: '',
  recentSearchList: [],
};

export const foodLibraryReducer = fieldReducer(initial, {
  ADDFOODTYPE: 'addFoodType',
  SETFOODTYPE: 'showFoodTypeModal',
  FOODCATEGORIES: 'foodCategories',
  DAILYFOODDATA: 'dailyFoodData',
  WEEKLYFOODGRAPH: 'weeklyFoodGraph',
  MONTHLYFOODGRAPH: 'monthlyFoodGraph',
  YEARLYFOODGRAPH: 'yearlyFoodGraph',
  GET_MEASUREMENTS: 'foodMeasurements',
  VERIFIED_DIET: 'verifiedDietId',
  LASTSUGGESTADDED: 'lastsuggestadded',
  SUGGESTDATA: 'suggestdata',
  STOREMAXCALVAL: 'maxcalval',
  STOREADDSUGGESTFOOD: 'addsuggestfood',
  STORELASTMEAL: 'storelastmeal',
  STOREFOODGRAPH: 'storefoodgraph',
  RECENTSEARCHLIST: 'recentSearchList',
});
