/*
 * Lets a person pick one of the day's meals and puts it in the store, from where the food screens
 * read it. `Meals` loads and lists the categories, `Steps` turns the pressed one into a meal with
 * a time, and `TimeStep` follows only for "GoalOverview". The popup ends in one of two ways:
 * `handleModal()` after a choice, or `handleModal('close')` after a tap outside. `Steps` is
 * mounted only while the popup shows, which is what resets it to the list.
 */
import { endOfDay } from 'date-fns/endOfDay';
import { format } from 'date-fns/format';
import { isFuture } from 'date-fns/isFuture';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useIsSmallPhone } from '@/components/appWindow';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { DateTimePicker } from '@/components/pickers/DateTimePicker';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { LoadFailure } from '@/components/LoadFailure';
import { PopupCard } from '@/components/popups/PopupCard';
import { Spinner } from '@/components/Spinner';
import { useLoaded } from '@/components/useLoaded';
import { colorSchemes } from '@/components/theme';
import { dayLabel } from '@/domain/time/timeText';
import { keptOnDay, mealClock, mealGroup, meantMeal, onDay } from '@/domain/food/mealChoice';
import { tellFailure } from '@/services/ask';
import type { MealCategory } from '@/services/records';
import { getFoodCategoriesv2 } from '@/services/requests/food';
import { useAppDispatch } from '@/store';
import { addFoodType, setFoodTypeModal, storeFoodCategories } from '@/store/actions';
import { MealIcon } from './MealIcon';
import { useMeal, useParticipantId } from './useMeal';

interface AddTypeModalProps {
  showTypeModal: boolean;
  /** Called without a reason when a meal was chosen, with "close" when the popup was dismissed. */
  handleModal: (reason?: 'close') => void;
  /** The day onto which the chosen meal's time is moved; without one it is today. */
  date?: Date;
  /** "GoalOverview" asks for the time too. */
  screenName?: string;
  /** Whether the page has another popup open, which is told when this one is dismissed. */
  open?: boolean;
  handleOtherModal?: () => void;
}

/** The meals of a day to choose from, loaded when they appear. */
function Meals({ onChoose }: { onChoose: (category: MealCategory) => void }) {
  const dispatch = useAppDispatch();
  const userId = useParticipantId();
  // On a small phone the last of seven meals would hide below the popup's edge.
  const minHeight = useIsSmallPhone() ? 50 : 60;
  // The participant's id is the key of the load; an empty id is turned into undefined so that it
  // isn't taken for a real one.
  const meals = useLoaded(userId || undefined, async () => {
    const answer = await getFoodCategoriesv2({ userId });
    // An empty or failed answer leaves the categories already in the store as they are.
    if (answer.ok && answer.body.length > 0) dispatch(storeFoodCategories(answer.body));
    tellFailure(answer);
    return answer;
  });
  // Sorts a copy, because `sort` would change the loaded array in place. Times are compared as
  // text, and a category without one comes first.
  const byTime = [...(meals.value ?? [])].sort((one, other) => (one.time ?? '').localeCompare(other.time ?? ''));

  return (
    <>
      <CustomText accessibilityRole="header" desc="Select your meal" h4 bold center textColor={colorSchemes.black} />
      <View>
        {byTime.map((category) => {
          const clock = mealClock(category.time);
          // With a clock this reads "Dinner (7:45 pm)"; an empty clock adds no brackets.
          const text = `${category.category ?? ''}${clock && ` (${clock})`}`;
          return (
            <Pressable
              key={category.name ?? text}
              accessibilityRole="button"
              onPress={() => onChoose(category)}
              style={({ pressed }) => [styles.meal, { minHeight }, pressed && styles.pressed]}
            >
              {category.category ? (
                <MealIcon group={mealGroup(category.category)} />
              ) : (
                <View style={styles.noPicture} />
              )}
              <CustomText desc={text} h5 semibold textColor={colorSchemes.black} style={styles.name} />
            </Pressable>
          );
        })}
        {meals.value?.length === 0 && (
          <CustomText desc="No categories" p1 regular center textColor={colorSchemes.greyBlack} />
        )}
        {meals.loading && <Spinner />}
      </View>
      {meals.failure !== undefined && !meals.loading && (
        <LoadFailure text="Your meals couldn't be loaded." onRetry={meals.reload} />
      )}
    </>
  );
}

/** The time of the chosen meal, to be confirmed or changed. */
function TimeStep({ onContinue }: { onContinue: () => void }) {
  // Reads the meal back from the store, so `Steps` must have stored it before this step appears.
  const [{ category, time }, move] = useMeal();
  const [changing, setChanging] = useState(false);
  return (
    <>
      <View style={styles.clock}>
        <Icon name="clock-outline" size={64} colour={colorSchemes.qvBlue} />
      </View>
      <CustomText
        accessibilityRole="header"
        desc={`Select time of your ${category}`}
        h4
        bold
        center
        textColor={colorSchemes.black}
      />
      <View style={styles.time}>
        <CustomText
          desc={`${dayLabel(time)}, ${format(time, 'hh:mm aaa')}`}
          h5
          semibold
          textColor={colorSchemes.black}
          style={styles.name}
        />
        <IconButton
          icon="pencil-outline"
          label="Change the time"
          colour={colorSchemes.white}
          onPress={() => setChanging(true)}
          style={styles.edit}
        />
      </View>
      <Button label="Continue" onPress={onContinue} />
      {changing && (
        <DateTimePicker
          title="Pick a date"
          value={time}
          latest={endOfDay(new Date())}
          onCancel={() => setChanging(false)}
          onConfirm={(chosen) => {
            setChanging(false);
            // Stores the new time, which comes back through `useMeal` and changes the text above.
            // The step stays open until "Continue".
            move(chosen);
          }}
        />
      )}
    </>
  );
}

/** What the popup shows: made anew at each opening, so that it begins with the list. */
function Steps({ date, screenName, handleModal }: Omit<AddTypeModalProps, 'showTypeModal'>) {
  const dispatch = useAppDispatch();
  const [asksTime, setAsksTime] = useState(false);

  // Stores the meal before going on, since both the time step and the caller's next page may read
  // it from there.
  const choose = (category: MealCategory) => {
    // Lowers the store's request for a meal; `LogFood` reads that flag on focus and would
    // otherwise ask again.
    dispatch(setFoodTypeModal(false));
    const time = date ? onDay(category.time, date) : keptOnDay(category.time, new Date());
    // Whoever is at a meal that lies ahead has chosen its day.
    const isDayChosen = date !== undefined && isFuture(date);
    // The new time replaces the category's own. For a day ahead it is stored as reckoned;
    // otherwise `meantMeal` has the last word on it.
    dispatch(addFoodType({ ...category, time: isDayChosen ? time : meantMeal(time) }));
    // For the goals page the popup stays open and `handleModal` waits for "Continue".
    if (screenName === 'GoalOverview') setAsksTime(true);
    else handleModal();
  };
  // The wrapper calls `handleModal` without arguments, so nothing handed to `onContinue` can be
  // taken for a reason.
  return asksTime ? <TimeStep onContinue={() => handleModal()} /> : <Meals onChoose={choose} />;
}

/** Asks which meal the next food entry belongs to. */
export function AddTypeModal({ showTypeModal, open = false, handleOtherModal, ...steps }: AddTypeModalProps) {
  const dispatch = useAppDispatch();
  // Leaves the chosen meal in the store: whoever taps outside during the time step has already
  // stored a meal, though the caller hears "close".
  const dismiss = () => {
    dispatch(setFoodTypeModal(false));
    steps.handleModal('close');
    if (open) handleOtherModal?.();
  };

  return (
    <PopupCard visible={showTypeModal} onTapOutside={dismiss} maxHeight="80%" style={styles.content}>
      {showTypeModal && <Steps {...steps} />}
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'stretch' },
  meal: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  pressed: { opacity: 0.6 },
  noPicture: { width: 44 },
  name: { flex: 1 },
  clock: { alignItems: 'center' },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    paddingLeft: 18,
    paddingRight: 8,
    borderRadius: 16,
    backgroundColor: colorSchemes.whiteSix,
  },
  edit: { borderRadius: 22, backgroundColor: colorSchemes.appButtonTheme },
});
