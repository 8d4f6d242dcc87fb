import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

interface FadedProps {
  when: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Shows its content faintly, out of reach of fingers, keys and screen readers. */
export function Faded({ when, style, children }: FadedProps) {
  return (
    <View
      ref={(view) => {
        if (Platform.OS === 'web' && view) (view as unknown as HTMLElement).inert = when;
      }}
      importantForAccessibility={when ? 'no-hide-descendants' : 'auto'}
      accessibilityElementsHidden={when}
      style={[style, when && styles.faded]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ faded: { opacity: 0.2, pointerEvents: 'none' } });
