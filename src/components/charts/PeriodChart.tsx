import { area, curveLinear, curveNatural, line } from 'd3-shape';
import { useId, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { View } from 'react-native';
import { quartiles } from '@/domain/readings/chartAxes';
import type { TimeAxis, ValueAxis } from '@/domain/readings/chartAxes';
import type { Point, Range } from '@/domain/readings/vitalSeries';
import { useAppWindow } from '../appWindow';
import { CustomText } from '../CustomText';
import { Popover } from '../popups/Popover';
import { colorSchemes, fontSchemes } from '../theme';
import { Defs, Line, LinearGradient, Path, Rect, Stop, Svg, Text } from '../vector';
import { GOAL_COLOUR, Plot } from './Plot';
import type { PlotScale } from './Plot';
import { flagPath, symbolPath } from './symbols';
import type { PointSymbol } from './symbols';

export interface ChartSeries {
  points: readonly Point[];
  /** The picture of each point; "none" leaves the line alone. */
  symbol?: PointSymbol | 'none';
  colour?: string;
  /** How the points are joined, above a soft ground; without it they stand alone. */
  curve?: 'straight' | 'natural';
}

export interface PeriodChartProps {
  /** The whole chart as a sentence, for people who hear it. */
  label: string;
  /** Stands over the axis: "Units: kcal". */
  units: string;
  time: TimeAxis;
  values: ValueAxis;
  /** The newest reading of each is larger; a joined one has its figure beside it. */
  series: readonly ChartSeries[];
  /** The spread of the readings of each place, drawn behind the series. */
  boxes?: readonly { ranges: readonly Range[]; colour: string }[];
  /** Dashed lines; the flag marks the one that a person is to reach. */
  goals?: readonly { value: number; flag?: boolean }[];
  /** The values that are as they should be. */
  band?: readonly [number, number];
  /** Wider than the screen: it scrolls, and opens at the newest reading. */
  wide?: boolean;
  /** Stands above the plot when there is nothing in it. */
  empty?: string;
  /** Called when somebody has read what the flag means. */
  onGoalRead?: () => void;
}

const READING = '#913037';
const FIGURE = 13;
const FLAG = 24;
/** The least distance of points that can be told apart. */
const CROWDED = 10;
const WIDE = 2.5;
const BEFORE_NEWEST = 150;
const curves = { straight: curveLinear, natural: curveNatural };

/** The figure of the newest reading: at its right, or above it where the plot ends. */
function Figure({ x, y, text, scale }: { x: number; y: number; text: string; scale: PlotScale }) {
  const above = x + 14 + text.length * FIGURE * 0.62 > scale.right;
  const place = {
    x: above ? scale.right : x + 13,
    y: above ? y - 13 : y + FIGURE * 0.35,
    textAnchor: above ? ('end' as const) : ('start' as const),
    fontFamily: fontSchemes.Bold,
    fontSize: FIGURE,
  };
  return (
    <>
      <Text {...place} stroke={colorSchemes.white} strokeWidth={4} strokeLinejoin="round">
        {text}
      </Text>
      <Text {...place} fill={colorSchemes.black}>
        {text}
      </Text>
    </>
  );
}

/** The reach, the middle half and the middle value of the readings of each place; one outline for all is drawn fastest. */
function Boxes({ ranges, colour, scale }: { ranges: readonly Range[]; colour: string; scale: PlotScale }) {
  const boxes = ranges.map(({ x, y }) => {
    const [lowest = 0, lower = 0, middle = 0, upper = 0, highest = 0] = quartiles(y).map(scale.y);
    return { x: scale.x(x), lowest, lower, middle, upper, highest };
  });
  const reaches = boxes.map(({ x, lowest, middle, highest }) => {
    const across = (y: number) => `M${x - 5},${y}h10`;
    return `M${x},${lowest}V${highest}${across(lowest)}${across(middle)}${across(highest)}`;
  });
  const halves = boxes.map(({ x, lower, upper }) => `M${x - 4},${upper}h8v${Math.max(lower - upper, 1)}h-8Z`);
  return (
    <>
      <Path d={reaches.join('')} stroke={colour} strokeWidth={1.5} />
      <Path d={halves.join('')} fill={colour} fillOpacity={0.4} />
    </>
  );
}

function Goal({ value, flag, scale }: { value: number; flag?: boolean; scale: PlotScale }) {
  const y = scale.y(value);
  const from = flag ? 0 : scale.left;
  return <Line x1={from} x2={scale.right} y1={y} y2={y} stroke={GOAL_COLOUR} strokeWidth={2} strokeDasharray="5 5" />;
}

/** The flag at the beginning of a goal's line; a tap says what it means. */
function Flag({ value, scale, onRead }: { value: number; scale: PlotScale; onRead?: () => void }) {
  const flag = useRef<View>(null);
  const [explains, setExplains] = useState(false);
  return (
    <>
      <Pressable
        ref={flag}
        accessibilityRole="button"
        accessibilityLabel="What the flag means"
        onPress={() => setExplains(true)}
        style={[styles.flag, { left: 0, top: scale.y(value) - FLAG }]}
      >
        <Svg width={FLAG} height={FLAG}>
          <Path d={flagPath(5, FLAG)} fill={GOAL_COLOUR} />
        </Svg>
      </Pressable>
      <Popover
        visible={explains}
        anchor={flag}
        width={130}
        onClose={() => {
          setExplains(false);
          onRead?.();
        }}
      >
        <CustomText desc="Your Goal" p1 bold center textColor={colorSchemes.black} style={styles.meaning} />
      </Popover>
    </>
  );
}

function Series({ points, symbol = 'circle', colour = READING, curve, scale }: ChartSeries & { scale: PlotScale }) {
  const newest = points.at(-1);
  // A line says it better than points that cover each other.
  const crowded = (scale.right - scale.left) / points.length < CROWDED;
  const marks =
    symbol === 'none' || (curve && crowded)
      ? ''
      : points
          .slice(0, -1)
          .map(({ x, y }) => symbolPath(symbol, scale.x(x), scale.y(y), crowded ? 2.5 : 4))
          .join('');
  const outline = { fill: colorSchemes.white, stroke: colour, strokeWidth: 2 };
  const drawn = line<Point>(
    ({ x }) => scale.x(x),
    ({ y }) => scale.y(y),
  );
  return (
    <>
      {curve && <Path d={drawn.curve(curves[curve])([...points]) ?? ''} fill="none" stroke={colour} strokeWidth={2} />}
      {marks !== '' && <Path d={marks} {...outline} />}
      {newest && symbol !== 'none' && (
        <Path
          d={symbolPath(symbol, scale.x(newest.x), scale.y(newest.y), curve ? 7 : 5.5)}
          {...outline}
          fill={colour}
        />
      )}
      {newest && curve && (
        <Figure x={scale.x(newest.x)} y={scale.y(newest.y)} text={String(newest.label ?? newest.y)} scale={scale} />
      )}
    </>
  );
}

/** Readings of a day, a week, a month or a year, with the goal, and the newest one marked. */
export function PeriodChart({
  label,
  units,
  time,
  values,
  series,
  boxes = [],
  goals = [],
  band,
  wide = false,
  empty,
  onGoalRead,
}: PeriodChartProps) {
  const window = useAppWindow();
  const ground = useId().replace(/\W/g, '');
  const newest = series.flatMap(({ points }) => points.slice(-1)).map(({ x }) => x);

  return (
    <Plot
      label={label}
      time={time}
      values={values}
      units={units}
      head={series.every(({ points }) => points.length === 0) ? empty : undefined}
      marked={goals.map(({ value }) => value)}
      height={Math.max(window.height / 2, 240)}
      width={wide ? window.width * WIDE : 0}
      lead={goals.some(({ flag }) => flag) ? FLAG : 0}
      start={({ x }) => (newest.length > 0 ? Math.max(...newest.map(x)) - BEFORE_NEWEST : undefined)}
      over={(scale) =>
        goals
          .filter(({ flag }) => flag)
          .map(({ value }) => <Flag key={value} value={value} scale={scale} onRead={onGoalRead} />)
      }
    >
      {(scale) => (
        <>
          <Defs>
            <LinearGradient id={ground} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0.5" stopColor="#f5efff" />
              <Stop offset="1" stopColor="#e7e0ff" stopOpacity={0} />
            </LinearGradient>
          </Defs>
          {series.map(({ points, curve }, place) => {
            const below = area<Point>(
              ({ x }) => scale.x(x),
              scale.bottom,
              ({ y }) => scale.y(y),
            );
            return (
              curve && <Path key={place} d={below.curve(curves[curve])([...points]) ?? ''} fill={`url(#${ground})`} />
            );
          })}
          {band && (
            <Rect
              x={scale.left}
              width={scale.right - scale.left}
              y={scale.y(band[1])}
              height={scale.y(band[0]) - scale.y(band[1])}
              fill={GOAL_COLOUR}
              fillOpacity={0.1}
            />
          )}
          {boxes.map((box, place) => (
            <Boxes key={place} {...box} scale={scale} />
          ))}
          {goals.map((goal) => (
            <Goal key={goal.value} {...goal} scale={scale} />
          ))}
          {series.map((one, place) => (
            <Series key={place} {...one} scale={scale} />
          ))}
        </>
      )}
    </Plot>
  );
}

const styles = StyleSheet.create({
  flag: { position: 'absolute', width: FLAG, height: FLAG },
  meaning: { padding: 12 },
});
