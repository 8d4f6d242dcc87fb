import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { colorSchemes } from '@/components/theme';
import { takesSecondTap } from './phoneTaps';

function BetweenTheBars({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  return (
    <>
      <View onStartShouldSetResponderCapture={takesSecondTap} style={[styles.app, { paddingTop: insets.top }]}>
        <StatusBar
          barStyle="dark-content"
          backgroundColor={colorSchemes.appThemeblue}
          networkActivityIndicatorVisible
        />
        <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>{children}</SafeAreaInsetsContext>
      </View>
      <View style={{ height: insets.bottom, backgroundColor: colorSchemes.white }} />
    </>
  );
}

/** Keeps the app clear of the phone's status bar and home bar; its screens need to think of neither. */
export function AppFrame({ children }: { children: ReactNode }) {
  return (
    <SafeAreaProvider>
      <BetweenTheBars>{children}</BetweenTheBars>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: colorSchemes.appThemeblue } });
