/*
 * Puts a yes-or-no question over the page and holds no state itself: the owner's flag shows it,
 * and each press only calls back. The close mark and "No" share one callback, so both mean that
 * the assessment goes on, and only "Yes" leads to the abort.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { ButtonRow } from '@/components/ButtonRow';
import { CustomPopup } from '@/components/popups/CustomPopup';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { backdropColour, colorSchemes } from '@/components/theme';

interface AbortModalProps {
  showcustomModal: boolean;
  desc?: string;
  /**
   * Pressing "Yes" doesn't hide the popup, so the owner has to turn `showcustomModal` off here as
   * well as in `handleNo`. Whatever this returns, a promise for instance, goes to the button as
   * its press result.
   */
  handleYes: () => unknown;
  handleNo: () => void;
}

/** Asks before an assessment is left. It stays until one of its buttons is pressed, and its owner hides it. */
export function AbortModal({
  showcustomModal,
  desc = 'Are you sure you want to abort your assessment?',
  handleYes,
  handleNo,
}: AbortModalProps) {
  return (
    <CustomPopup showPopup={showcustomModal} mainviewstyle={styles.backdrop} submainviewstyle={styles.card}>
      {() => (
        <>
          <IconButton icon="close-circle-outline" label="Close" size={28} onPress={handleNo} style={styles.close} />
          <CustomText desc={desc} h5 semibold center textColor={colorSchemes.black} />
          <ButtonRow style={styles.answers}>
            <Button label="No" onPress={handleNo} />
            <Button label="Yes" kind="outlined" onPress={handleYes} />
          </ButtonRow>
        </>
      )}
    </CustomPopup>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: backdropColour },
  card: { width: '90%', padding: 20, paddingTop: 8, borderRadius: 20, backgroundColor: colorSchemes.white },
  close: { alignSelf: 'flex-end', marginRight: -8 },
  answers: { marginTop: 24 },
});
