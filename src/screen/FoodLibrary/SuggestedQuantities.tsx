import { useState } from 'react';
import { View, StyleSheet } from 'react-native';
import { SheetPage } from '@/components/SheetPage';
import { useConclude } from '@/components/useConclude';
import { entriesToSend, noSuggestions } from '@/domain/food/foodSubmission';
import { useAppNavigation } from '@/routes';
import { showToast } from '@/services/notices';
import { addFood } from '@/services/requests/food';
import { canLog, useMeal } from '@/shared/food/useMeal';
import { ParticipantName } from '@/shared/participant/ParticipantName';
import { useAppDispatch, useAppSelector } from '@/store';
import { addFoodType } from '@/store/actions';
import { ConfirmFood } from './ConfirmFood';
import { FoodBar } from './FoodBar';
import { FoodSuccessPopup } from './FoodSuccessPopup';

/** The dishes that were ticked among the suggestions, to be logged in the quantities set here. */
export default function SuggestedQuantities() {
  const navigation = useAppNavigation();
  const conclude = useConclude();
  const dispatch = useAppDispatch();
  const [meal] = useMeal();
  const [foods, setFoods] = useState(useAppSelector((state) => state.foodLibrary.lastsuggestadded));
  const [added, setAdded] = useState(false);

  const log = async () => {
    if (foods.length === 0) return showToast('Please add food items');
    if (!canLog(meal)) return;
    const answer = await addFood(entriesToSend(meal, foods, noSuggestions));
    const leadOn = () => {
      const { category, time } = meal;
      dispatch(addFoodType({ time: time.toISOString(), type: category, category }));
      setAdded(true);
    };
    return conclude(answer, { what: 'meal', then: leadOn });
  };

  return (
    <SheetPage title={meal.category} below={<ParticipantName />} onBack={navigation.goBack}>
      <View style={styles.list}>
        <ConfirmFood
          selection={foods}
          onQuantity={({ dietObjectId }, selectedQuantity) =>
            setFoods((before) =>
              before.map((food) => (food.dietObjectId === dietObjectId ? { ...food, selectedQuantity } : food)),
            )
          }
          onDelete={({ dietObjectId }) =>
            setFoods((before) => before.filter((food) => food.dietObjectId !== dietObjectId))
          }
        />
      </View>
      <FoodBar label="Done" onPress={log} />
      <FoodSuccessPopup visible={added} onClose={() => setAdded(false)} textname={meal.category} />
    </SheetPage>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
