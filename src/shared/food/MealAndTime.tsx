/*
 * Shows a meal and its time as two chips, each opening a popup to change it. The two changes
 * travel differently: a new time is handed to the page through `onTime`, whereas a new meal is
 * written to the store by `AddTypeModal`. The page therefore has to pass the stored meal back in
 * as `meal` for the chip to show it.
 */
import { endOfDay } from 'date-fns/endOfDay';
import { max } from 'date-fns/max';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { DatePicker, DateTimePicker } from '@/components/DateTimePicker';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import type { MealOfPerson } from '@/domain/foodItems';
import { mealDayAndClock, onDay } from '@/domain/mealChoice';
import { AddTypeModal } from './AddTypeModal';

export interface MealAndTimeProps {
  meal: MealOfPerson;
  onTime: (time: Date) => void;
  /** The page's name, as the popup knows it. */
  screenName: string;
  /** Chooses the day alone, and keeps the time of day. */
  dayOnly?: boolean;
  /**
   * Writes the time on its chip, and so also what a screen reader says.
   */
  timeText?: (time: Date) => string;
}

/**
 * The label is only spoken, as in "Meal: Dinner"; the chip itself shows just the text.
 */
function Chip({ label, text, onPress }: { label: string; text: string; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${text}`}
      onPress={onPress}
      style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
    >
      <CustomText desc={text} p1 semibold numberOfLines={1} textColor={colorSchemes.white} style={styles.text} />
      <Icon name="chevron-down" size={20} colour={colorSchemes.white} />
    </Pressable>
  );
}

/** The meal that food is logged for and its time, both to be changed. Stands below a page's title. */
export function MealAndTime({
  meal,
  onTime,
  screenName,
  dayOnly = false,
  timeText = mealDayAndClock,
}: MealAndTimeProps) {
  // One value for both popups, so that they can't be open together.
  const [open, setOpen] = useState<'meal' | 'time'>();
  const Picker = dayOnly ? DatePicker : DateTimePicker;
  return (
    <View style={styles.row}>
      <Chip label="Meal" text={meal.category || 'Select your meal'} onPress={() => setOpen('meal')} />
      <Chip label="Time" text={timeText(meal.time)} onPress={() => setOpen('time')} />
      <AddTypeModal
        showTypeModal={open === 'meal'}
        date={meal.time}
        screenName={screenName}
        handleModal={() => setOpen(undefined)}
      />
      {open === 'time' && (
        <Picker
          title="Pick a date"
          value={meal.time}
          // A meal that lies ahead can still be moved within its day.
          latest={endOfDay(max([new Date(), meal.time]))}
          onCancel={() => setOpen(undefined)}
          onConfirm={(chosen) => {
            setOpen(undefined);
            // With `dayOnly` just the day is taken from the choice: a meal of 4 March at 19:45
            // moved to 2 March stays at 19:45. Otherwise the chosen moment is passed on unchanged.
            onTime(dayOnly ? new Date(onDay(meal.time.toISOString(), chosen)) : chosen);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 10,
    paddingHorizontal: 16,
    paddingBottom: 14,
  },
  chip: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: 'rgba(255, 255, 255, 0.18)',
  },
  pressed: { opacity: 0.7 },
  text: { flexShrink: 1 },
});
