import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { PopupCard } from '@/components/popups/PopupCard';
import { useOnFocus } from '@/components/useOnFocus';
import { useAppNavigation } from '@/routes';
import { store, useAppDispatch } from '@/store';
import { setFoodTypeModal } from '@/store/actions';
import { AddTypeModal } from './AddTypeModal';

type FoodWay = 'photo' | 'text';

interface LogFoodProps {
  /** Opens it; the page says so until `onClose`. */
  visible: boolean;
  onClose: () => void;
  /** The day that the food is for; without one it is today. */
  day?: Date;
  /** The page that asks: "GoalOverview" also confirms the time, and is returned to. */
  screenName?: string;
  /** The meal is chosen already, so that only the way is asked. */
  mealKnown?: boolean;
  /** The only way that the page offers. */
  only?: FoodWay;
  onWay?: (way: FoodWay) => void;
}

/** Logging food: by photo or by text, then the meal, then the page for it. */
export function LogFood({ visible, onClose, day, screenName, mealKnown = false, only, onWay }: LogFoodProps) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const [way, setWay] = useState<FoodWay>('photo');
  const [asksMeal, setAsksMeal] = useState(false);
  const askMeal = () => setAsksMeal(store.getState().foodLibrary.showFoodTypeModal);
  // A page of food may ask for another meal and come back here.
  useOnFocus(askMeal);

  const open = (chosen: FoodWay) => {
    const fromGoals = screenName === 'GoalOverview';
    if (chosen === 'text') {
      navigation.navigate('FoodSearch', { fromScreen: fromGoals ? 'GoalOverview' : 'suggest', type: 'Add' });
    } else {
      navigation.navigate('AddFoodItemPhoto', { type: 'Add', ...(fromGoals && { fromScreen: 'GoalOverview' }) });
    }
  };
  const choose = (chosen: FoodWay) => {
    onWay?.(chosen);
    onClose();
    if (mealKnown) return open(chosen);
    setWay(chosen);
    dispatch(setFoodTypeModal(true));
    askMeal();
  };
  const asksOnlyMeal = visible && only !== undefined;

  return (
    <>
      <PopupCard visible={visible && only === undefined} title="Add Food Item" onTapOutside={onClose}>
        <Button
          label="Track via Photo"
          icon="camera"
          kind="outlined"
          onPress={() => choose('photo')}
          style={styles.way}
        />
        <Button label="Track via Text" icon="pencil-outline" onPress={() => choose('text')} style={styles.way} />
      </PopupCard>
      <AddTypeModal
        showTypeModal={asksMeal || asksOnlyMeal}
        date={day}
        screenName={screenName}
        handleModal={(reason) => {
          setAsksMeal(false);
          if (asksOnlyMeal) onClose();
          if (reason !== 'close') open(only ?? way);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ way: { alignSelf: 'stretch' } });
