import { Pressable, StyleSheet } from 'react-native';

/** The dimmed screen around a popup; a tap on it closes the popup. Keys reach the popup's own controls instead. */
export function TapOutside({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Close"
      tabIndex={-1}
      onPress={onPress}
      style={StyleSheet.absoluteFill}
    />
  );
}
