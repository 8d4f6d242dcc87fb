import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useBars } from '../appWindow';

interface ClearOfBarsProps {
  /** Reaches behind the bars. */
  colour: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fills a layer, with its content between the phone's bars. */
export function ClearOfBars({ colour, style, children }: ClearOfBarsProps) {
  const { top, bottom } = useBars();
  return (
    <View style={[styles.room, { paddingTop: top, paddingBottom: bottom, backgroundColor: colour }]}>
      <View style={[styles.room, style]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
