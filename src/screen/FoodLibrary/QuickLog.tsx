/*
 * Lists dishes for the current meal and logs, changes or removes each one straight from its row.
 * An empty name shows the suggestions for the meal, a typed one shows the search results once
 * typing has settled. Each change is noted locally before the request goes out, so the row reacts
 * at once, and the earlier quantity is put back if the request fails. Those notes are laid over
 * the quantities that came with the lists, and leaving after a change leads to the food tracker.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Spinner } from '@/components/Spinner';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import { useBack } from '@/components/useBack';
import { useConclude } from '@/components/useConclude';
import { useLoaded } from '@/components/useLoaded';
import { useSettled } from '@/components/useSettled';
import { entryOf, mealKey } from '@/domain/food/foodSubmission';
import { numberIn } from '@/domain/basics/numbers';
import { useAppNavigation } from '@/routes';
import { showAlert, showToast } from '@/services/notices';
import type { DishRecord } from '@/services/records';
import { addFood, getMealSuggestions, searchFood } from '@/services/requests/food';
import { MealAndTime } from './MealAndTime';
import { canLog, useMeal } from '@/shared/food/useMeal';
import { CustomFoodFooter } from './CustomFoodFooter';
import { FoodPage } from './FoodPage';
import { PortionWheels } from './PortionWheels';
import { QuickFoodRow } from './QuickFoodRow';
import { usePortionSizes } from './usePortionSizes';

const TYPING_PAUSE = 500;
/**
 * Smaller quantities count as removed: 0 turns the row back to its plus button, while 0.25 stays
 * as a quantity.
 */
const LEAST = 0.25;

/** Logs dishes with one tap each: what is suggested for the meal, or what the typed name finds. */
export default function QuickLog() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const [meal, moveMeal] = useMeal();
  const sizes = usePortionSizes();
  const [name, setName] = useState('');
  const [description, setDescription] = useState('');
  const [quantity, setQuantity] = useState(0.5);
  const [hasAdded, setHasAdded] = useState(false);
  /** What was logged here, by meal and dish, until the lists come again. */
  const [logged, setLogged] = useState<Partial<Record<string, number | null>>>({});
  const { userId, category, time } = meal;
  const key = mealKey(meal);
  const settled = useSettled(name, TYPING_PAUSE);
  // An emptied field takes effect at once, without waiting for the settled text, so no search key
  // is built from the old words.
  const text = name === '' ? '' : settled;

  // The key names the meal, so another meal asks for its own suggestions. It is undefined while
  // the user or the category is missing.
  const suggestions = useLoaded(userId && category ? key : undefined, () =>
    getMealSuggestions({ userId, dietGroup: category, date: time }),
  );
  // Meal and text together form the key, so the same words are searched anew for another meal. The
  // alert is kept for failures without a status.
  const found = useLoaded(
    text && userId ? `${key}/${text}` : undefined,
    () => searchFood({ userId, dietGroup: category, date: time, text }),
    { onAnswer: (answer) => !answer.ok && answer.status === undefined && showAlert(answer.reason) },
  );
  const isTyping = settled !== name;
  // The list is empty while name and settled text differ, so results for "ri" are not offered for
  // tapping when the field already says "rice". After that the text decides between search results
  // and suggestions.
  const dishes = (isTyping ? undefined : text ? found.value : suggestions.value?.suggestedFoodList) ?? [];
  const quantityOf = ({ id = '', selectedQuantity = null }: DishRecord) => {
    // Undefined and null differ here: undefined means nothing was noted for this dish and meal, so
    // the quantity from the list holds, while null means it was removed here and must hide that
    // quantity.
    const here = logged[`${key}/${id}`];
    return here === undefined ? selectedQuantity : here;
  };

  // Serves adding, changing and removing alike. A tap on plus wants the dish's usual count if it
  // is a suggestion, say 2, and 1 if it is a search result or has no usable count; delete wants 0.
  const log = async (dish: DishRecord, wanted: number, done?: string) => {
    if (!canLog(meal)) return;
    const { id = '' } = dish;
    // Must be read before the note below replaces it, as it is what a failed request puts back.
    const before = quantityOf(dish);
    // Builds on the latest state rather than on this render's copy, so requests running side by
    // side do not wipe out each other's notes.
    const note = (now: number | null) => setLogged((all) => ({ ...all, [`${key}/${id}`]: now }));
    note(wanted < LEAST ? null : wanted);
    setHasAdded(true);
    const entry = entryOf(meal, { dietObjectId: id, quantity: wanted, size: dish.sizes?.[0]?.name ?? '' });
    const answer = await addFood([entry]);
    if (!answer.ok) note(before);
    conclude(answer, { what: 'meal', then: () => done && showToast(done) });
  };

  // Returns whether it has dealt with leaving. With nothing changed it only clears the name and
  // returns false, and the header button then goes back itself; otherwise it ends at MyFoodTracker
  // and returns true.
  const stepBack = () => {
    setName('');
    if (!hasAdded) return false;
    navigation.finishAt('MyFoodTracker');
    return true;
  };
  useBack(stepBack);

  return (
    <FoodPage
      title="Add your food Item"
      onBack={() => {
        if (!stepBack()) navigation.goBack();
      }}
      top={<MealAndTime meal={meal} onTime={moveMeal} screenName="FoodSuggestion" />}
      bar={<CustomFoodFooter textname="Submit" screenName="FoodSearch" sendprops="type: 'Add'" />}
    >
      <TextField label="Enter the name of the recipe" placeholder="Enter Here" value={name} onChangeText={setName} />
      <CustomText accessibilityRole="header" desc="Quantity" h5 bold textColor={colorSchemes.black} />
      <PortionWheels
        quantityTitle="In Numbers"
        sizeTitle="Serving Size"
        quantity={quantity}
        onQuantity={setQuantity}
        {...sizes.wheel}
      />
      {suggestions.loading || found.loading ? (
        <Spinner />
      ) : (
        <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.dishes}>
          {dishes.map((dish) => (
            <QuickFoodRow
              key={dish.id}
              dish={dish}
              quantity={quantityOf(dish)}
              withCount={!text}
              onOpen={() =>
                navigation.navigate('AddNewFood', { slectedFood: dish, type: 'Add', quantity: '1', size: 0 })
              }
              onAdd={() =>
                log(dish, (!text && numberIn(dish.sizes?.[0]?.count)) || 1, `${dish.dishVariation ?? ''} added`)
              }
              onQuantity={(next) => log(dish, next)}
            />
          ))}
        </ScrollView>
      )}
      <TextField
        label="Add Description"
        placeholder="Description of your recipe"
        multiline
        value={description}
        onChangeText={setDescription}
      />
      <CustomText accessibilityRole="header" desc="Upload Image" h5 bold textColor={colorSchemes.black} />
      <View style={styles.image}>
        <Button
          label="Choose Image"
          colour={colorSchemes.brownishGrey}
          onPress={() => navigation.navigate('Measurement')}
        />
      </View>
    </FoodPage>
  );
}

const styles = StyleSheet.create({
  dishes: { gap: 10 },
  image: { alignItems: 'center' },
});
