import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { PopupCard } from '@/components/PopupCard';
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
      <View style={styles.buttons}>
        <Button label="Manually" onPress={onManually} style={styles.button} />
        <Button label="Other Apps" onPress={onOtherApps} style={styles.button} />
      </View>
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10, alignSelf: 'stretch' },
  button: { flex: 1, paddingHorizontal: 8 },
});
