import type { Catalogue } from '@/routes';
import type { MealPlanItem } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    DailyPlan: undefined;
    SelectedDailyPlan: { date: Date | string };
    Diet: {
      /** The meal's dishes; the first one gives the meal's name and time. */
      item: MealPlanItem[];
      screenName?: string;
      /** Whether portions can be logged. */
      addFood?: boolean;
      selectedDate: Date | string;
    };
  }
}

export const dailyPlanRoutes: Catalogue = {
  DailyPlan: () => import('./DailyPlan'),
  SelectedDailyPlan: () => import('./SelectedDailyPlan'),
  Diet: () => import('./PlannedMeal'),
};
