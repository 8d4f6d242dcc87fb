import { loggingTime } from '@/domain/lifePlanDay';
import type { PlanEntry } from '@/domain/lifePlanDay';
import type { AppNavigation } from '@/routes';
import { addFoodType } from '@/store/actions';
import type { AppDispatch } from '@/store';

/** Opens the food logger for a planned meal of the given day. */
export function logPlannedMeal(
  meal: Pick<PlanEntry, 'time' | 'mealType'> | undefined,
  day: Date,
  dispatch: AppDispatch,
  navigation: AppNavigation,
) {
  dispatch(addFoodType({ time: loggingTime(meal, day), category: meal?.mealType ?? '' }));
  navigation.navigate('FoodSearch', { fromScreen: 'suggest', type: 'Add' });
}
