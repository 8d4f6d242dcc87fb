import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

interface AdjustableBoxProps {
  label?: string;
  /** What a screen reader says as the present value. */
  text: string;
  index: number;
  count: number;
  /** Without it the value can only be read. */
  onMove?: (steps: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Asked at each touch before what stands inside. */
  onStartShouldSetResponderCapture?: () => boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  ref?: Ref<View>;
}

/** The box around a scale, which lets a screen reader say and change its value. */
export function AdjustableBox({ label, text, index, count, onMove, ...box }: AdjustableBoxProps) {
  return (
    <View
      {...box}
      accessible
      tabIndex={onMove ? 0 : -1}
      accessibilityRole={onMove ? 'adjustable' : 'progressbar'}
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={Math.max(count - 1, 0)}
      aria-valuenow={index}
      aria-valuetext={text}
      accessibilityActions={onMove && [{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => onMove?.(nativeEvent.actionName === 'increment' ? 1 : -1)}
    />
  );
}
