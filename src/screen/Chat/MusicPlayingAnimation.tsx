/*
 * Draws a row of bars that pulse while shouldAnimate is true and otherwise rest. The kind of bar
 * is chosen once, when the module loads: a phone drives each with an Animated value, a browser
 * with CSS keyframes. Both take their pace from growth and run between the same ends, so a change
 * to one needs the same change in the other.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { colorSchemes } from '@/components/theme';

const USUAL_BARS = 30;

/** How long a bar grows before it begins anew: each a little longer than the one before, so that they drift apart. */
const growth = (place: number) => 300 + 100 * place;

const resting = { opacity: 0.5 } as const;

/** A browser moves the bars by itself. */
const grows = (place: number) =>
  ({
    animationKeyframes: {
      from: { opacity: 0.5, transform: 'scaleY(1)' },
      to: { opacity: 1, transform: 'scaleY(1.5)' },
    },
    animationDuration: `${growth(place)}ms`,
    animationTimingFunction: 'cubic-bezier(0.42, 0, 1, 1)',
    animationIterationCount: 'infinite',
  }) as ViewStyle;

interface BarProps {
  place: number;
  moves: boolean;
  colour: string;
}

function PhoneBar({ place, moves, colour }: BarProps) {
  // Made once and kept through later renders. This one value drives both effects: 0.5 gives half
  // opacity and a scale of 1, and 1 gives full opacity and a scale of 1.5.
  const [value] = useState(() => new Animated.Value(0.5));
  useEffect(() => {
    if (!moves) {
      // A stopped loop leaves the bar wherever it was, so it is set back to rest.
      value.setValue(0.5);
      return;
    }
    // The first bar takes 300 ms a round, the sixth 800. The native driver can run this because
    // only opacity and transform change; it couldn't animate the height.
    const growing = Animated.loop(
      Animated.timing(value, {
        toValue: 1,
        duration: growth(place),
        easing: Easing.bezier(0.42, 0, 1, 1),
        useNativeDriver: true,
      }),
    );
    growing.start();
    return () => growing.stop();
  }, [moves, place, value]);
  return (
    <Animated.View
      style={[
        styles.bar,
        { backgroundColor: colour, opacity: value, transform: [{ scaleY: Animated.add(value, 0.5) }] },
      ]}
    />
  );
}

const BrowserBar = ({ place, moves, colour }: BarProps) => (
  <View style={[styles.bar, { backgroundColor: colour }, moves ? grows(place) : resting]} />
);

const Bar = Platform.OS === 'web' ? BrowserBar : PhoneBar;

interface MusicPlayingAnimationProps {
  shouldAnimate: boolean;
  styleObject?: Pick<ViewStyle, 'backgroundColor' | 'width'> & { barColors?: string; noOfBars?: number };
}

/** A row of bars that move while something is recorded or heard. */
export function MusicPlayingAnimation({ shouldAnimate, styleObject = {} }: MusicPlayingAnimationProps) {
  const { width } = useAppWindow();
  const { barColors = colorSchemes.white, noOfBars, ...row } = styleObject;
  // Fixed at the first render. Without a style there are 30 bars; with one, its noOfBars counts,
  // and a style that gives only a width draws none.
  const [count] = useState(Object.keys(styleObject).length > 0 ? (noOfBars ?? 0) : USUAL_BARS);
  return (
    <View aria-hidden style={[styles.row, { width: width * 0.6 }, row]}>
      {Array.from({ length: count }, (_, place) => (
        <Bar key={place} place={place} moves={shouldAnimate} colour={barColors} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 24, flexDirection: 'row', alignItems: 'center', overflow: 'hidden', backgroundColor: '#2AC4CC' },
  bar: { width: 2.5, height: '70%', marginVertical: 3, marginHorizontal: 2, borderRadius: 1 },
});
