/*
 * Shows one meal for one day, either as the dishes planned or, with addFood, as suggestions whose
 * eaten portions can be changed in place. Each focus stores the meal and its time and asks the
 * server for the suggestions with what is already logged. A changed portion is shown at once, then
 * sent, and put back if the sending fails. Food can also be logged by photo or text through a
 * popup. Leaving may ask the daily plan to open on its cards.
 */
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AddTypeModal } from '@/shared/food/AddTypeModal';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { useOnFocus } from '@/components/useOnFocus';
import { PopupCard } from '@/components/PopupCard';
import { ScreenHeader } from '@/components/ScreenHeader';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { loggingTime } from '@/domain/lifePlanDay';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showFailure, SOMETHING_WENT_WRONG } from '@/services/connectionAlert';
import { EndpointTable } from '@/services/endpoints';
import { showToast } from '@/services/notices';
import { postApiData } from '@/services/apiData';
import { useAppDispatch, useAppSelector } from '@/store';
import { addFoodType, setFoodTypeModal, storeUpcomingEventData } from '@/store/actions';

/**
 * One tap on plus or minus moves a portion by this much, and it is also the least that still
 * counts as logged on screen.
 */
const STEP = 0.5;

interface Suggestion {
  id: string;
  dishVariation?: string;
  sizes?: { count?: string | number; name?: string }[];
  /** What is already logged for this meal and day. */
  selectedQuantity?: number | null;
}

/**
 * The keys are differences in days. A negative key has to stand in brackets, as a bare -1 is no
 * valid property name.
 */
const dayWords: Record<number, string> = { [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' };

function dayText(day: Date) {
  // Calendar days are counted, not spans of 24 hours: at 23:00, one o'clock in the coming night is
  // already "Tomorrow". A difference of 2 has no word and falls back to the date.
  return dayWords[differenceInCalendarDays(day, new Date())] ?? format(day, 'dd-MM-yyyy');
}

/** "2.0" reads 2; other counts read as written. */
export function portionCount(count: string | null | undefined): string {
  const [whole = '', ...rest] = (count ?? '').split('.');
  // Only a lone "0" after the first point is dropped: "2.00" and "1.5" stay as they are, and a
  // missing count reads as an empty text.
  return rest.join('.') === '0' ? whole : (count ?? '');
}

/** One meal of the plan: its dishes, and in add mode the portions eaten. */
export default function Diet() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { item = [], screenName, addFood, selectedDate = new Date() } = useRouteParameters('Diet');
  const userId = useAppSelector((state) => state.product.profileDetails?.id ?? '');
  const user = useAppSelector((state) => state.auth.user);
  const [suggestions, setSuggestions] = useState<Suggestion[]>([]);
  const [loading, setLoading] = useState(true);
  const [choosesWay, setChoosesWay] = useState(false);
  // The stored flag only sets the state on mount. Changes to it afterwards do not open the dialog.
  const [choosesMeal, setChoosesMeal] = useState(useAppSelector((state) => state.foodLibrary.showFoodTypeModal));
  const day = new Date(selectedDate);
  const meal = item[0]?.mealType ?? '';
  const time = loggingTime(item[0], day);

  const landed = useEffectEvent(() => captureEvent('DietScreen_Landed', user));
  useEffect(() => landed(), []);

  // Runs on every focus, so portions changed on another page show up after coming back.
  useOnFocus(async () => {
    dispatch(addFoodType({ category: meal, time }));
    setLoading(true);
    try {
      const body = { userId, dietGroup: meal, date: format(day, 'yyyy-MM-dd') };
      const reply = await postApiData(EndpointTable.FOODRECENTSEARCH, body, true, 'application/json');
      // Read before the status is checked, so a reply that is no JSON lands in the catch, whatever
      // its status.
      const answer = (await reply.json()) as { suggestedFoodList?: Suggestion[] };
      // With any other status the old list stays, but a good reply without a suggestedFoodList
      // empties it.
      if (reply.status === 200) setSuggestions(answer.suggestedFoodList ?? []);
    } catch {
      // What was listed before stays.
    }
    setLoading(false);
  });

  // Works on the newest list instead of the one rendered, so changing two dishes in quick
  // succession loses neither change.
  const showQuantity = (dish: Suggestion, quantity: number | null) =>
    setSuggestions((before) =>
      before.map((one) => (one.id === dish.id ? { ...one, selectedQuantity: quantity } : one)),
    );

  // Takes the whole new quantity, not the difference. The text in done is shown only after the
  // server has accepted it.
  const changePortion = async (dish: Suggestion, wanted: number, done?: string) => {
    const quantity = Math.max(wanted, 0);
    // Kept for the way back: if the request fails, the row returns to the quantity it had when
    // tapped.
    const before = dish.selectedQuantity ?? null;
    // Less than half a portion shows as not logged. Going down from 0.5 gives 0: the row gets its
    // "Add" button back at once, while 0 is still sent to the server.
    showQuantity(dish, quantity < STEP ? null : quantity);
    const instant = new Date(time).toISOString();
    const entry = {
      dietGroup: meal,
      dietObjectId: dish.id,
      dietTime: instant,
      insertedFor: instant,
      quantity,
      size: dish.sizes?.[0]?.name,
      userId,
    };
    try {
      const reply = await postApiData(EndpointTable.ADDFOOD, [entry], true, 'application/json');
      if (reply.status === 200 || reply.status === 201) {
        if (done) showToast(done);
        // Success must leave here. A refused status and a thrown error both run on to the last
        // line, which puts the old quantity back.
        return;
      }
      showToast(SOMETHING_WENT_WRONG);
    } catch (error) {
      showFailure(error);
    }
    showQuantity(dish, before);
  };

  const openDish = (dish: Suggestion) =>
    navigation.navigate('AddNewFood', {
      slectedFood: dish,
      type: 'Add',
      quantity: String(dish.selectedQuantity ?? 1),
      size: 0,
    });

  const leave = () => {
    // Must be stored before going back, since the daily plan reads it on focus. 'Overview' is the
    // mode in which that page shows its cards.
    if (screenName) dispatch(storeUpcomingEventData('Overview'));
    navigation.goBack();
  };

  const suggestionRow = (dish: Suggestion) => {
    const size = dish.sizes?.[0];
    // Trimmed because either half may be missing: a size with only the name "bowl" reads "bowl",
    // without a leading blank.
    const portion = `${size?.count ?? ''} ${size?.name ?? ''}`.trim();
    const name = dish.dishVariation?.trim() ?? '';
    // A missing quantity and null both mean not logged and give the "Add" button. A 0 from the
    // server is a quantity, so that dish gets the stepper.
    const quantity = dish.selectedQuantity ?? null;
    const control = (icon: 'plus' | 'minus', label: string, onPress: () => Promise<void>) => (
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
    // The first "Add" logs the count of the dish's first size: "2" gives 2, while a missing count
    // or one that is no number gives 1. On the way down, the removal is announced from 0.5, but
    // not from 1, which still leaves 0.5.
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
          control('plus', 'Add', () => changePortion(dish, Number(size?.count) || 1, `${dish.dishVariation} added`))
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

  // With addFood false the dishes come from the plan, so a lack of suggestions says nothing about
  // them and the usual heading stays.
  const isEmpty = addFood !== false && suggestions.length === 0;
  const heading = isEmpty ? 'No Record' : `Your ${meal} for ${dayText(day)}`;

  // While an empty list is still loading the heading is held back, so "No Record" does not appear
  // before the answer. Without addFood only the items whose option is 'op1' are listed.
  return (
    <View style={styles.page}>
      <ScreenHeader title={meal} onBack={leave} />
      <ScrollView contentContainerStyle={styles.content}>
        {loading && <Spinner />}
        {!(loading && isEmpty) && (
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
          <Button label="Log your Food" kind="outlined" onPress={() => setChoosesWay(true)} />
        </View>
      )}
      <PopupCard visible={choosesWay} onTapOutside={() => setChoosesWay(false)}>
        <Icon name="food" size={44} colour={colorSchemes.qvBlue} />
        <Button
          label="Track via Photo"
          icon="camera"
          onPress={() => {
            setChoosesWay(false);
            navigation.navigate('AddFoodItemPhoto', { type: 'Add' });
          }}
        />
        <Button
          label="Track via Text"
          icon="pencil-outline"
          onPress={() => {
            setChoosesWay(false);
            navigation.navigate('FoodSearch', { fromScreen: 'suggest', type: 'Add' });
          }}
        />
      </PopupCard>
      <AddTypeModal
        showTypeModal={choosesMeal}
        date={day}
        handleModal={(reason) => {
          setChoosesMeal(false);
          // The stored flag is cleared along with the local one, or the dialog would open again
          // the next time this page is mounted.
          dispatch(setFoodTypeModal(false));
          if (reason !== 'close') navigation.navigate('AddFoodItemPhoto', { type: 'Add' });
        }}
      />
    </View>
  );
}

/**
 * The log button floats over the scrolled content, and the large bottom padding of content lets
 * the last dish be scrolled clear of it.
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
