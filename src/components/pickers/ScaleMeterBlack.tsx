import { useState } from 'react';
import { Ruler } from './Ruler';
import type { RulerLook } from './Ruler';
import { inputScales, tickOfValue } from './rulerScales';
import type { InputScale } from './rulerScales';
import { colorSchemes } from '../theme';

export { ScaleEnumB } from './rulerScales';

interface ScaleMeterBlackProps {
  scaleType: InputScale;
  /** Ticks from this one on are left out. */
  MaxValue?: number;
  /** Starts from the owner's value in place of the usual one. */
  secondTime?: boolean;
  /** Total inches, or centimetres. */
  heightIndex?: number;
  weightIndex?: number;
  /** Tenths of an inch, or centimetres. */
  waistIndex?: number;
  /** Receives the value of every new centre tick. */
  onScroll?: (value: string | number) => void;
  /** Receives only what a hand has set. */
  onChoose?: (value: string | number) => void;
  accessibilityLabel?: string;
}

const look: RulerLook = {
  tickColour: colorSchemes.white,
  markedColour: colorSchemes.qvSangria,
  labelColour: colorSchemes.white,
  long: 60,
  middle: 32,
  short: 32,
};

/** The ruler on which a person sets a height, a weight, a waist or an amount of water. */
export function ScaleMeterBlack(props: ScaleMeterBlackProps) {
  const [{ scale, count, tick }] = useState(() => {
    const chosen = inputScales[props.scaleType];
    const own = chosen.startsFrom && props[chosen.startsFrom];
    return {
      scale: chosen,
      count: Math.min(chosen.count, props.MaxValue || 1000),
      tick: props.secondTime ? tickOfValue(chosen, own) : chosen.defaultIndex,
    };
  });
  return (
    <Ruler
      scale={scale}
      count={count}
      look={look}
      touchable
      start={{ tick, after: 0 }}
      onMark={(marked) => props.onScroll?.(scale.valueOf(marked))}
      onChoose={(marked) => props.onChoose?.(scale.valueOf(marked))}
      accessibilityLabel={props.accessibilityLabel}
    />
  );
}
