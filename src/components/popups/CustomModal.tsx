import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '../appWindow';
import { CustomPopup } from './CustomPopup';
import { CustomText } from '../CustomText';
import { GradientPill } from '../GradientPill';
import { backdropColour, cardShadow, colorSchemes } from '../theme';

interface CustomModalProps {
  showcustomModal: boolean;
  desc: string;
  buttonText?: string;
  handleCustomModal: () => void;
}

/** A message with one button. */
export function CustomModal({ showcustomModal, desc, buttonText, handleCustomModal }: CustomModalProps) {
  const { width } = useAppWindow();
  return (
    <CustomPopup
      showPopup={showcustomModal}
      mainviewstyle={styles.backdrop}
      submainviewstyle={[styles.card, { width: width * 0.9 }]}
    >
      {() => (
        <>
          <CustomText desc={desc} p1 semibold center={Boolean(buttonText)} textColor={colorSchemes.black} />
          <View style={{ width: width * 0.6 }}>
            <GradientPill label={buttonText || 'Ok'} onPress={handleCustomModal} />
          </View>
        </>
      )}
    </CustomPopup>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: backdropColour },
  card: {
    alignItems: 'center',
    gap: 24,
    paddingHorizontal: 24,
    paddingVertical: 28,
    borderRadius: 24,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
});
