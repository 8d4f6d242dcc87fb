import { StyleSheet } from 'react-native';
import type { IconName } from './Icon';
import { IconButton } from './IconButton';
import { colorSchemes } from './theme';

interface HeaderControlProps {
  icon: IconName;
  label: string;
  /** Red, on a light ground that it needs there. */
  danger?: boolean;
  step?: string;
  onPress: () => unknown;
}

/** A round control at the right of a page's header. */
export const HeaderControl = ({ danger = false, ...button }: HeaderControlProps) => (
  <IconButton
    {...button}
    colour={danger ? colorSchemes.appButtonTheme : colorSchemes.white}
    style={danger && styles.danger}
  />
);

const styles = StyleSheet.create({
  danger: { borderRadius: 22, backgroundColor: colorSchemes.white },
});
