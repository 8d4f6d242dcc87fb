/*
 * Draws the icon of a meal's group on a pale round ground.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import type { MealGroup } from '@/domain/food/mealChoice';

/**
 * Typed as a full record, so a new `MealGroup` without an icon fails the type check.
 */
const icons: Record<MealGroup, IconName> = {
  breakfast: 'weather-sunny',
  lunch: 'food',
  dinner: 'weather-night',
  snack: 'food-apple-outline',
  water: 'cup-water',
  others: 'food',
  sup: 'moon-waning-crescent',
  beverage: 'glass-cocktail',
};

/** The picture of a kind of meal. */
export const MealIcon = ({ group }: { group: MealGroup }) => (
  <View style={styles.picture}>
    <Icon name={icons[group]} size={24} colour={colorSchemes.qvBlue} />
  </View>
);

/**
 * The radius is half the side, which makes a circle. `AddTypeModal` leaves the same width of 44
 * free for a meal without a category, so that names line up.
 */
const styles = StyleSheet.create({
  picture: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E4F3F6',
  },
});
