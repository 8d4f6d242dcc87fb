import { StyleSheet, Switch as PhoneSwitch } from 'react-native';
import { colorSchemes } from '../theme';
import { useSingleRun } from '../useSingleRun';

interface SwitchProps {
  label: string;
  on: boolean;
  /** While a returned promise runs, the switch takes no taps. */
  onChange: (on: boolean) => unknown;
  disabled?: boolean;
}

/** Turns something on and off; it shows what its owner says, so a refused change moves it back. */
export function Switch({ label, on, onChange, disabled = false }: SwitchProps) {
  const [change, running] = useSingleRun(() => onChange(!on));
  return (
    <PhoneSwitch
      accessibilityLabel={label}
      value={on}
      disabled={disabled}
      aria-busy={running}
      onValueChange={() => void change()}
      trackColor={{ false: colorSchemes.borderGray, true: colorSchemes.qvBlue }}
      thumbColor={colorSchemes.white}
      {...{ activeThumbColor: colorSchemes.white }}
      // An iPhone's would stick to the top of its row.
      style={styles.switch}
    />
  );
}

const styles = StyleSheet.create({ switch: { alignSelf: 'center' } });
