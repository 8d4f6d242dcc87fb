import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { GradientPill } from '@/components/GradientPill';
import { colorSchemes } from '@/components/theme';

/** Says that the figures could not be loaded, over the foot of the page. */
export function FailureBar({ onRetry }: { onRetry: () => unknown }) {
  return (
    <View accessibilityRole="alert" style={styles.bar}>
      <CustomText
        desc="Oops! Some thing went wrong. Please check mobile data/wifi or try again later."
        p2
        regular
        textColor={colorSchemes.white}
        style={styles.text}
      />
      <View style={styles.retry}>
        <GradientPill label="Retry" onPress={onRetry} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    backgroundColor: colorSchemes.appThemeblue,
  },
  text: { flex: 1 },
  retry: { width: 104 },
});
