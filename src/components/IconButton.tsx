import type { Ref } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { Insets, StyleProp, View, ViewStyle } from 'react-native';
import { Icon } from './Icon';
import type { IconName } from './Icon';
import { Spinner } from './Spinner';
import { useStep } from './finalStep';
import { useSingleRun } from './useSingleRun';

interface IconButtonProps {
  icon: IconName;
  /** What it does, for people who hear the page. */
  label: string;
  onPress: () => unknown;
  size?: number;
  colour?: string;
  disabled?: boolean;
  /** For a button that opens and closes something. */
  expanded?: boolean;
  /** For steps that share a button: a second tap on one must not press the next. */
  step?: string;
  hitSlop?: number | Insets;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** A button that is one icon, large enough for a thumb; it turns while its work runs. */
export function IconButton({
  icon,
  label,
  onPress,
  size,
  colour,
  disabled,
  expanded,
  step,
  hitSlop,
  style,
  ref,
}: IconButtonProps) {
  const stepId = useStep(step);
  const [press, running] = useSingleRun(onPress);
  return (
    <Pressable
      ref={ref}
      nativeID={stepId}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={running || undefined}
      aria-disabled={disabled}
      aria-expanded={expanded}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={press}
      style={[styles.button, style]}
    >
      {running ? <Spinner size="small" colour={colour} /> : <Icon name={icon} size={size} colour={colour} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
