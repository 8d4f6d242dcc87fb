import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';

/** Takes the answer that stands on the page. */
export const NextArrow = ({ disabled = false, onPress }: { disabled?: boolean; onPress: () => void }) => (
  <IconButton
    icon="arrow-right"
    label="Next"
    size={32}
    colour={colorSchemes.white}
    disabled={disabled}
    onPress={onPress}
    style={[styles.arrow, disabled && styles.disabled]}
  />
);

const styles = StyleSheet.create({
  arrow: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignSelf: 'center',
    backgroundColor: colorSchemes.appButtonTheme,
  },
  disabled: { opacity: 0.5 },
});
