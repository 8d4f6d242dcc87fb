import { Platform, StyleSheet, View } from 'react-native';

interface TapOutsideProps {
  /** Without it a tap does nothing. */
  onPress?: () => void;
}

/**
 * The dimmed screen around a popup; a tap on it closes the popup. In a browser it is no real button:
 * that would take the focus, which belongs to the popup's own controls.
 */
export function TapOutside({ onPress }: TapOutsideProps) {
  return (
    <View
      accessible={onPress && Platform.OS !== 'web'}
      role={Platform.OS === 'web' ? 'img' : 'button'}
      aria-label="Close"
      aria-hidden={!onPress}
      onAccessibilityTap={onPress}
      // What an Android phone asks for. Without it a screen reader's tap would reach the middle of the popup.
      accessibilityActions={onPress && Platform.OS === 'android' ? [{ name: 'activate' }] : undefined}
      onAccessibilityAction={onPress}
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
      style={StyleSheet.absoluteFill}
    />
  );
}
