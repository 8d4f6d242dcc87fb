/*
 * Shows a card that explains the missing permission and has one button, which closes the card and
 * opens the app's settings.
 */
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { openAppSettings } from '@/platform/permissions';

interface PermissionPopupProps {
  visible: boolean;
  onClose: () => void;
}

/** Leads to the phone's settings when the app may not look for scales. */
export function PermissionPopup({ visible, onClose }: PermissionPopupProps) {
  // The popup closes first, so it no longer covers the page when the user comes back from the
  // settings. If they can't be opened, the rejection is dropped and nothing more is shown.
  const openSettings = () => {
    onClose();
    void openAppSettings().catch(() => undefined);
  };
  return (
    <PopupCard visible={visible} onClose={onClose}>
      <CustomText
        desc="Permission is currently restricted. Kindly navigate to the settings and grant the necessary permission for weight tracking."
        h5
        bold
        center
        textColor={colorSchemes.black}
      />
      <Button label="Open settings" onPress={openSettings} />
    </PopupCard>
  );
}
