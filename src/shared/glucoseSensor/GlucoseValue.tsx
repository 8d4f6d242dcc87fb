import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import type { SavedValue } from './saveScan';

const arrows: Partial<Record<string, IconName>> = {
  risingquickly: 'arrow-up',
  rising: 'arrow-top-right',
  changingslowly: 'arrow-right',
  falling: 'arrow-bottom-right',
  fallingquickly: 'arrow-down',
};

/** The present glucose, and where it is going. */
export function GlucoseValue({ value, direction }: SavedValue) {
  const arrow = arrows[direction.toLowerCase()];
  return (
    <View style={styles.value}>
      <CustomText desc={value} h1 bold textColor={colorSchemes.black} />
      {arrow && <Icon name={arrow} size={32} colour={colorSchemes.qvBlue} />}
      <CustomText desc="mg/dL" h5 regular textColor={colorSchemes.greyBlack} />
    </View>
  );
}

const styles = StyleSheet.create({ value: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
