import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { ReactNode, RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { labelledTicks } from '@/domain/readings/chartAxes';
import type { TimeAxis, ValueAxis } from '@/domain/readings/chartAxes';
import { CustomText } from '../CustomText';
import { useMouseDragging } from '../handScrolling';
import { colorSchemes, fontSchemes } from '../theme';
import { Path, Rect, Svg, Text } from '../vector';

/** Tells where a reading stands in the drawing. */
export interface PlotScale {
  x: (slot: string | number) => number;
  y: (value: number) => number;
  /** The place on the axis of time that lies under a point of the drawing. */
  placeAt: (x: number) => number;
  /** How much of the drawing's width can be seen at once. */
  room: number;
  left: number;
  right: number;
  top: number;
  bottom: number;
}

interface PlotProps {
  time: TimeAxis;
  values: ValueAxis;
  /** The whole chart as a sentence, unless a control above the drawing says it. */
  label?: string;
  /** Stands over the axis of the values, such as "Units: kg". */
  units: string;
  /** Stands in the room above the plot. */
  head?: string;
  height: number;
  /** At least what the fixed axis leaves of the screen; what is wider scrolls. */
  width?: number;
  axisSide?: 'left' | 'right';
  /** Room above the highest value. */
  top?: number;
  /** Room before the first place of the axis of time. */
  lead?: number;
  /** Draws a line at each value of the axis. */
  ruled?: boolean;
  /** Values that the axis always names, in the colour of goals. */
  marked?: readonly number[];
  /** Added to the axis' figures. */
  suffix?: string;
  /** Where the plot begins once it can scroll. */
  start?: (scale: PlotScale) => number | undefined;
  scroller?: RefObject<ScrollView | null>;
  /** How far the plot is scrolled, and how far it can be. */
  onScroll?: (offset: number, end: number) => void;
  /** The drawing. */
  children: (scale: PlotScale) => ReactNode;
  /** Controls above the drawing. */
  over?: (scale: PlotScale) => ReactNode;
}

const FOOT = 28;
/** Room for the half of a label that stands at the very end. */
const EDGE = 24;
const CHARACTER = 0.62;
const AXIS_SIZE = 12;
const LABEL_GAP = 20;
/** How far above the plot the units stand, where the plot has room above it. */
const UNITS_ABOVE = 30;

export const GOAL_COLOUR = '#ffa600';

/** A label that stands out, or doesn't, centred under its tick. */
function SlotLabel({
  room,
  at,
  top,
  label,
  present,
  size,
}: Record<'room' | 'at' | 'top' | 'size', number> & TimeAxis['ticks'][number]) {
  const width = Math.min(label.length * size * CHARACTER + 7, room);
  return (
    <>
      {present && (
        <Rect x={at - width / 2} y={top + 5} width={width} height={size + 7} rx={6} fill={colorSchemes.appThemeblue} />
      )}
      <Text
        x={at}
        y={top + 8 + size * 0.8}
        textAnchor="middle"
        fontFamily={fontSchemes.Bold}
        fontSize={size}
        fill={present ? colorSchemes.white : colorSchemes.black}
      >
        {label}
      </Text>
    </>
  );
}

/**
 * A plot that scrolls beside its fixed axis, so that the values can be read wherever one is.
 * What stands in it is drawn by its owner.
 */
export function Plot({
  label,
  time,
  values,
  units,
  head,
  height,
  width: wanted = 0,
  axisSide = 'right',
  top = 18,
  lead = 0,
  ruled = false,
  marked = [],
  suffix = '',
  start,
  scroller: given,
  onScroll,
  children,
  over,
}: PlotProps) {
  const scroller = useRef<ScrollView>(null);
  const [room, setRoom] = useState(0);
  // Before there is something to scroll, a way to some place would lead nowhere.
  const isDrawn = room > 0;
  useImperativeHandle<ScrollView | null, ScrollView | null>(given, () => (isDrawn ? scroller.current : null), [
    isDrawn,
  ]);
  useMouseDragging(scroller);

  const width = Math.max(wanted, room);
  const edge = time.ticks.some(({ at }) => at === time.to) ? EDGE : 0;
  const [bottom, left, right] = [height - FOOT, Math.max(edge, lead), width - edge];
  const across = (place: number) => left + ((place - time.from) / (time.to - time.from || 1)) * (right - left);
  const scale: PlotScale = {
    x: (slot) => across(time.placeOf(slot)),
    y: (value) => bottom - ((value - values.low) / (values.high - values.low || 1)) * (bottom - top),
    placeAt: (x) => time.from + ((x - left) / (right - left || 1)) * (time.to - time.from),
    room,
    left,
    right,
    top,
    bottom,
  };
  const between = (right - left) / Math.max(time.ticks.length, 1);
  const longest = Math.max(
    ...time.ticks.map(({ label: text }, tick) => (text.length + (time.ticks[tick + 1]?.label.length ?? 0)) / 2),
  );
  const size = Math.min(AXIS_SIZE, Math.max((between - 4) / (longest * CHARACTER), 7));

  const offset = room > 0 && width > room ? start?.(scale) : undefined;
  useEffect(() => {
    if (offset !== undefined) scroller.current?.scrollTo({ x: Math.max(offset, 0), animated: true });
  }, [offset, scroller]);

  const ticks = labelledTicks(values, bottom - top, LABEL_GAP).filter((tick) =>
    marked.every((value) => Math.abs(scale.y(value) - scale.y(tick)) >= LABEL_GAP - 4),
  );
  const axisWidth =
    Math.max(...[...marked, ...ticks].map((tick) => `${tick}${suffix}`.length)) * AXIS_SIZE * CHARACTER + 12;
  const axis = (
    <Svg width={axisWidth} height={height}>
      {marked.map((value) => (
        <Rect
          key={value}
          width={axisWidth}
          y={scale.y(value) - AXIS_SIZE * 0.75}
          height={AXIS_SIZE * 1.5}
          rx={6}
          fill={GOAL_COLOUR}
        />
      ))}
      {[...marked, ...ticks].map((tick) => (
        <Text
          key={tick}
          x={axisSide === 'right' ? 6 : axisWidth - 6}
          y={scale.y(tick) + AXIS_SIZE * 0.35}
          textAnchor={axisSide === 'right' ? 'start' : 'end'}
          fontFamily={fontSchemes.Bold}
          fontSize={AXIS_SIZE}
          fill={colorSchemes.black}
        >
          {`${tick}${suffix}`}
        </Text>
      ))}
    </Svg>
  );

  return (
    <View style={styles.chart}>
      <CustomText
        desc={units}
        p2
        semibold
        textColor={colorSchemes.black}
        style={axisSide === 'right' ? styles.end : [styles.within, { top: top - UNITS_ABOVE }]}
      />
      {head !== undefined && (
        <CustomText desc={head} p1 bold center textColor={colorSchemes.black} style={styles.head} />
      )}
      <View style={styles.row}>
        {axisSide === 'left' && axis}
        <ScrollView
          ref={scroller}
          horizontal
          nestedScrollEnabled
          bounces={false}
          showsHorizontalScrollIndicator={axisSide === 'left'}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
            onScroll?.(contentOffset.x, contentSize.width - layoutMeasurement.width)
          }
          onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
          style={styles.plot}
        >
          {isDrawn && (
            <View style={{ width, height }}>
              <View
                accessible={label !== undefined}
                accessibilityRole={label === undefined ? undefined : 'image'}
                accessibilityLabel={label}
              >
                <Svg width={width} height={height}>
                  <Path
                    d={time.ticks.map(({ at }) => `M${across(at)},${top}V${bottom + 3}`).join('')}
                    stroke={colorSchemes.appThemeblue}
                    opacity={0.2}
                  />
                  {ruled && (
                    <Path
                      d={values.ticks.map((tick) => `M${left},${scale.y(tick)}H${right}`).join('')}
                      stroke={colorSchemes.black}
                      opacity={0.12}
                    />
                  )}
                  {children(scale)}
                  {time.ticks.map((tick) => (
                    <SlotLabel key={tick.at} {...tick} room={between} at={across(tick.at)} top={bottom} size={size} />
                  ))}
                </Svg>
              </View>
              {over?.(scale)}
            </View>
          )}
        </ScrollView>
        {axisSide === 'right' && axis}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { alignSelf: 'stretch' },
  end: { textAlign: 'right' },
  within: { position: 'absolute', left: 0, zIndex: 1, pointerEvents: 'none' },
  head: { position: 'absolute', top: 12, left: 0, right: 0, zIndex: 1, pointerEvents: 'none' },
  row: { flexDirection: 'row' },
  plot: { flex: 1 },
});
