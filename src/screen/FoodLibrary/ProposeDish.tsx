/*
 * Collects a name, a description, a portion and an optional photo of a dish, and sends them as a
 * suggestion for the current meal. Submitting keeps a fixed order: the fields and the meal are
 * checked, then the photo is uploaded, because the suggestion carries the address that the upload
 * returns. The answer may set the outcome, which opens the popup, and closing that popup decides
 * where the user goes next. Other endings leave the outcome unset, so the form stays open as it
 * was filled in.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/popups/PopupCard';
import { TextField } from '@/components/fields/TextField';
import { useFaults } from '@/components/fields/useFaults';
import { colorSchemes } from '@/components/theme';
import { useConclude } from '@/components/useConclude';
import { isBlank } from '@/domain/basics/words';
import { itemOfSearch } from '@/domain/food/foodItems';
import { mealName } from '@/domain/food/mealChoice';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { tellFailure } from '@/services/ask';
import type { FailedAnswer } from '@/services/ask';
import { showToast } from '@/services/notices';
import type { FoodSuggestionRequest } from '@/services/records';
import { suggestFood } from '@/services/requests/food';
import { FileSheet } from '@/shared/files/FileSheet';
import { MealAndTime } from './MealAndTime';
import { canLog, useMeal } from '@/shared/food/useMeal';
import { useAppDispatch } from '@/store';
import { storeAddSuggestFood } from '@/store/actions';
import { FoodBar } from './FoodBar';
import { FoodPage } from './FoodPage';
import { FoodPhoto } from './FoodPhoto';
import { PortionWheels } from './PortionWheels';
import { usePhotoUpload } from './usePhotoUpload';
import { usePortionSizes } from './usePortionSizes';

const IN_LOG =
  "Thanks for suggesting the food item! We've included it in your diet log, and our nutritionist will review it shortly.";

const LATER = 'Please try again later!';

/** Proposes a dish that the library lacks, and logs it. */
export default function ProposeDish() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  // searchText only fills in the name at first, since useState reads it once; searchGoesOn matters
  // later, when the popup is closed.
  const { searchText = '', searchGoesOn = false } = useRouteParameters('AddToLibrary');
  const [meal, moveMeal] = useMeal();
  const sizes = usePortionSizes();
  const [name, setName] = useState(searchText);
  const [description, setDescription] = useState('');
  const [quantity, setQuantity] = useState(1);
  const [errorOf, setFaults] = useFaults({ name, description });
  const [photo, setPhoto] = useState<string>();
  const { upload, forget } = usePhotoUpload();
  const [choosesPhoto, setChoosesPhoto] = useState(false);
  // Undefined keeps the popup shut, 'present' means the library already has the dish, and
  // 'notpresent' means the suggestion was taken and logged.
  const [outcome, setOutcome] = useState<'present' | 'notpresent'>();

  const { category, time } = meal;
  // The effect below compares its dependencies by identity, so it gets the time as a number: two
  // Date objects for the same moment would count as a change.
  const instant = time.getTime();
  // As an effect event it stays out of the dependency list, and the capture runs on arrival and
  // again when the category or the time changes.
  const landed = useEffectEvent(() => captureEvent('FoodEntry_Text_Suggest_Landed'));
  useEffect(() => landed(), [category, instant]);

  const submit = async () => {
    captureEvent('FoodEntry_Text_SuggestItem_Submitted');
    // The first blank field ends the attempt, so with both blank only the name gets a message.
    // Once both are filled, the call without arguments clears earlier messages.
    if (isBlank(name)) return setFaults({ name: 'You must enter a food name' });
    if (isBlank(description)) return setFaults({ description: 'You must enter a description for the food item' });
    setFaults();
    if (!canLog(meal)) return;

    // Stays empty when no photo was chosen, and the suggestion is then sent with an empty url.
    let url = '';
    if (photo) {
      const sent = await upload(photo, meal.userId);
      // A failed upload ends here, before any suggestion is sent. The photo stays chosen, so
      // Submit can be pressed again.
      if (!sent.ok) return conclude(sent, { what: 'meal', otherwise: () => showToast('Unable to upload image') });
      url = sent.body;
    }
    // Taken once, so that createdAt and updatedAt are identical. The time of the meal goes
    // separately into dietTime and may differ from this.
    const now = new Date().toISOString();
    const suggestion: FoodSuggestionRequest = {
      dishName: name,
      dishVariation: name,
      dishNameLower: name.toLowerCase(),
      createdAt: now,
      updatedAt: now,
      dishVariationLower: name.toLowerCase(),
      url,
      description,
      createdBy: meal.userId,
      quantity,
      size: sizes.chosen?.name ?? '',
      dietTime: time.toISOString(),
      dietGroup: mealName(category),
    };
    const answer = await suggestFood(suggestion);
    // Success needs at least one size in the answer. An accepted answer without sizes only shows
    // the toast, and the store, the photo and the popup stay untouched.
    if (answer.ok && answer.body.sizes?.length) {
      // The two empty calorie fields come after the spread, so they win over values of the same
      // name from itemOfSearch.
      dispatch(storeAddSuggestFood({ ...itemOfSearch(meal, answer.body), caloryvalue: '', caloryunit: '' }));
      forget();
      setPhoto(undefined);
      setOutcome('notpresent');
    } else if (answer.ok) showToast(LATER);
    // Status 300 is the answer for a dish that exists already, so it opens the popup instead of
    // reporting an error. A failure with no status, or with 200, asks the user to try later; other
    // statuses go to tellFailure.
    const refuse = (failed: FailedAnswer) => {
      if (failed.status === 300) setOutcome('present');
      else if (failed.status === undefined || failed.status === 200) showToast(LATER);
      else tellFailure(failed);
    };
    return conclude(answer, { what: 'meal', otherwise: refuse });
  };

  const goOn = () => {
    // This closes the popup, but outcome keeps its value for the rest of this call, because a
    // state setter does not change the constant of the current render. The checks below rely on
    // that.
    setOutcome(undefined);
    // The search has found what it was opened for, unless ticked dishes wait there.
    if (outcome === 'present' || !searchGoesOn) navigation.goBack();
    // A dish that was present only goes back. A new one ends at MyFoodTracker: directly if the
    // search goes on, otherwise after going back first.
    if (outcome === 'notpresent') navigation.finishAt('MyFoodTracker');
  };

  return (
    <FoodPage
      title="Add your food Item"
      onBack={navigation.goBack}
      top={<MealAndTime meal={meal} onTime={moveMeal} screenName="FoodSuggestion" />}
      bar={<FoodBar label="Submit" onPress={submit} />}
    >
      <TextField
        label="Enter the name of the recipe"
        placeholder="Enter Here"
        value={name}
        onChangeText={setName}
        error={errorOf('name')}
      />
      <PortionWheels
        quantityTitle="Quantity"
        sizeTitle="Serving size"
        quantity={quantity}
        onQuantity={setQuantity}
        {...sizes.wheel}
      />
      <TextField
        label="Add Description"
        placeholder="Description of your recipe"
        multiline
        value={description}
        onChangeText={setDescription}
        error={errorOf('description')}
      />
      <CustomText desc="Upload Image (Optional)" p2 semibold textColor={colorSchemes.greyBlack} />
      {photo ? (
        <FoodPhoto uri={photo} icon="close" label="Remove photo" onPress={() => setPhoto(undefined)} />
      ) : (
        <View style={styles.choose}>
          <Button label="Choose Image" icon="image-outline" kind="outlined" onPress={() => setChoosesPhoto(true)} />
        </View>
      )}
      <FileSheet
        visible={choosesPhoto}
        sources={['camera', 'gallery']}
        onClose={() => setChoosesPhoto(false)}
        onChosen={({ uri }) => {
          setChoosesPhoto(false);
          setPhoto(uri);
        }}
      />
      <PopupCard visible={outcome !== undefined}>
        <CustomText
          desc={
            outcome === 'present'
              ? `"${name}" already exists in our library. Please search for the food item to add it.`
              : IN_LOG
          }
          h5
          regular
          center
          textColor={colorSchemes.black}
        />
        <Button label={outcome === 'present' ? 'Got it!' : 'Great'} onPress={goOn} />
      </PopupCard>
    </FoodPage>
  );
}

const styles = StyleSheet.create({
  choose: {
    alignItems: 'center',
    padding: 24,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colorSchemes.inputBorderColor,
    borderRadius: 18,
  },
});
