/*
 * Shows a bar of stops, one for each option, with a knob at the selected one and tappable dots at
 * the others. A tap reports the stop's index and moves nothing until the owner passes a new
 * selectedIndex. Apart from taps, the slider tells its owner by name that it is open, on mounting
 * and after each counted edit.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '../CustomText';
import { colorSchemes } from '../theme';

interface SliderProps {
  /**
   * The order runs from left to right along the bar. The texts serve as keys and as spoken labels,
   * so they must differ.
   */
  options: readonly string[];
  /** Stands above the bar. */
  selectedOption: string;
  /** The stop with the knob; without it there is none. */
  selectedIndex?: number;
  /**
   * When given, even as an empty string, it adds a second line and sets the selected option in the
   * h4 style in place of h5.
   */
  subTitle?: string;
  /**
   * Gets the position in options, counted from 0: with Good, Fair and Bad, a tap on the last dot
   * gives 2. The knob has no press handler, so the current choice isn't reported again.
   */
  getSlectedIndex: (index: number) => void;
  /** The name under which the slider tells that its question is open. */
  sliderName?: string;
  onOpenSlider?: (name: string) => void;
  /** Each change lets it tell so again. */
  editUpdaterChange?: number;
}

/**
 * Spread evenly over the bar's width, so the first option lies at the green end and the last at
 * the dark red one.
 */
const run = ['#228B22', '#FFFF00', '#e25822', '#800000'] as const;

/** Choices from good to bad on a coloured bar. Its owner moves the knob. */
export function Slider({
  options,
  selectedOption,
  selectedIndex,
  subTitle,
  getSlectedIndex,
  sliderName,
  onOpenSlider,
  editUpdaterChange,
}: SliderProps) {
  // An effect event reads the latest callback without making it a dependency, so an owner that
  // passes a new function on every render doesn't set off a new announcement. Without a name
  // nothing is told.
  const announce = useEffectEvent(() => {
    if (sliderName) onOpenSlider?.(sliderName);
  });
  // The edit count isn't read inside; it is listed so that a change, such as 0 to 1, runs the
  // effect again under the same name.
  useEffect(() => announce(), [sliderName, editUpdaterChange]);

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <CustomText desc={selectedOption} h4={subTitle !== undefined} h5={subTitle === undefined} bold center />
        {subTitle !== undefined && <CustomText desc={subTitle} h5 regular center />}
      </View>
      <LinearGradient colors={run} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.bar}>
        {options.map((option, index) =>
          index === selectedIndex ? (
            <View
              key={option}
              accessible
              accessibilityRole="radio"
              accessibilityLabel={option}
              aria-checked
              style={styles.knob}
            >
              <CustomText desc="< >" h5 bold textColor="rgba(34,139,34,0.5)" />
            </View>
          ) : (
            <Pressable
              key={option}
              accessibilityRole="radio"
              accessibilityLabel={option}
              aria-checked={false}
              onPress={() => getSlectedIndex(index)}
              hitSlop={8}
              style={styles.stop}
            >
              <View style={styles.dot} />
            </Pressable>
          ),
        )}
      </LinearGradient>
    </View>
  );
}

/**
 * A stop is 30 wide around a dot of 20, and its hitSlop of 8 on every side brings the touch area
 * to 46.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 10, paddingBottom: 20, borderRadius: 20, backgroundColor: colorSchemes.white },
  header: { minHeight: 60, justifyContent: 'center' },
  bar: {
    height: 50,
    borderRadius: 25,
    marginHorizontal: 10,
    paddingHorizontal: 7,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  knob: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.white,
  },
  stop: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 20, height: 20, borderRadius: 10, backgroundColor: colorSchemes.white },
});
