import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { mealGroupOfLog, mealName } from '@/domain/food/mealChoice';
import type { EnteredFoodItem } from '@/services/records';
import { MealIcon } from '@/shared/food/MealIcon';
import { FoodDetailsView } from './FoodDetailsView';
import type { FoodActions } from './FoodDetailsView';

/** What was logged for one meal of the day. */
export const MealLog = ({ meal, foods, ...actions }: { meal: string; foods: EnteredFoodItem[] } & FoodActions) => (
  <View style={styles.meal}>
    <View style={styles.head}>
      <MealIcon group={mealGroupOfLog(meal)} />
      <CustomText accessibilityRole="header" desc={mealName(meal)} h4 bold textColor={colorSchemes.black} />
    </View>
    {foods.map((food, place) => (
      <FoodDetailsView key={food.id ?? place} food={food} {...actions} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  meal: { paddingVertical: 14, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
