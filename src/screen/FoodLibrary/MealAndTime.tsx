import { endOfDay } from 'date-fns/endOfDay';
import { max } from 'date-fns/max';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { DatePicker, DateTimePicker } from '@/components/pickers/DateTimePicker';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import type { MealOfPerson } from '@/domain/food/foodItems';
import { mealDayAndClock, mealName } from '@/domain/food/mealChoice';
import { AddTypeModal } from '@/shared/food/AddTypeModal';

interface MealAndTimeProps {
  meal: MealOfPerson;
  onTime: (time: Date) => void;
  /** Called when a meal was chosen, be it the same again. */
  onMeal?: () => void;
  /** The page's name, as the popup knows it. */
  screenName: string;
  /** Chooses the day alone, and keeps the time of day. */
  dayOnly?: boolean;
  /** Stands in a white form, with headings, in place of below a page's title. */
  inForm?: boolean;
  timeText?: (time: Date) => string;
}

interface ChipProps {
  label: string;
  text: string;
  inForm: boolean;
  onPress: () => void;
}

function Chip({ label, text, inForm, onPress }: ChipProps) {
  const colour = inForm ? colorSchemes.black : colorSchemes.white;
  const chip = (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${text}`}
      onPress={onPress}
      style={({ pressed }) => [styles.chip, inForm && styles.onWhite, pressed && styles.pressed]}
    >
      <CustomText desc={text} p2 semibold numberOfLines={1} textColor={colour} style={styles.text} />
      <Icon name={inForm ? 'pencil-outline' : 'chevron-down'} size={20} colour={colour} />
    </Pressable>
  );
  if (!inForm) return chip;
  return (
    <View style={styles.field}>
      <CustomText desc={label} p2 semibold textColor={colorSchemes.greyBlack} />
      {chip}
    </View>
  );
}

/** The meal that food is logged for and its time, both to be changed. Stands below a page's title. */
export function MealAndTime({
  meal,
  onTime,
  onMeal,
  screenName,
  dayOnly = false,
  inForm = false,
  timeText = mealDayAndClock,
}: MealAndTimeProps) {
  const [open, setOpen] = useState<'meal' | 'time'>();
  const Picker = dayOnly ? DatePicker : DateTimePicker;
  return (
    <View style={[styles.row, !inForm && styles.belowTitle]}>
      <Chip
        label="Meal"
        text={(inForm ? mealName(meal.category) : meal.category) || 'Select your meal'}
        inForm={inForm}
        onPress={() => setOpen('meal')}
      />
      <Chip label="Date/time" text={timeText(meal.time)} inForm={inForm} onPress={() => setOpen('time')} />
      <AddTypeModal
        showTypeModal={open === 'meal'}
        date={meal.time}
        screenName={screenName}
        handleModal={(reason) => {
          setOpen(undefined);
          if (reason !== 'close') onMeal?.();
        }}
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
            onTime(chosen);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  belowTitle: { paddingHorizontal: 16, paddingBottom: 14 },
  field: { flexGrow: 1, gap: 6 },
  chip: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    minHeight: 44,
    paddingLeft: 14,
    paddingRight: 10,
    borderRadius: 22,
    backgroundColor: 'rgba(255, 255, 255, 0.18)',
  },
  onWhite: { justifyContent: 'space-between', backgroundColor: colorSchemes.whiteFour },
  pressed: { opacity: 0.7 },
  text: { flexShrink: 1 },
});
