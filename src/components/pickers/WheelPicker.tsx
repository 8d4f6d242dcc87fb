/*
 * Shows a list of fixed-height rows that snaps to whole rows, and passes scroll events on to its
 * owner. It keeps no selection: the owner works that out from the events and moves the list
 * through `itemref`. One timer serves both the retry of a failed scroll to a row and, in a
 * browser, the detection of rest, so a new wait replaces the one before it.
 */
import { memo, useEffect, useRef } from 'react';
import type { RefObject } from 'react';
import { FlatList, Platform, StyleSheet, Text, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent, StyleProp, ViewStyle } from 'react-native';
import { colorSchemes, fontSchemes } from '../theme';

interface WheelItem {
  label: string;
  value: string | number;
  /**
   * Forms the list key together with `value`, so items that share a value need different indexes.
   */
  index: number;
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface WheelPickerProps {
  items: readonly WheelItem[];
  /** The row at the top at first. */
  initialSelectedIndex?: number;
  /** Through it the owner scrolls the list. */
  itemref: RefObject<FlatList<WheelItem> | null>;
  style?: StyleProp<ViewStyle>;
  onScroll?: (event: ScrollEvent) => void;
  onMomentumScrollEnd?: (event: ScrollEvent) => void;
}

/**
 * Used for both the row style and the snap interval, which must agree for rows to line up: the
 * fourth row rests at 3 * 40 = 120.
 */
const ROW_HEIGHT = 40;
/**
 * Milliseconds before a failed scroll is tried again, which gives the list time to measure rows it
 * hadn't yet laid out.
 */
const LAID_OUT_AFTER = 500;
/** A browser doesn't tell when a list has come to rest. */
const REST_MILLISECONDS = 120;

/**
 * Memoised by item, so a new draw of the list skips rows whose item object is the same.
 */
const Row = memo(function Row({ item }: { item: WheelItem }) {
  return (
    <View style={styles.row}>
      <Text allowFontScaling={false} style={styles.label}>
        {item.label}
      </Text>
    </View>
  );
});

/** A list that comes to rest on whole rows. What is chosen follows from its scroll events. */
export function WheelPicker({
  items,
  initialSelectedIndex,
  itemref,
  style,
  onScroll,
  onMomentumScrollEnd,
}: WheelPickerProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Without this a waiting call could still reach the owner after the list has gone.
  useEffect(() => () => clearTimeout(timer.current), []);
  const later = (work: () => void, milliseconds: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(work, milliseconds);
  };
  return (
    <FlatList
      ref={itemref}
      data={items}
      keyExtractor={({ value, index }) => `${value} ${index}`}
      renderItem={({ item }) => <Row item={item} />}
      initialScrollIndex={initialSelectedIndex}
      onScrollToIndexFailed={({ index }) =>
        later(() => itemref.current?.scrollToIndex({ index, animated: true }), LAID_OUT_AFTER)
      }
      snapToInterval={ROW_HEIGHT}
      decelerationRate="fast"
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      renderToHardwareTextureAndroid
      scrollEventThrottle={16}
      onScroll={(event) => {
        onScroll?.(event);
        // Each scroll event starts the 120 ms anew, so only the last of a run gets through. The
        // owner then receives that scroll event in place of a momentum one; its offset is the last
        // one reported.
        if (Platform.OS === 'web') later(() => onMomentumScrollEnd?.(event), REST_MILLISECONDS);
      }}
      onMomentumScrollEnd={onMomentumScrollEnd}
      style={[styles.list, style]}
    />
  );
}

/**
 * The scroll-snap entries are CSS for the browser, which aligns the start of a row with the top of
 * the list; the casts let them pass as a `ViewStyle`.
 */
const styles = StyleSheet.create({
  list: { scrollSnapType: 'y mandatory' } as ViewStyle,
  row: {
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    scrollSnapAlign: 'start',
  } as ViewStyle,
  label: { textAlign: 'center', color: colorSchemes.black, fontFamily: fontSchemes.SemiBold, fontSize: 14 },
});
