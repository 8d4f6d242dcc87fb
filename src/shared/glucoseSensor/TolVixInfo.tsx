import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/components/popups/BottomSheet';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { openOutside } from '@/services/openOutside';
import { settings } from '@/platform/settings';

const paragraphs = [
  'Scan your sensor with a compatible phone and your glucose data show directly on the screen.',
  'The sensor sends its data by NFC, the same short-range radio that phones pay with.',
  "Hold your phone's NFC antenna directly over the sensor: it is at the top of an iPhone and usually on the back of an Android phone. Bulky or metallic cases disturb NFC, so take them off.",
  'The sensor only measures. Your phone processes, shows and stores the data.',
  'The sensor measures glucose in the fluid between your cells, which follows your blood glucose 10 to 15 minutes later. Allow for that when you compare with a glucometer.',
];

interface TolVixInfoProps {
  modalVisible: boolean;
  onClose: () => void;
}

/** Explains the glucose sensor and how to scan it. */
export function TolVixInfo({ modalVisible, onClose }: TolVixInfoProps) {
  const source = settings.sensorMakerUrl;
  return (
    <BottomSheet visible={modalVisible} onClose={onClose}>
      <View style={styles.page}>
        <CustomText accessibilityRole="header" desc="Your glucose sensor" h4 bold textColor={colorSchemes.black} />
        {paragraphs.map((paragraph) => (
          <CustomText key={paragraph} desc={paragraph} p1 regular textColor={colorSchemes.greyBlack} />
        ))}
        <Button label={`Source: ${source}`} kind="link" onPress={() => openOutside(source)} />
        <Button label="Close" kind="outlined" onPress={onClose} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  page: { gap: 18, padding: 22 },
});
