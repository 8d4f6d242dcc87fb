import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';

interface SensorBannerProps {
  /** Whether the participant wears a running sensor. */
  active: boolean;
  onPress: () => void;
  onInfo: () => void;
}

/** The way to a scan of the glucose sensor. */
export function SensorBanner({ active, onPress, onInfo }: SensorBannerProps) {
  return (
    <View style={styles.banner}>
      <Pressable accessibilityRole="button" onPress={onPress} style={styles.scan}>
        <Icon name="cellphone-nfc" size={30} colour={colorSchemes.topaz} />
        <CustomText
          desc={active ? 'Scan Sensor' : 'Activate your Sensor'}
          h5
          bold
          numberOfLines={1}
          adjustfont
          textColor={colorSchemes.blackTwo}
          style={styles.title}
        />
        <Icon name="arrow-right" size={24} colour={colorSchemes.topaz} />
      </Pressable>
      <IconButton
        icon="information-outline"
        label="About the sensor"
        size={26}
        colour={colorSchemes.topaz}
        onPress={onInfo}
        style={styles.info}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colorSchemes.excerciseYellow,
    backgroundColor: colorSchemes.GlucoseYellow,
  },
  scan: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingLeft: 16 },
  title: { flex: 1 },
  info: { width: 56, height: 64 },
});
