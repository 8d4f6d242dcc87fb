import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Ruler, tickHeight } from './Ruler';
import type { RulerHandle, RulerLook } from './Ruler';
import { displayScales, ScaleEnum } from './rulerScales';
import type { DisplayScale } from './rulerScales';
import { colorSchemes } from '../theme';
import { Path, Svg } from '../vector';

export { ScaleEnum } from './rulerScales';

interface ScaleMeterProps {
  scaleType: DisplayScale;
  /** The tick at which a `sugar` ruler starts. */
  initTime?: number;
  /** The tick at which the owner wants the ruler. */
  currentScroll?: number;
  /** Colours the pointer and the tick it points at. */
  currentScrollColor?: string;
  backgroundColor?: string;
  /** Receives the value of every new centre tick. */
  onScroll?: (value: string | number) => void;
  accessibilityLabel?: string;
}

const LAST_TARGET = 230;

const look: RulerLook = {
  tickColour: '#eaeaea',
  markedColour: colorSchemes.qvSangria,
  labelColour: colorSchemes.black,
  long: 38,
  middle: 32,
  short: 26,
};

/** How far the pointer's line and triangle stand from the top, by the height of the tick they point at. */
const pointerTops: Record<number, { line: number; triangle: number }> = {
  [look.long]: { line: 22, triangle: 20 },
  [look.middle]: { line: 27, triangle: 26 },
  [look.short]: { line: 32, triangle: 32 },
};

/** A ruler that only its owner moves, such as the clock of the day's plan. */
export function ScaleMeter({
  scaleType,
  initTime,
  currentScroll,
  currentScrollColor,
  backgroundColor,
  onScroll,
  accessibilityLabel,
}: ScaleMeterProps) {
  const [scale] = useState(displayScales[scaleType]);
  const ruler = useRef<RulerHandle>(null);
  const [marked, setMarked] = useState(0);
  const [wanted, setWanted] = useState({ scroll: currentScroll, colour: currentScrollColor });
  const [pointerColour, setPointerColour] = useState(currentScrollColor);
  const reachable = currentScroll !== undefined && currentScroll >= 0 && currentScroll <= LAST_TARGET;
  if (wanted.scroll !== currentScroll || wanted.colour !== currentScrollColor) {
    setWanted({ scroll: currentScroll, colour: currentScrollColor });
    if (reachable) setPointerColour(currentScrollColor);
  }

  const opened = useRef(false);
  useEffect(() => {
    if (opened.current && reachable) ruler.current?.slideTo(currentScroll);
    opened.current = true;
  }, [currentScroll, currentScrollColor, reachable]);

  const colour = pointerColour ?? look.markedColour;
  // Between two ticks the pointer stands for one itself; beside a coloured one it would look broken.
  const between = currentScroll !== undefined && !Number.isInteger(currentScroll);
  const top = pointerTops[tickHeight(scale, look, marked)];
  return (
    <View style={[styles.box, { backgroundColor }]}>
      <Ruler
        ref={ruler}
        scale={scale}
        count={scale.count}
        look={{ ...look, markedColour: between ? look.tickColour : colour }}
        touchable={false}
        start={{ tick: scaleType === ScaleEnum.sugar ? (initTime ?? 0) : scale.defaultIndex, after: 100 }}
        onMark={(tick) => {
          setMarked(tick);
          onScroll?.(scale.valueOf(tick));
        }}
        accessibilityLabel={accessibilityLabel}
      />
      <View style={[styles.line, between && styles.tick, { top: top?.line, backgroundColor: colour }]} />
      <View style={[styles.triangle, { top: top?.triangle }]}>
        <Svg width={20} height={20} viewBox="0 0 20 20">
          <Path d="M10 0 20 20H0Z" fill={colour} />
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 150, paddingTop: 10, paddingBottom: 25 },
  line: { position: 'absolute', left: '50%', width: 2, height: 43, marginLeft: -1 },
  tick: { width: 5, height: undefined, bottom: 80, marginLeft: -2.5, borderRadius: 25 },
  triangle: { position: 'absolute', left: '50%', marginLeft: -10, pointerEvents: 'none' },
});
