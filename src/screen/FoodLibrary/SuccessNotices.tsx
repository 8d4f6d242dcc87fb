/*
 * Holds two notices of a logged meal, a card in the middle of the screen and a sheet from the
 * bottom, which share the same icon, heading and line of text. Both are shown and hidden by their
 * parent through a flag and a close callback. The sheet also offers ways onward, and those close
 * it before they do anything else.
 */
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { useAppDispatch } from '@/store';
import { storeFoodGraph } from '@/store/actions';

const Awesome = ({ text }: { text: string }) => (
  <>
    <Icon name="food" size={72} colour={colorSchemes.greenishTeal} />
    <CustomText accessibilityRole="header" desc="That's Awesome!" h4 bold center textColor={colorSchemes.black} />
    <CustomText desc={text} h5 regular center textColor={colorSchemes.black} />
  </>
);

interface FoodAddedSuccessPopupProps {
  /**
   * Begins the sentence on the card: "Lunch" gives "Lunch is added!".
   */
  mealType?: string;
  showSuccessPopup: boolean;
  handleSuccessPopupClose: () => void;
}

/** Says in the middle of the screen that a meal is logged. */
export const FoodAddedSuccessPopup = ({
  mealType = '',
  showSuccessPopup,
  handleSuccessPopupClose,
}: FoodAddedSuccessPopupProps) => (
  <PopupCard visible={showSuccessPopup} onClose={handleSuccessPopupClose}>
    <Awesome text={`${mealType} is added!`} />
  </PopupCard>
);

/** Says that a photographed meal is logged, and leads to the next one or to the dashboard. */
export function FoodPhotoAddedSheet({
  visible,
  onClose,
  onMore,
}: {
  visible: boolean;
  onClose: () => void;
  /**
   * Called after onClose, so the parent may open its next step with this sheet already told to
   * close.
   */
  onMore: () => void;
}) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const goToDashboard = () => {
    // The parent owns the visible flag, so it has to be told before the navigation is reset to
    // Life.
    onClose();
    // The dashboard then shows its card of food.
    dispatch(storeFoodGraph('yes'));
    navigation.resetTo('Life');
  };
  // Pulling and tapping are switched off as ways to close, which leaves the choice to the three
  // buttons.
  return (
    <BottomSheet visible={visible} onClose={onClose} closedByPull={false} closedByTap={false}>
      <View style={styles.sheet}>
        <Awesome text="Food photo has been added!" />
        <Button
          label="Want to add more food items?"
          onPress={() => {
            onClose();
            onMore();
          }}
        />
        <Button label="Go to Dashboard" kind="link" onPress={goToDashboard} />
        <Button label="Close" kind="link" onPress={onClose} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ sheet: { alignItems: 'center', gap: 14, padding: 24 } });
