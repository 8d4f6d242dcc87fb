import { curveCatmullRom, line as lineThrough } from 'd3-shape';
import { useId, useRef, useState } from 'react';
import type { ReactNode, RefObject } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ScrollView } from 'react-native';
import { minuteAxis } from '@/domain/readings/chartAxes';
import type { ValueAxis } from '@/domain/readings/chartAxes';
import { minToHrConverter } from '@/domain/time/clocks';
import { dayGraphWidth, nearestPlace } from '@/domain/time/dayParts';
import { AdjustableBox } from '../pickers/AdjustableBox';
import { useAppWindow } from '../appWindow';
import { useKeySteps } from '../handScrolling';
import { colorSchemes } from '../theme';
import { Circle, Defs, Line, LinearGradient, Path, Rect, Stop } from '../vector';
import { GOAL_COLOUR, Plot } from './Plot';
import type { PlotScale } from './Plot';
import { flagPath } from './symbols';

export interface DayPoint {
  /** The minute of the day. */
  x: number;
  y: number;
}

export interface DayChartProps<Reading extends DayPoint> {
  /** The whole chart as a sentence, for people who hear it. */
  label: string;
  units: string;
  values: ValueAxis;
  /** Added to the axis' figures. */
  suffix?: string;
  /** From morning to night. A tap shows the nearest one; keys and screen readers go from one to the next. */
  readings: readonly Reading[];
  /** Joined by a curve. */
  line?: readonly DayPoint[];
  /** The last one is larger, and told above the plot. */
  points: readonly Reading[];
  goal?: number;
  /** Colours behind the readings. They belong to values, the highest first, and blend between them. */
  ground?: readonly { value: number; colour: string; opacity: number }[];
  sayReading: (reading: Reading) => string;
  /** What stands in the box above a chosen reading. */
  children: (reading: Reading) => ReactNode;
  /** Controls in the plot. */
  over?: (scale: PlotScale) => ReactNode;
  boxColour: string;
  scroller: RefObject<ScrollView | null>;
  onScroll?: (offset: number, end: number) => void;
}

const HEIGHT = 380;
/** Above the plot, for the box of the chosen reading. */
const TOP = 76;
const BOX_GAP = 14;
const EDGE = 4;
const hours = Array.from({ length: 24 }, (_, hour) => hour * 60);
const time = minuteAxis([...hours, 1439], minToHrConverter);

function Ground({
  ground,
  scale,
  id,
}: {
  ground: NonNullable<DayChartProps<DayPoint>['ground']>;
  scale: PlotScale;
  id: string;
}) {
  const places = ground.map(({ value }) => scale.y(value));
  const [from, to] = [Math.min(scale.top, ...places), Math.max(scale.bottom, ...places)];
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          {ground.map(({ colour, opacity }, stop) => (
            <Stop
              key={stop}
              offset={((places[stop] ?? 0) - from) / (to - from)}
              stopColor={colour}
              stopOpacity={opacity}
            />
          ))}
        </LinearGradient>
      </Defs>
      <Rect x={scale.left} width={scale.right - scale.left} y={from} height={to - from} fill={`url(#${id})`} />
      {/* What belongs to values beyond the axis doesn't show. */}
      <Rect x={0} width="100%" y={0} height={scale.top} fill={colorSchemes.white} />
      <Rect x={0} width="100%" y={scale.bottom} height={HEIGHT} fill={colorSchemes.white} />
    </>
  );
}

interface Chosen {
  place: number;
  /** How far the plot was scrolled then; the box goes as soon as it moves. */
  offset: number;
}

interface SurfaceProps<Reading extends DayPoint> extends Pick<
  DayChartProps<Reading>,
  'label' | 'readings' | 'sayReading' | 'children' | 'boxColour' | 'scroller'
> {
  latest: Reading | undefined;
  scale: PlotScale;
  chosen: Chosen | undefined;
  onChoose: (chosen: Chosen) => void;
  offset: RefObject<number>;
}

/** Takes taps, keys and screen readers, and shows the chosen reading in a box above the plot. */
function Surface<Reading extends DayPoint>({
  label,
  readings,
  sayReading,
  children,
  boxColour,
  scroller,
  latest,
  scale,
  chosen,
  onChoose,
  offset,
}: SurfaceProps<Reading>) {
  const frame = useRef<View>(null);
  const pressed = useRef(0);
  const [boxWidth, setBoxWidth] = useState(0);
  const reading = chosen && readings[chosen.place];
  const step = (steps: number) => {
    const from = chosen?.place ?? (steps > 0 ? -1 : readings.length);
    const place = Math.min(Math.max(from + steps, 0), readings.length - 1);
    const next = readings[place];
    if (!next) return;
    const end = scale.right + scale.left - scale.room;
    const aim = Math.round(Math.min(Math.max(scale.x(next.x) - scale.room / 2, 0), end));
    onChoose({ place, offset: aim });
    scroller.current?.scrollTo({ x: aim, animated: false });
  };
  useKeySteps(frame, step);

  const across = reading ? scale.x(reading.x) : 0;
  const begin = chosen?.offset ?? 0;
  const left = Math.min(Math.max(across - boxWidth / 2, begin + EDGE), begin + scale.room - boxWidth - EDGE);
  return (
    <>
      <AdjustableBox
        ref={frame}
        label={label}
        text={latest ? sayReading(reading ?? latest) : 'No readings'}
        index={chosen?.place ?? Math.max(readings.length - 1, 0)}
        count={readings.length}
        onMove={latest && step}
        style={StyleSheet.absoluteFill}
      >
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPressIn={({ nativeEvent }) => (pressed.current = nativeEvent.locationX)}
          onPress={() => {
            const place = nearestPlace(readings, scale.placeAt(pressed.current));
            if (place >= 0) onChoose({ place, offset: offset.current });
          }}
          style={StyleSheet.absoluteFill}
        />
      </AdjustableBox>
      {reading && (
        <>
          <View
            style={[
              styles.line,
              { left: across, top: scale.top - BOX_GAP, height: scale.bottom - scale.top + BOX_GAP },
            ]}
          />
          <View
            onLayout={({ nativeEvent }) => setBoxWidth(nativeEvent.layout.width)}
            style={[styles.box, { left, backgroundColor: boxColour }, boxWidth === 0 && styles.unmeasured]}
          >
            {children(reading)}
          </View>
        </>
      )}
    </>
  );
}

/** One day of readings by the clock, more than three screens wide. */
export function DayChart<Reading extends DayPoint>({
  units,
  values,
  suffix,
  line = [],
  points,
  goal,
  ground,
  over,
  onScroll,
  ...readings
}: DayChartProps<Reading>) {
  const window = useAppWindow();
  const groundId = useId().replace(/\W/g, '');
  const offset = useRef(0);
  const [chosen, setChosen] = useState<Chosen>();
  const latest = points.at(-1);

  return (
    <Plot
      time={time}
      values={values}
      units={units}
      suffix={suffix}
      marked={goal === undefined ? [] : [goal]}
      height={HEIGHT}
      width={dayGraphWidth(window.width)}
      axisSide="left"
      top={TOP}
      ruled
      head={chosen ? undefined : latest ? `Latest: ${readings.sayReading(latest)}` : 'No readings'}
      scroller={readings.scroller}
      onScroll={(now, end) => {
        offset.current = now;
        if (chosen && Math.abs(chosen.offset - now) > 1) setChosen(undefined);
        onScroll?.(now, end);
      }}
      over={(scale) => (
        <>
          <Surface {...readings} latest={latest} scale={scale} chosen={chosen} onChoose={setChosen} offset={offset} />
          {over?.(scale)}
        </>
      )}
    >
      {(scale) => {
        const curve = lineThrough<DayPoint>(
          ({ x }) => scale.x(x),
          ({ y }) => scale.y(y),
        ).curve(curveCatmullRom);
        return (
          <>
            {ground && <Ground ground={ground} scale={scale} id={groundId} />}
            {goal !== undefined && (
              <>
                <Line
                  x1={scale.left}
                  x2={scale.right}
                  y1={scale.y(goal)}
                  y2={scale.y(goal)}
                  stroke={GOAL_COLOUR}
                  strokeWidth={2}
                  strokeDasharray="5 5"
                />
                <Path d={flagPath(scale.left + 5, scale.y(goal))} fill={GOAL_COLOUR} />
              </>
            )}
            <Path d={curve([...line]) ?? ''} fill="none" stroke="#4053C9" strokeWidth={2} />
            {points.slice(0, -1).map(({ x, y }, place) => (
              <Circle key={place} cx={scale.x(x)} cy={scale.y(y)} r={5} fill={colorSchemes.qvSangria} />
            ))}
            {points.slice(-1).map(({ x, y }, place) => (
              <Circle
                key={place}
                cx={scale.x(x)}
                cy={scale.y(y)}
                r={8}
                fill={colorSchemes.qvSangria}
                stroke={colorSchemes.qvSangria}
                strokeOpacity={0.3}
                strokeWidth={18}
              />
            ))}
          </>
        );
      }}
    </Plot>
  );
}

const styles = StyleSheet.create({
  line: { position: 'absolute', width: 0, borderLeftWidth: 1, borderStyle: 'dashed', borderColor: '#636363' },
  box: {
    position: 'absolute',
    top: 2,
    minHeight: 44,
    borderRadius: 8,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  unmeasured: { opacity: 0 },
});
