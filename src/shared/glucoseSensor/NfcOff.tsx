import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { NfcProxy } from './NfcProxy';

/** What is said when the phone's reader is switched off, with the ways on. */
export function NfcOff({ onCheckAgain }: { onCheckAgain: () => unknown }) {
  return (
    <View style={styles.notice}>
      <CustomText
        desc="Your NFC is not enabled. Please first enable it and hit CHECK AGAIN button"
        h5
        regular
        center
        textColor={colorSchemes.black}
      />
      <Button label="GO TO NFC SETTINGS" kind="outlined" onPress={() => NfcProxy.goToNfcSetting()} />
      <Button label="CHECK AGAIN" onPress={onCheckAgain} />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { alignSelf: 'stretch', gap: 16, padding: 8 } });
