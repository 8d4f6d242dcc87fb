import { format } from 'date-fns/format';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useLoaded } from '@/components/useLoaded';
import { itemOfSuggestion, foodToggled } from '@/domain/food/foodItems';
import type { FoodListItem } from '@/domain/food/foodItems';
import { mealKey } from '@/domain/food/foodSubmission';
import { grouped } from '@/domain/basics/grouped';
import { mealTime } from '@/domain/food/mealChoice';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { tellFailure } from '@/services/ask';
import { showToast } from '@/services/notices';
import { getMealSuggestions } from '@/services/requests/food';
import { useMeal } from '@/shared/food/useMeal';
import { useAppDispatch } from '@/store';
import { storeLastMeal, storeLastSuggestadded, storeSuggestData } from '@/store/actions';
import { FoodBar } from './FoodBar';
import { FoodPage } from './FoodPage';
import { Hint } from './MealChoices';

/** A dish to tick, in a row that wraps. */
function Chip({ item, chosen, onPress }: { item: FoodListItem; chosen: boolean; onPress: () => void }) {
  const colour = chosen ? colorSchemes.white : '#2D2D2D';
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={item.dishVariation}
      aria-checked={chosen}
      onPress={onPress}
      style={[styles.chip, chosen && styles.chosen]}
    >
      <CustomText desc={item.dishVariation} p1 semibold textColor={colour} style={styles.name} />
      <Icon name={chosen ? 'check' : 'plus'} size={18} colour={colour} />
    </Pressable>
  );
}

/** What was eaten at a meal lately and what is suggested for it, to be ticked. */
export default function SuggestedDishes() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { fromScreen } = useRouteParameters('FoodShow');
  const [meal] = useMeal();
  const { userId, category } = meal;
  const [ticked, setTicked] = useState<FoodListItem[]>([]);
  const landed = useEffectEvent(() => captureEvent('FoodEntry_Text_Screen_Landed'));
  useEffect(() => landed(), [category]);

  const reply = useLoaded(
    userId && category ? mealKey(meal) : undefined,
    () => getMealSuggestions({ userId, dietGroup: category, date: meal.time }),
    { onAnswer: (answer) => answer.status !== undefined && tellFailure(answer) },
  );
  const suggested = (reply.value?.suggestedFoodList ?? []).map((dish) => itemOfSuggestion(meal, dish));
  const recent = (reply.value?.dietGroupHistoryInRange ?? []).flatMap(
    ({ dateString, dietObjectId = '', dietObject }) =>
      dietObject ? [{ day: dateString ?? '', item: { ...itemOfSuggestion(meal, dietObject), dietObjectId } }] : [],
  );
  const lists = [
    ...[...grouped(recent, ({ day }) => day)].map(([day, entries]) => ({
      title: format(mealTime(day), 'do MMMM, EEEE '),
      items: entries.map(({ item }) => item),
    })),
    ...(suggested.length > 0 ? [{ title: `Suggested ${category} Items`, items: suggested }] : []),
  ];
  const isTicked = ({ dietObjectId }: FoodListItem) => ticked.some((one) => one.dietObjectId === dietObjectId);

  const submit = () => {
    captureEvent('FoodEntry_Text_Items_Selected');
    dispatch(storeLastSuggestadded(ticked));
    dispatch(storeSuggestData(suggested.filter((item) => !isTicked(item))));
    dispatch(storeLastMeal(category));
    if (ticked.length === 0) return showToast('Please add food items');
    navigation.navigate('FoodSearch', {
      fromScreen: fromScreen === 'GoalOverview' ? 'GoalOverview' : 'addsuggest',
      type: 'Add',
      chosen: ticked,
    });
  };
  const search = () => {
    captureEvent('FoodEntry_Text_Search_Clicked');
    setTicked([]);
    navigation.navigate('FoodSearch', { fromScreen: 'suggest', type: 'Add' });
  };

  return (
    <FoodPage
      title={category}
      onBack={navigation.goBack}
      bar={
        <>
          <Button label="Search food items" kind="link" onPress={search} />
          <FoodBar label="Submit" onPress={submit} />
        </>
      }
    >
      {reply.loading && <Spinner colour={colorSchemes.topaz} />}
      {!reply.loading && lists.length === 0 && <Hint text="Please click on search food items" />}
      {lists.map(({ title, items }) => (
        <View key={title} style={styles.list}>
          <CustomText accessibilityRole="header" desc={title} h5 bold textColor={colorSchemes.black} />
          <View style={styles.chips}>
            {items.map((item) => (
              <Chip
                key={item.dietObjectId}
                item={item}
                chosen={isTicked(item)}
                onPress={() => setTicked(foodToggled(ticked, item))}
              />
            ))}
          </View>
        </View>
      ))}
    </FoodPage>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    maxWidth: '100%',
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: '#F5F5F5',
  },
  chosen: { backgroundColor: colorSchemes.topaz },
  name: { flexShrink: 1 },
});
