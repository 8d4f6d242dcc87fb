/*
 * Shows one meal of a plan in two modes. Without addFood it lists the dishes handed over by the
 * route. With addFood it loads suggestions for the participant, meal and day, and each row's
 * buttons lead to changePortion. That shows the new quantity at once, sends it, and puts the old
 * one back if the server refuses. The loaded value is the one place where quantities live, so
 * rows, buttons and heading follow from it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { LogFood } from '@/shared/food/LogFood';
import { useParticipantId } from '@/shared/food/useMeal';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { useLoaded } from '@/components/useLoaded';
import { useOnFocus } from '@/components/useOnFocus';
import { ScreenHeader } from '@/components/ScreenHeader';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { entryOf } from '@/domain/food/foodSubmission';
import { loggingTime } from '@/domain/day/lifePlanDay';
import { dayLabel } from '@/domain/time/timeText';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showConnectionAlert, SOMETHING_WENT_WRONG } from '@/services/connectionAlert';
import { showToast } from '@/services/notices';
import type { DishRecord } from '@/services/records';
import { addFood as logFood, getMealSuggestions } from '@/services/requests/food';
import { useAppDispatch, useAppSelector } from '@/store';
import { addFoodType, storeUpcomingEventData } from '@/store/actions';

/**
 * Half a portion is both the step of the buttons and the smallest quantity that a row shows as
 * logged.
 */
const STEP = 0.5;

/** "2.0" reads 2; other counts read as written. */
function portionCount(count: string | null | undefined): string {
  // The text is split at its points: "2.0" gives "2" and "0", so "2" is returned. "2.5" and "2.00"
  // stay as they are, and a missing count gives an empty text.
  const [whole = '', ...rest] = (count ?? '').split('.');
  return rest.join('.') === '0' ? whole : (count ?? '');
}

/** One meal of the plan: its dishes, and in add mode the portions eaten. */
export default function PlannedMeal() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  // A route without a date gets a new one at each render. That is harmless for loading, because
  // the key below holds the day without its clock.
  const { item = [], screenName, addFood, selectedDate = new Date() } = useRouteParameters('Diet');
  const userId = useParticipantId();
  const user = useAppSelector((state) => state.auth.user);
  const [logsFood, setLogsFood] = useState(false);
  // The route may carry the date as text, so it is turned into a Date before anything asks for its
  // parts.
  const day = new Date(selectedDate);
  const meal = item[0]?.mealType ?? '';
  // The first dish sets the clock for the whole meal. Every portion logged here gets this same
  // time, whichever row it comes from.
  const time = loggingTime(item[0], day);

  // The effect runs once, on arrival, and the effect event lets it read the current user without
  // listing it as a dependency, which would count the landing again when the user changes.
  const landed = useEffectEvent(() => captureEvent('DietScreen_Landed', user));
  useEffect(() => landed(), []);

  // The store is told which meal and time are being filled in, since the screens opened from here
  // don't get them as route parameters.
  useOnFocus(() => dispatch(addFoodType({ category: meal, time })));
  // The key names all that the request depends on. If one of the three were left out, dishes of
  // another meal, day or participant could pass for the current ones.
  const { value, loading, failure, reload, change } = useLoaded(
    `${userId}/${meal}/${day.toDateString()}`,
    () => getMealSuggestions({ userId, dietGroup: meal, date: day }),
    { onFocus: true },
  );
  const suggestions = value?.suggestedFoodList ?? [];

  // Changes the loaded list in place of a new request. Rows are matched by id, the other dishes
  // keep their objects, and a value without a list stays without one.
  const showQuantity = (dish: DishRecord, quantity: number | null) =>
    change(({ suggestedFoodList, ...rest }) => ({
      ...rest,
      suggestedFoodList: suggestedFoodList?.map((one) =>
        one.id === dish.id ? { ...one, selectedQuantity: quantity } : one,
      ),
    }));

  const changePortion = async (dish: DishRecord, wanted: number, done?: string) => {
    // The floor keeps a small portion from going negative: 0.25 less a step would be -0.25 and
    // becomes 0.
    const quantity = Math.max(wanted, 0);
    // Taken from the row as it was drawn when pressed. It must be read before the new quantity is
    // shown, as it is what a refusal brings back.
    const before = dish.selectedQuantity ?? null;
    // A row takes null, not 0, for "not logged". Going from 0.5 to 0 therefore shows null, and the
    // Add button returns.
    showQuantity(dish, quantity < STEP ? null : quantity);
    // A removal goes out as an entry too, with quantity 0. The size is the dish's first one, the
    // same that the row writes under the name.
    const entry = entryOf(
      { userId, category: meal, time: new Date(time) },
      { dietObjectId: dish.id ?? '', quantity, size: dish.sizes?.[0]?.name ?? '' },
    );
    const answer = await logFood([entry], [200, 201]);
    // The row is put right before the outcome is told, so the message never stands beside a
    // portion that wasn't stored.
    if (!answer.ok) showQuantity(dish, before);
    conclude(answer, {
      what: 'meal',
      // Steps between the first and the last portion pass no text and so end without a toast.
      then: () => done && showToast(done),
      // No status means that no reply came, which gets the connection alert. A reply with a
      // refusing status gets the general message.
      otherwise: ({ status }) => (status === undefined ? showConnectionAlert() : showToast(SOMETHING_WENT_WRONG)),
    });
  };

  // The first portion is the size's own count: "2.0" logs 2. A missing, unreadable or zero count
  // logs 1, since both NaN and 0 fall through to it.
  const add = (dish: DishRecord) =>
    changePortion(dish, Number(dish.sizes?.[0]?.count) || 1, `${dish.dishVariation} added`);

  const openDish = (dish: DishRecord) =>
    navigation.navigate('AddNewFood', {
      slectedFood: dish,
      type: 'Add',
      quantity: String(dish.selectedQuantity ?? 1),
      size: 0,
    });

  // The upcoming event is set back to "Overview" just for callers that gave a screenName, and
  // before the screen goes away.
  const leave = () => {
    if (screenName) dispatch(storeUpcomingEventData('Overview'));
    navigation.goBack();
  };

  const suggestionRow = (dish: DishRecord) => {
    const size = dish.sizes?.[0];
    const portion = `${size?.count ?? ''} ${size?.name ?? ''}`.trim();
    const name = dish.dishVariation?.trim() ?? '';
    // This one value decides the row's look: null gives a plain name with Add, a number gives a
    // bold name with Less, the quantity and More.
    const quantity = dish.selectedQuantity ?? null;
    // The button shows just an icon, so its spoken name joins the action and the dish. Without the
    // dish, each row's buttons would sound alike.
    const control = (icon: 'plus' | 'minus', label: string, onPress: () => unknown) => (
      <Button
        key={label}
        label=""
        accessibilityLabel={`${label} ${name}`}
        icon={icon}
        kind="outlined"
        onPress={onPress}
        style={styles.control}
      />
    );
    return (
      <View key={dish.id} style={styles.dish}>
        <Pressable accessibilityRole="button" onPress={() => openDish(dish)} style={styles.name}>
          <CustomText
            desc={name}
            h5
            semibold={quantity !== null}
            regular={quantity === null}
            textColor={colorSchemes.black}
          />
          <CustomText desc={portion} p2 regular textColor={colorSchemes.greyBlack} />
        </Pressable>
        {quantity === null ? (
          control('plus', 'Add', () => add(dish))
        ) : (
          <View style={styles.stepper}>
            {control('minus', 'Less', () =>
              changePortion(
                dish,
                quantity - STEP,
                quantity <= STEP ? `${dish.dishVariation} removed from library` : undefined,
              ),
            )}
            <CustomText desc={quantity} h5 bold center textColor={colorSchemes.black} style={styles.quantity} />
            {control('plus', 'More', () => changePortion(dish, quantity + STEP))}
          </View>
        )}
      </View>
    );
  };

  // With addFood false the dishes come from the route, so a failed load of suggestions doesn't
  // concern the reader and isn't shown.
  const failed = addFood !== false && failure !== undefined;
  // Together with loading and failed this keeps "No Record" back until a load has ended well with
  // no dishes.
  const isEmpty = addFood !== false && suggestions.length === 0;
  const heading = isEmpty ? 'No Record' : `Your ${meal} for ${dayLabel(day)}`;

  // The spinner needs an empty list. During a reload the old rows and heading stay where they are,
  // so a finger about to press a button doesn't meet another dish. In plan mode just the dishes of
  // option "op1" are listed.
  return (
    <View style={styles.page}>
      <ScreenHeader title={meal} onBack={leave} />
      <ScrollView contentContainerStyle={styles.content}>
        {loading && isEmpty && <Spinner />}
        {failed && <LoadFailure text={failure} onRetry={reload} />}
        {!((loading || failed) && isEmpty) && (
          <CustomText accessibilityRole="header" desc={heading} h4 bold textColor={colorSchemes.black} />
        )}
        {addFood
          ? suggestions.map(suggestionRow)
          : item
              .filter(({ option }) => option === 'op1')
              .map((dish, place) => (
                <View key={place} style={styles.dish}>
                  <View style={styles.dot} />
                  <CustomText desc={dish.dishVariation} h5 regular textColor={colorSchemes.black} style={styles.name} />
                  <CustomText
                    desc={`${portionCount(dish.count)} ${dish.portionMeasure ?? ''}`.trim()}
                    p1
                    regular
                    textColor={colorSchemes.greyBlack}
                  />
                </View>
              ))}
      </ScrollView>
      {addFood && (
        <View style={styles.log}>
          <Button label="Log your Food" kind="outlined" onPress={() => setLogsFood(true)} />
        </View>
      )}
      <LogFood visible={logsFood} onClose={() => setLogsFood(false)} day={day} screenName="Diet" mealKnown />
    </View>
  );
}

/**
 * The log button floats over the list, so the content's large bottom padding lets the last row
 * scroll clear of it. The quantity's least width keeps Less and More from shifting between "1" and
 * "1.5".
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colorSchemes.white },
  content: { gap: 12, padding: 16, paddingBottom: 110 },
  dish: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 60,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
    backgroundColor: colorSchemes.whiteSix,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colorSchemes.appButtonTheme },
  name: { flex: 1 },
  stepper: { flexDirection: 'row', alignItems: 'center' },
  quantity: { minWidth: 40 },
  control: { width: 44, minHeight: 44, paddingHorizontal: 0, gap: 0 },
  log: { position: 'absolute', left: 0, right: 0, bottom: 28, alignItems: 'center' },
});
