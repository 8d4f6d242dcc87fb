import { loggingTime, regimeOf } from '@/domain/day/lifePlanDay';
import type { LifePlanEvent, PlanEntry, Regime } from '@/domain/day/lifePlanDay';
import { meantMeal } from '@/domain/food/mealChoice';
import { useAppNavigation } from '@/routes';
import { useAppDispatch } from '@/store';
import { addFoodType } from '@/store/actions';

/** What the regimes are called in the names of recorded taps. */
export const countedAs: Record<Regime, string> = {
  dietRegime: 'Nutrition',
  fitnessRegime: 'Fitness',
  rxRegime: 'Medication',
  smregime: 'SelfAwareness',
};

interface Opening {
  /** One entry of an event that holds several. */
  entry?: PlanEntry;
  /** A day other than today. */
  day?: Date;
  /** Named to the page of readings. */
  screenName?: string;
}

/** Leads from a planned event to what it asks for: the food logger, the exercises, the day's doses or the readings. */
export function useOpenEvent() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();

  return (event: LifePlanEvent, { entry = event.data[0], day, screenName = '' }: Opening = {}) => {
    switch (regimeOf(event)) {
      case 'dietRegime': {
        const time = day ? loggingTime(entry, day) : meantMeal(loggingTime(entry, new Date()));
        dispatch(addFoodType({ time, category: entry?.mealType ?? '' }));
        return navigation.navigate('FoodSearch', { fromScreen: 'suggest', type: 'Add' });
      }
      case 'fitnessRegime':
        return navigation.navigate('ExerciseList', day && { selectedDate: day });
      case 'rxRegime':
        return navigation.navigate('EODSummary', { date: day ?? new Date(), type: 'Medication' });
      case 'smregime':
        return navigation.navigate('NewDeviceReading', { screenName });
    }
  };
}
