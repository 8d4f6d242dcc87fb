import { Button } from '../Button';
import { CustomText } from '../CustomText';
import { PopupCard } from './PopupCard';
import { colorSchemes } from '../theme';

interface TellingPopupProps {
  /** Without it the popup is closed. */
  text: string | undefined;
  onRead: () => unknown;
}

/** Tells something that must be read before anything goes on. */
export const TellingPopup = ({ text, onRead }: TellingPopupProps) => (
  <PopupCard visible={text !== undefined}>
    <CustomText desc={text} h5 semibold center textColor={colorSchemes.black} />
    <Button label="Ok" onPress={onRead} />
  </PopupCard>
);
