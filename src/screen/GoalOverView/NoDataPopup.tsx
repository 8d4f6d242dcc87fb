import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';

interface NoDataPopupProps {
  visible: boolean;
  onManually: () => void;
  onOtherApps: () => void;
  onClose: () => void;
}

/** Asks somebody without any data how it is to come. */
export function NoDataPopup({ visible, onManually, onOtherApps, onClose }: NoDataPopupProps) {
  return (
    <PopupCard visible={visible} onClose={onClose}>
      <CustomText
        desc="Please update the health summary manually or sync with other App sources (Google Fit, Apple Health)"
        h5
        regular
        center
        textColor={colorSchemes.black}
      />
      <ButtonRow>
        <Button label="Manually" onPress={onManually} />
        <Button label="Other Apps" onPress={onOtherApps} />
      </ButtonRow>
    </PopupCard>
  );
}
