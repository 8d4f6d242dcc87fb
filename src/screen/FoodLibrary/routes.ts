import type { FoodListItem } from '@/domain/food/foodItems';
import { pagesOf, type Catalogue } from '@/routes';
import type { DishRecord, EnteredFoodItem } from '@/services/records';

/** Who opened the search; the goal overview gets the person back. */
type FoodOpener = 'suggest' | 'addsuggest' | 'GoalOverview';

declare module '@/routes' {
  interface Routes {
    MyFoodTracker: undefined;
    FoodSearch:
      | {
          fromScreen?: FoodOpener;
          type?: 'Add';
          /** Dishes that were chosen on the way here. */
          chosen?: FoodListItem[];
          sendprops?: unknown;
        }
      | undefined;
    AddNewFood: {
      slectedFood: DishRecord;
      type: 'Add' | 'Edit';
      quantity: string | number;
      /** The entry to change. */
      dietId?: string;
      /** A place among the dish's sizes; 0 or less is the first. */
      size: number;
    };
    AddToLibrary: {
      searchText: string;
      foodlistStatus?: string;
      /** Dishes are ticked in the search that still wait to be logged. */
      searchGoesOn?: boolean;
    };
    AddFoodItemPhoto: {
      type: 'Add' | 'Edit';
      fromScreen?: string;
      /** The photographed meal to change. */
      editdata?: EnteredFoodItem;
      /** A picture that was taken on the way here. */
      picture?: string;
    };
    Measurement: undefined;
    AddBeverage: undefined;
    FoodShow: { type?: string; fromScreen?: string } | undefined;
    FoodSelect: undefined;
    AddFoodItem: undefined;
    UploadFoodPhoto: undefined;
  }
}

const page = pagesOf(() => import('./pages'));

export const foodLibraryRoutes: Catalogue = {
  MyFoodTracker: page('MyFoodTracker'),
  FoodSearch: page('FoodSearch'),
  AddNewFood: page('AddNewFood'),
  AddToLibrary: page('AddToLibrary'),
  AddFoodItemPhoto: page('AddFoodItemPhoto'),
  Measurement: page('Measurement'),
  AddBeverage: page('AddBeverage'),
  FoodShow: page('FoodShow'),
  FoodSelect: page('FoodSelect'),
  AddFoodItem: page('AddFoodItem'),
  UploadFoodPhoto: page('UploadFoodPhoto'),
};
