/*
 * A single linear value runs from 0 to the number of dots, again and again while the component is
 * mounted. The dots work out their opacity from this one value, so they can't drift out of step.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { colorSchemes } from '@/components/theme';

const dots = [0, 1, 2];
/**
 * Milliseconds for one dot; three dots make a cycle of 1500.
 */
const FADES_IN = 500;

/** Three dots that light up one after the other while something is awaited. */
export function DotsLoader() {
  const [cycle] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(cycle, {
        toValue: dots.length,
        duration: FADES_IN * dots.length,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [cycle]);
  return (
    <View aria-hidden style={styles.row}>
      {dots.map((dot) => {
        // Dot 1 fades in while the cycle goes from 1 to 2: at 0.5 it is clamped to 0, at 1.5 it is
        // half lit, and after 2 it stays at 1 until the loop starts over.
        const opacity = cycle.interpolate({ inputRange: [dot, dot + 1], outputRange: [0, 1], extrapolate: 'clamp' });
        return <Animated.View key={dot} style={[styles.dot, { opacity }]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: 80, flexDirection: 'row', justifyContent: 'space-evenly', alignSelf: 'center' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colorSchemes.white },
});
