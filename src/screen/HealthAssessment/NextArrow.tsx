import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';

/** Takes the answer that stands on the page. */
export const NextArrow = ({ disabled = false, onPress }: { disabled?: boolean; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Next"
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={[styles.arrow, disabled && styles.disabled]}
  >
    <Icon name="arrow-right" size={32} colour={colorSchemes.white} />
  </Pressable>
);

const styles = StyleSheet.create({
  arrow: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.appButtonTheme,
  },
  disabled: { opacity: 0.5 },
});
