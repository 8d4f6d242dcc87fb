import type { FoodListItem } from '@/domain/food/foodItems';
import type { Catalogue } from '@/routes';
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

export const foodLibraryRoutes: Catalogue = {
  MyFoodTracker: () => import('./MyFoodTracker'),
  FoodSearch: () => import('./FoodSearch'),
  AddNewFood: () => import('./LogDish'),
  AddToLibrary: () => import('./ProposeDish'),
  AddFoodItemPhoto: () => import('./LogByPhoto'),
  Measurement: () => import('./PortionGuide'),
  AddBeverage: () => import('./AddBeverage'),
  FoodShow: () => import('./SuggestedDishes'),
  FoodSelect: () => import('./SuggestedQuantities'),
  AddFoodItem: () => import('./QuickLog'),
  UploadFoodPhoto: () => import('./ChooseMealPhoto'),
};
