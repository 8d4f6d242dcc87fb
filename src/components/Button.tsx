import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { CustomText } from './CustomText';
import { useLeadToFault, useWithAllFields } from './fields/faults';
import { Icon } from './Icon';
import type { IconName } from './Icon';
import { useStep } from './finalStep';
import { useSingleRun } from './useSingleRun';
import { Spinner } from './Spinner';
import { colorSchemes } from './theme';

export interface ButtonProps {
  label: string;
  /** While a returned promise runs, further taps do nothing. */
  onPress: () => unknown;
  kind?: 'filled' | 'outlined' | 'link';
  disabled?: boolean;
  busy?: boolean;
  /** Sends the form that it stands in, once all its fields are there: what keeps it from that is then in view. */
  submits?: boolean;
  colour?: string;
  /** Of the label on a light ground; without it the label is white. */
  labelColour?: string;
  icon?: IconName;
  /** For pages that are used at arm's length. */
  large?: boolean;
  /** What a screen reader says in place of the label. */
  accessibilityLabel?: string;
  /** For steps that share a button: a second tap on one must not press the next. */
  step?: string;
  style?: StyleProp<ViewStyle>;
}

export function Button({
  label,
  onPress,
  kind = 'filled',
  disabled = false,
  busy = false,
  submits = false,
  colour = colorSchemes.appButtonTheme,
  labelColour = colorSchemes.white,
  icon,
  large = false,
  accessibilityLabel = label,
  step,
  style,
}: ButtonProps) {
  const stepId = useStep(step);
  const leadToFault = useLeadToFault();
  const submit = useWithAllFields(onPress);
  const [run, running] = useSingleRun(submits ? submit : onPress);
  const press = () => run().then(submits ? leadToFault : undefined);
  const working = busy || running;
  const textColour = kind === 'filled' ? labelColour : colour;
  return (
    <Pressable
      nativeID={stepId}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={disabled}
      aria-busy={working}
      // A control that waits keeps the focus, which a disabled one loses in a browser.
      disabled={disabled}
      onPress={busy ? undefined : press}
      style={({ pressed }) => [
        styles.button,
        kind === 'filled' && { backgroundColor: colour },
        kind === 'outlined' && [styles.outlined, { borderColor: colour }],
        kind === 'link' && styles.link,
        disabled && styles.disabled,
        pressed && !working && styles.pressed,
        style,
      ]}
    >
      {working ? (
        <Spinner size="small" colour={textColour} />
      ) : (
        icon && <Icon name={icon} size={20} colour={textColour} />
      )}
      <View style={styles.label}>
        <CustomText
          desc={label}
          h3={large}
          h5={kind !== 'link' && !large}
          p1={kind === 'link'}
          bold
          center
          textColor={textColour}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    borderRadius: 25,
    paddingHorizontal: 24,
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
  outlined: { borderWidth: 1.5, backgroundColor: colorSchemes.white },
  link: { minHeight: 44, paddingHorizontal: 12 },
  label: { flexShrink: 1 },
  disabled: { opacity: 0.45 },
  pressed: { opacity: 0.8 },
});
