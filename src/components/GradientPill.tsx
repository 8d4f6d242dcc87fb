import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { CustomText } from './CustomText';
import { useSingleRun } from './useSingleRun';
import { colorSchemes, pillGradient } from './theme';

interface GradientPillProps {
  label: string;
  onPress: () => unknown;
  /** From top to bottom, where it isn't the usual turquoise. */
  colours?: readonly [string, string];
  style?: StyleProp<ViewStyle>;
}

/** The fully rounded button of popups and notices. */
export function GradientPill({ label, onPress, colours = pillGradient, style }: GradientPillProps) {
  const [press, running] = useSingleRun(onPress);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={running}
      onPress={press}
      style={({ pressed }) => [styles.frame, (pressed || running) && styles.faded, style]}
    >
      <LinearGradient colors={colours} style={styles.pill}>
        <CustomText desc={label} p2 bold center textColor={colorSchemes.white} />
      </LinearGradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: { alignSelf: 'stretch' },
  pill: {
    minHeight: 48,
    borderRadius: 100,
    paddingHorizontal: 24,
    paddingVertical: 10,
    justifyContent: 'center',
  },
  faded: { opacity: 0.6 },
});
