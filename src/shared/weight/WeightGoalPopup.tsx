import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';

interface WeightGoalPopupProps {
  /** How far it is to the goal; without it the popup is closed. */
  text: string | undefined;
  onClose: () => void;
  onTalk: () => void;
}

/** Cheers somebody on who has just entered a weight. */
export const WeightGoalPopup = ({ text, onClose, onTalk }: WeightGoalPopupProps) => (
  <PopupCard visible={text !== undefined} onClose={onClose}>
    <CustomText desc={text ?? ''} h5 semibold center textColor={colorSchemes.black} />
    <CustomText desc="Need Support?" h5 bold center textColor={colorSchemes.appThemeblue} />
    <Button label="Talk to your Doctor" onPress={onTalk} />
  </PopupCard>
);
