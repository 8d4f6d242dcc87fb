import { useEffect, useRef, useState } from 'react';
import type { ReactNode, Ref, RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { labelledTicks } from '@/domain/chartAxes';
import type { TimeAxis, ValueAxis } from '@/domain/chartAxes';
import { CustomText } from '../CustomText';
import { useMouseDragging } from '../handScrolling';
import { colorSchemes, fontSchemes } from '../theme';
import { Line, Rect, Svg, Text } from '../vector';

/** Tells where a reading stands in the drawing. */
export interface Scale {
  x: (slot: string | number) => number;
  y: (value: number) => number;
  left: number;
  right: number;
  top: number;
  bottom: number;
}

export interface PlotProps {
  time: TimeAxis;
  values: ValueAxis;
  /** Stands over the axis of the values, such as "Units: kg". */
  units: string;
  height: number;
  /** At least what the fixed axis leaves of the screen; what is wider scrolls. */
  width?: number;
  axisSide?: 'left' | 'right';
  /** Values that the axis always names, in the colour of goals. */
  marked?: readonly number[];
  /** Added to the axis' figures. */
  suffix?: string;
  labelSize?: number;
  /** Where the plot begins once it can scroll. */
  start?: (scale: Scale) => number | undefined;
  scroller?: RefObject<ScrollView | null>;
  onScroll?: (offset: number) => void;
  /** The drawing. */
  children: (scale: Scale) => ReactNode;
  /** Controls above the drawing. */
  over?: (scale: Scale) => ReactNode;
  ref?: Ref<View>;
}

const TOP = 18;
const FOOT = 28;
/** Room for the half of a label that stands at the very end. */
const EDGE = 24;
const CHARACTER = 0.62;
const AXIS_SIZE = 12;
const LABEL_GAP = 20;

export const GOAL_COLOUR = '#ffa600';

/** A label that stands out, or doesn't, centred under its tick. */
function SlotLabel({
  at,
  top,
  label,
  present,
  size,
}: Record<'at' | 'top' | 'size', number> & TimeAxis['ticks'][number]) {
  const width = label.length * size * CHARACTER + 7;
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
  time,
  values,
  units,
  height,
  width: wanted = 0,
  axisSide = 'right',
  marked = [],
  suffix = '',
  labelSize = AXIS_SIZE,
  start,
  scroller: given,
  onScroll,
  children,
  over,
  ref,
}: PlotProps) {
  const own = useRef<ScrollView>(null);
  const scroller = given ?? own;
  const [room, setRoom] = useState(0);
  useMouseDragging(scroller);

  const width = Math.max(wanted, room);
  const edge = time.ticks.some(({ at }) => at === time.to) ? EDGE : 0;
  const [top, bottom, left, right] = [TOP, height - FOOT, edge, width - edge];
  const across = (place: number) => left + ((place - time.from) / (time.to - time.from || 1)) * (right - left);
  const scale: Scale = {
    x: (slot) => across(time.placeOf(slot)),
    y: (value) => bottom - ((value - values.low) / (values.high - values.low || 1)) * (bottom - top),
    left,
    right,
    top,
    bottom,
  };
  const between = (right - left) / Math.max(time.ticks.length, 1);
  const longest = Math.max(...time.ticks.map(({ label }) => label.length));
  const size = Math.min(labelSize, Math.max((between - 4) / (longest * CHARACTER), 7));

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
    <View ref={ref} style={styles.chart}>
      <CustomText desc={units} p2 semibold textColor={colorSchemes.black} style={axisSide === 'right' && styles.end} />
      <View style={styles.row}>
        {axisSide === 'left' && axis}
        <ScrollView
          ref={scroller}
          horizontal
          nestedScrollEnabled
          bounces={false}
          showsHorizontalScrollIndicator={axisSide === 'left'}
          scrollEventThrottle={16}
          onScroll={onScroll && (({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x))}
          onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
          style={styles.plot}
        >
          {room > 0 && (
            <View style={{ width, height }}>
              <Svg width={width} height={height}>
                {time.ticks.map(({ at }) => (
                  <Line
                    key={at}
                    x1={across(at)}
                    x2={across(at)}
                    y1={top}
                    y2={bottom + 3}
                    stroke={colorSchemes.appThemeblue}
                    opacity={0.2}
                  />
                ))}
                {children(scale)}
                {time.ticks.map((tick) => (
                  <SlotLabel key={tick.at} {...tick} at={across(tick.at)} top={bottom} size={size} />
                ))}
              </Svg>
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
  row: { flexDirection: 'row' },
  plot: { flex: 1 },
});
