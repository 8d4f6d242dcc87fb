import { useContext, useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AppLayer } from './AppLayer';
import { useAppWindow } from './appWindow';
import { TapOutside } from './TapOutside';
import { colorSchemes } from './theme';

export interface BottomSheetProps {
  visible: boolean;
  /** Called for a tap beside the sheet, the back button and Escape. */
  onClose: () => void;
  /** Without it the sheet is as high as its content, up to most of the window. */
  height?: number;
  children: ReactNode;
}

const MOST_OF_THE_WINDOW = 0.88;

function SlidingPanel({ height, children }: Pick<BottomSheetProps, 'height' | 'children'>) {
  const window = useAppWindow();
  const homeBar = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  const [hidden] = useState(() => new Animated.Value(1));
  useEffect(() => {
    Animated.timing(hidden, { toValue: 0, duration: 220, useNativeDriver: Platform.OS !== 'web' }).start();
  }, [hidden]);
  const offset = hidden.interpolate({ inputRange: [0, 1], outputRange: [0, height ?? window.height / 2] });
  return (
    <Animated.View
      style={[
        styles.panel,
        {
          height,
          maxHeight: window.height * MOST_OF_THE_WINDOW,
          paddingBottom: homeBar,
          transform: [{ translateY: offset }],
        },
      ]}
    >
      <View style={styles.grip} />
      <ScrollView style={styles.scroll} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
    </Animated.View>
  );
}

/** A panel from below, over the dimmed screen. */
export function BottomSheet({ visible, onClose, height, children }: BottomSheetProps) {
  return (
    <AppLayer visible={visible} onRequestClose={onClose} animation="fade">
      <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'padding' : undefined} style={styles.layer}>
        <TapOutside onPress={onClose} />
        <SlidingPanel height={height}>{children}</SlidingPanel>
      </KeyboardAvoidingView>
    </AppLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: 'rgba(27, 43, 52, 0.5)' },
  panel: {
    paddingTop: 10,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: colorSchemes.white,
  },
  grip: {
    width: 44,
    height: 5,
    borderRadius: 3,
    marginBottom: 8,
    alignSelf: 'center',
    backgroundColor: colorSchemes.lightGray,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
});
