import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import type { Ref } from 'react';
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent, TextStyle } from 'react-native';
import { AdjustableBox } from './AdjustableBox';
import { useHandScrolling } from '../handScrolling';
import { colorSchemes, fontSchemes } from '../theme';

type Item = string | number;

export interface WheelHandle {
  /** Brings an item into the band without reporting it. */
  scrollToIndex: (index: number) => void;
}

interface ScrollPickerProps<Value extends Item = Item> {
  /** The items, first at the top. */
  dataSource?: readonly Value[];
  /** The item in the band at first; later changes need a new picker or `scrollToIndex`. */
  selectedIndex?: number;
  itemHeight?: number;
  wrapperHeight?: number;
  scrollerWidth?: number;
  wrapperBackground?: string;
  /** Colours the band's lines and turns to the drawing for coloured backgrounds. */
  borderColor?: string;
  /** Called when a person has brought another item into the band. */
  onValueChange?: (value: Value, index: number) => void;
  onScrollEndDrag?: () => void;
  onMomentumScrollEnd?: () => void;
  onTouchStart?: () => void;
  bpTest?: boolean;
  /** Told "entered" before the first draw of a wheel with `bpTest`. */
  onOpenBP?: (text: string) => void;
  accessibilityLabel?: string;
  ref?: Ref<WheelHandle>;
}

interface WheelProps<Value extends Item> extends ScrollPickerProps<Value> {
  textOf: (value: Value) => string;
  styleOf: (chosen: boolean) => TextStyle;
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** After a release a fling has so long to begin before the wheel settles. */
const FLING_MILLISECONDS = 10;

/** How much of an item is seen that lies outside the band. */
const OUTSIDE = 0.3;

const defaultItems: readonly Item[] = [1, 2, 3];

/** A short list that scrolls behind a fixed band and always settles on one item. */
function Wheel<Value extends Item>({
  dataSource = defaultItems as readonly Value[],
  selectedIndex = 0,
  itemHeight = 60,
  wrapperHeight = 180,
  scrollerWidth,
  wrapperBackground = colorSchemes.white,
  borderColor,
  onValueChange,
  onScrollEndDrag,
  onMomentumScrollEnd,
  onTouchStart,
  bpTest = false,
  onOpenBP,
  accessibilityLabel,
  ref,
  textOf,
  styleOf,
}: WheelProps<Value>) {
  const frame = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  const last = dataSource.length - 1;
  const [current, setCurrent] = useState(Math.min(selectedIndex, last));
  const chosen = useRef(current);
  const dragging = useRef(false);
  const flinging = useRef(false);
  const movedByItself = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const gap = (wrapperHeight - itemHeight) / 2;

  const show = (index: number) => {
    chosen.current = index;
    setCurrent(index);
  };
  const choose = (index: number) => {
    const value = dataSource[index];
    if (index === chosen.current || value === undefined) return;
    show(index);
    onValueChange?.(value, index);
  };
  const settle = (offset = 0) => {
    const index = Math.min(Math.max(Math.floor(offset / itemHeight + 0.5), 0), last);
    if (index * itemHeight !== offset) {
      movedByItself.current = Platform.OS === 'ios';
      scroller.current?.scrollTo({ y: index * itemHeight, animated: true });
    }
    choose(index);
  };
  const jumpTo = (index: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => scroller.current?.scrollTo({ y: index * itemHeight, animated: false }), 0);
  };

  useImperativeHandle(ref, () => ({
    scrollToIndex: (index) => {
      show(Math.min(index, last));
      jumpTo(chosen.current);
    },
  }));
  useLayoutEffect(() => {
    if (bpTest) onOpenBP?.('entered');
    if (selectedIndex) jumpTo(chosen.current);
    return () => clearTimeout(timer.current);
    // The start is read once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  const moveBy = (steps: number) => {
    // The way to the first item may still be to come: it would undo the step.
    clearTimeout(timer.current);
    const index = Math.min(Math.max(chosen.current + steps, 0), last);
    choose(index);
    // At once: a slow way there could be taken for a rest in its middle, and another item for the chosen one.
    scroller.current?.scrollTo({ y: index * itemHeight, animated: false });
  };
  useHandScrolling({
    frame,
    scroller,
    axis: 'vertical',
    step: itemHeight,
    onSteps: moveBy,
    onRelease: onScrollEndDrag,
    onRest: (offset) => {
      onMomentumScrollEnd?.();
      settle(offset);
    },
  });

  const beginDrag = () => {
    dragging.current = true;
    movedByItself.current = false;
    clearTimeout(timer.current);
  };
  const endDrag = (event: ScrollEvent) => {
    onScrollEndDrag?.();
    dragging.current = false;
    const offset = event.nativeEvent.contentOffset?.y;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      if (!flinging.current && !dragging.current) settle(offset);
    }, FLING_MILLISECONDS);
  };
  const beginFling = () => {
    flinging.current = true;
    clearTimeout(timer.current);
  };
  const endFling = (event: ScrollEvent) => {
    onMomentumScrollEnd?.();
    flinging.current = false;
    if (!movedByItself.current && !dragging.current) settle(event.nativeEvent.contentOffset?.y);
  };

  const value = dataSource[current];
  return (
    <AdjustableBox
      ref={frame}
      label={accessibilityLabel}
      text={value === undefined ? '' : textOf(value)}
      index={current}
      count={dataSource.length}
      onMove={moveBy}
      style={[styles.wheel, { height: wrapperHeight, width: scrollerWidth, backgroundColor: wrapperBackground }]}
    >
      <View
        style={[
          styles.band,
          { top: gap, height: itemHeight, width: scrollerWidth, borderColor: borderColor ?? 'rgb(150,150,150)' },
          scrollerWidth === undefined && styles.wide,
        ]}
      />
      <ScrollView
        ref={scroller}
        bounces={false}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        tabIndex={-1}
        onTouchStart={onTouchStart}
        onScrollBeginDrag={beginDrag}
        onScrollEndDrag={endDrag}
        onMomentumScrollBegin={beginFling}
        onMomentumScrollEnd={endFling}
        contentContainerStyle={{ paddingVertical: gap }}
      >
        {dataSource.map((item, index) => (
          <View key={index} style={[styles.item, { height: itemHeight }]}>
            <Text allowFontScaling={false} numberOfLines={1} style={[styles.text, styleOf(index === current)]}>
              {textOf(item)}
            </Text>
          </View>
        ))}
      </ScrollView>
    </AdjustableBox>
  );
}

/** The wheel that fades the items outside the band. */
export function ScrollPicker<Value extends Item>(props: ScrollPickerProps<Value>) {
  const { borderColor } = props;
  return (
    <Wheel
      {...props}
      textOf={String}
      styleOf={(chosen) => ({
        color: borderColor ?? colorSchemes.appButtonTheme,
        fontSize: borderColor ? (chosen ? 38 : 22) : 16,
        opacity: chosen ? 1 : OUTSIDE,
      })}
    />
  );
}

interface FoodScrollPickerProps<Value extends Item = Item> extends ScrollPickerProps<Value> {
  /** Appends `quantity` to every value. */
  foodaddlist?: boolean;
  quantity?: string;
}

/** The wheel for portions: all items of one size, with a unit of measure if wished. */
export function FoodScrollPicker<Value extends Item>({
  foodaddlist = false,
  quantity = '',
  ...props
}: FoodScrollPickerProps<Value>) {
  const onColour = props.borderColor !== undefined;
  return (
    <Wheel
      {...props}
      textOf={(value) => (foodaddlist ? `${value} ${quantity}` : String(value))}
      styleOf={(chosen) => ({
        color: onColour ? colorSchemes.white : colorSchemes.appButtonTheme,
        fontSize: onColour ? 20 : 16,
        opacity: chosen ? 1 : OUTSIDE,
      })}
    />
  );
}

const styles = StyleSheet.create({
  wheel: { alignSelf: 'center', overflow: 'hidden' },
  band: { position: 'absolute', borderTopWidth: 1, borderBottomWidth: 1 },
  wide: { left: 0, right: 0 },
  item: { alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: fontSchemes.Regular, userSelect: 'none' },
});
