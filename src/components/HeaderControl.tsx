import { Pressable, StyleSheet } from 'react-native';
import { Icon } from './Icon';
import type { IconName } from './Icon';
import { colorSchemes } from './theme';

interface HeaderControlProps {
  icon: IconName;
  label: string;
  /** Red, on a light ground that it needs there. */
  danger?: boolean;
  /** For a light ground. */
  colour?: string;
  onPress: () => unknown;
}

/** A round control at the right of a page's header. */
export const HeaderControl = ({
  icon,
  label,
  danger = false,
  colour = colorSchemes.white,
  onPress,
}: HeaderControlProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.control, danger && styles.danger]}
  >
    <Icon name={icon} colour={danger ? colorSchemes.appButtonTheme : colour} />
  </Pressable>
);

const styles = StyleSheet.create({
  control: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  danger: { backgroundColor: colorSchemes.white },
});
