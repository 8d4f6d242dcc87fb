import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';

interface MarkProps {
  icon: IconName;
  label: string;
  onPress: () => unknown;
}

/** A small control at the end of a row; it turns while its work runs. */
export function Mark({ icon, label, onPress }: MarkProps) {
  const [press, running] = useSingleRun(onPress);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={running}
      onPress={press}
      style={styles.mark}
    >
      {running ? <Spinner size="small" /> : <Icon name={icon} colour={colorSchemes.appButtonTheme} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  mark: { width: 48, height: 52, alignItems: 'center', justifyContent: 'center' },
});
