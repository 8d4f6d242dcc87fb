import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomPopup } from '@/components/CustomPopup';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { backdropColour, colorSchemes } from '@/components/theme';

export interface AbortModalProps {
  showcustomModal: boolean;
  desc?: string;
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
          <Pressable accessibilityRole="button" accessibilityLabel="Close" onPress={handleNo} style={styles.close}>
            <Icon name="close-circle-outline" size={28} />
          </Pressable>
          <CustomText desc={desc} h5 semibold center textColor={colorSchemes.black} />
          <View style={styles.answers}>
            <Button label="Yes" kind="outlined" onPress={handleYes} style={styles.answer} />
            <Button label="No" onPress={handleNo} style={styles.answer} />
          </View>
        </>
      )}
    </CustomPopup>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: backdropColour },
  card: { width: '90%', padding: 20, paddingTop: 8, borderRadius: 20, backgroundColor: colorSchemes.white },
  close: {
    alignSelf: 'flex-end',
    width: 44,
    height: 44,
    marginRight: -8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  answers: { flexDirection: 'row', gap: 12, marginTop: 24 },
  answer: { flex: 1 },
});
