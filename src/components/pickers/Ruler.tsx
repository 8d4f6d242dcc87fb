import { memo, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AdjustableBox } from './AdjustableBox';
import { useAppWindow } from '../appWindow';
import { CustomText } from '../CustomText';
import { useHandScrolling } from '../handScrolling';
import { TICK_SLOT, tickAt, tickLabel } from './rulerScales';
import type { RulerScale } from './rulerScales';

export interface RulerLook {
  tickColour: string;
  markedColour: string;
  labelColour: string;
  /** Heights of the ticks. */
  long: number;
  middle: number;
  short: number;
}

export interface RulerHandle {
  /** Slides to an offset counted in ticks; a fraction lands between two of them. */
  slideTo: (tick: number) => void;
}

interface RulerProps {
  scale: RulerScale;
  /** How many ticks are drawn. */
  count: number;
  look: RulerLook;
  /** Whether a person can slide it. */
  touchable: boolean;
  /** The tick to slide to after so many milliseconds. */
  start: { tick: number; after: number };
  onMark: (tick: number) => void;
  /** Called only for what a person has moved it to, never for what it passes on its way to the start. */
  onChoose?: (tick: number) => void;
  accessibilityLabel?: string;
  ref?: Ref<RulerHandle>;
}

/** How long a scale is, by the rank of the tick. */
export function tickHeight(scale: RulerScale, look: RulerLook, tick: number): number {
  if (tick % scale.labelPeriod === 0) return look.long;
  return scale.middlePeriod && tick % scale.middlePeriod === 0 ? look.middle : look.short;
}

/** All ticks as they look unmarked. They are many, so they are drawn once and not at each move. */
const Ticks = memo(function Ticks({ scale, count, look }: Pick<RulerProps, 'scale' | 'count' | 'look'>) {
  return Array.from({ length: count }, (_, tick) => (
    <View key={tick} style={styles.slot}>
      <View style={styles.column}>
        <View style={[styles.tick, { height: tickHeight(scale, look, tick), backgroundColor: look.tickColour }]} />
      </View>
      <CustomText desc={tickLabel(scale, tick)} p2 regular center textColor={look.labelColour} style={styles.label} />
    </View>
  ));
});

/** A horizontal scale of ticks that slides under a fixed centre line; the tick there is marked. */
export function Ruler({ scale, count, look, touchable, start, onMark, onChoose, accessibilityLabel, ref }: RulerProps) {
  const window = useAppWindow();
  const frame = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(window.width);
  const [marked, setMarked] = useState(0);
  const current = useRef(0);
  const aim = useRef(start.tick);
  /** Whether it has reached its start, or a hand has taken it before. */
  const arrived = useRef(start.tick === 0);

  const slideTo = (tick: number, animated = true) => scroller.current?.scrollTo({ x: tick * TICK_SLOT, animated });
  const mark = (tick: number) => {
    // A browser tells of a slide's end a little later, and of 0 if the ruler has gone by then.
    if (tick === current.current || !scroller.current) return;
    current.current = tick;
    setMarked(tick);
    onMark(tick);
    if (arrived.current) onChoose?.(tick);
    if (tick === start.tick) arrived.current = true;
  };
  /** A hand may stop it on its way, and so chooses where it stands. */
  const grasp = () => {
    if (!arrived.current) onChoose?.(current.current);
    arrived.current = true;
    return false;
  };
  const moveBy = (steps: number) => {
    const from = arrived.current ? current.current : start.tick;
    const tick = Math.min(Math.max(from + steps, 0), count - 1);
    arrived.current = true;
    mark(tick);
    slideTo(tick, false);
  };

  useImperativeHandle(ref, () => ({
    slideTo: (tick) => {
      aim.current = tick;
      slideTo(tick);
    },
  }));
  useEffect(() => {
    const timer = setTimeout(() => {
      if (aim.current < count) slideTo(aim.current);
    }, start.after);
    return () => clearTimeout(timer);
    // The start is read once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  useHandScrolling({
    frame,
    scroller,
    axis: 'horizontal',
    step: TICK_SLOT,
    enabled: touchable,
    onSteps: moveBy,
    onGrasp: grasp,
  });

  return (
    <AdjustableBox
      ref={frame}
      label={accessibilityLabel}
      text={String(scale.valueOf(marked))}
      index={marked}
      count={count}
      onMove={touchable ? moveBy : undefined}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      onStartShouldSetResponderCapture={grasp}
    >
      <ScrollView
        ref={scroller}
        horizontal
        bounces={false}
        scrollEnabled={touchable}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        tabIndex={-1}
        onScroll={(event) => mark(tickAt(event.nativeEvent.contentOffset.x, count))}
        contentContainerStyle={{ paddingHorizontal: width / 2 - 4.5 }}
      >
        <Ticks scale={scale} count={count} look={look} />
        <View style={[styles.slot, styles.column, styles.marked, { left: width / 2 - 4.5 + marked * TICK_SLOT }]}>
          <View
            style={[styles.tick, { height: tickHeight(scale, look, marked), backgroundColor: look.markedColour }]}
          />
        </View>
      </ScrollView>
    </AdjustableBox>
  );
}

const styles = StyleSheet.create({
  slot: { width: TICK_SLOT },
  column: { height: 60, alignItems: 'center', justifyContent: 'flex-end' },
  tick: { width: 5, borderRadius: 25 },
  marked: { position: 'absolute', top: 0 },
  label: { marginHorizontal: -10, marginTop: 6, minHeight: 22, userSelect: 'none' },
});
