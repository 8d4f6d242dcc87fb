import { format } from 'date-fns/format';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LoadNotice } from '@/components/LoadNotice';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { dayWindow } from '@/domain/time/dateWindows';
import { calculateDailyData } from '@/domain/day/daySummary';
import { grouped } from '@/domain/basics/grouped';
import { mealTime } from '@/domain/food/mealChoice';
import { isKZTUser } from '@/domain/people/partners';
import { sizePlace } from '@/domain/food/portions';
import { useAppNavigation } from '@/routes';
import { tellFailure } from '@/services/ask';
import { showToast } from '@/services/notices';
import type { EnteredFoodItem } from '@/services/records';
import {
  addEnteredFoodAsFav,
  deleteEnteredFood,
  getBurnedCalories,
  getEnteredFoodItems,
  removeEnteredFoodAsFav,
} from '@/services/requests/food';
import { useAppDispatch, useAppSelector } from '@/store';
import { addFoodType, storeDailyFood } from '@/store/actions';
import { loadGoals, shownLifePlan, shownProfile } from '@/store/selectors';
import { MealLog } from './MealLog';

const byTime = (foods: readonly EnteredFoodItem[]) =>
  [...foods].sort((one, other) => mealTime(one.insertedFor).getTime() - mealTime(other.insertedFor).getTime());

/** Everything that was eaten on a day, by meals, and for some what was burned. */
export function DailyFoodView({ date }: { date: Date }) {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  const { id: userId = '', email = '' } = useAppSelector(shownProfile) ?? {};
  const plan = useAppSelector((state) => shownLifePlan(state)?.lifePlanRequests);
  const withActivity = useAppSelector((state) => isKZTUser(state.product));
  const [deleted, setDeleted] = useState<(string | undefined)[]>([]);
  const [startTime, endTime] = dayWindow(date);
  const day = format(date, 'yyyy-MM-dd');

  const entries = useLoaded(
    userId ? `${userId}/${day}` : undefined,
    async () => {
      const answer = await getEnteredFoodItems({ userId, startTime, endTime });
      return answer.ok ? { ...answer, body: byTime(answer.body) } : answer;
    },
    {
      onFocus: true,
      onAnswer: (answer) => (answer.ok ? dispatch(storeDailyFood(answer.body)) : tellFailure(answer)),
    },
  );
  const burned = useLoaded(
    email ? `${email}/${day}` : undefined,
    async () => {
      const answer = await getBurnedCalories({ email, startTime, endTime });
      return answer.ok
        ? { ...answer, body: calculateDailyData({ burnCaloriesData: answer.body }, loadGoals(plan)).calBurnedActual }
        : answer;
    },
    { onFocus: true, onAnswer: tellFailure },
  );
  const burnedCalories = Math.trunc(burned.value ?? 0);
  const foods = entries.value?.filter(({ id }) => !deleted.includes(id));

  const edit = (food: EnteredFoodItem) => {
    dispatch(addFoodType({ time: food.insertedFor, category: food.dietGroup ?? '' }));
    const { dietObject, id = '' } = food;
    // Above this log, also where a form that was left halfway lies beneath it.
    if (dietObject) {
      navigation.push('AddNewFood', {
        slectedFood: dietObject,
        type: 'Edit',
        quantity: food.quantity ?? 1,
        dietId: id,
        size: sizePlace(dietObject.sizes, food.size),
      });
    } else {
      navigation.push('AddFoodItemPhoto', { type: 'Edit', editdata: food });
    }
  };
  const remove = async (food: EnteredFoodItem) => {
    const answer = await deleteEnteredFood({ userId: food.userId ?? userId, dietId: food.id ?? '' });
    if (answer.ok) {
      showToast(`${food.dietObject ? food.dietObject.dishVariation : food.description} deleted successfully`);
      setDeleted((ids) => [...ids, food.id]);
    }
    conclude(answer, { what: 'meal', done: 'deleted' });
    await entries.reload();
  };
  const markFavourite = async (food: EnteredFoodItem) => {
    const favourite = { userId: food.userId ?? userId, foodId: food.dietObject?.id ?? '' };
    const adds = food.favourite !== 1;
    const answer = await (adds ? addEnteredFoodAsFav(favourite) : removeEnteredFoodAsFav(favourite));
    if (answer.ok) showToast(adds ? 'Added to Favourites' : 'Removed from Favourites');
    conclude(answer, { what: 'list of favourites', done: 'changed' });
    await entries.reload();
  };

  return (
    <View style={styles.panel}>
      <LoadNotice load={entries} failure="The food of this day couldn't be loaded." />
      {foods?.length === 0 && burnedCalories <= 0 && (
        <CustomText desc="No records" h5 regular center textColor={colorSchemes.greyBlack} style={styles.empty} />
      )}
      {[...grouped(foods ?? [], ({ dietGroup }) => dietGroup ?? '')].map(([meal, ofMeal]) => (
        <MealLog key={meal} meal={meal} foods={ofMeal} onEdit={edit} onDelete={remove} onFavourite={markFavourite} />
      ))}
      {withActivity && burnedCalories > 0 && (
        <View style={styles.activity}>
          <View style={styles.head}>
            <Icon name="run" size={32} colour={colorSchemes.orangeish} />
            <CustomText accessibilityRole="header" desc="Activity" h4 bold textColor={colorSchemes.black} />
          </View>
          <View style={styles.card}>
            <CustomText desc="Calories" p3 semibold textColor={colorSchemes.greyBlack} />
            <CustomText desc={`${burnedCalories} kcal`} p2 bold textColor={colorSchemes.black} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { minHeight: 200, paddingBottom: 100 },
  empty: { paddingVertical: 48 },
  activity: { gap: 12, paddingVertical: 14, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  card: { alignSelf: 'flex-start', padding: 12, borderRadius: 12, backgroundColor: colorSchemes.iceBlue },
});
