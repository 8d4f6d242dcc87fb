import { Circle, Path, Rect, Svg } from '@/components/vector';
import type { BandLevel } from '@/domain/assessments/bands';
import { ink } from './frame';

interface MarkProps {
  /** Width and height. */
  size: number;
}

const grounds: Record<BandLevel, string> = { low: '#03A600', middle: '#DAB700', high: '#D8323C' };

/** A tick, a wave and an exclamation mark: they tell the bands apart without their colours. */
const signs: Record<BandLevel, string> = {
  low: 'M7 12.5l3.5 3.5L17 8.5',
  middle: 'M6.5 13q2.7-4 5.5-1t5.5-1',
  high: 'M12 6.5v7M12 17v.1',
};

/** Marks a band. */
export function BandMark({ mark, size }: MarkProps & { mark: BandLevel }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={11} fill={grounds[mark]} stroke={ink.white} strokeWidth={1} />
      <Path d={signs[mark]} stroke={ink.white} strokeWidth={2.6} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    </Svg>
  );
}

/** A star for what one can be sure of. */
export function ConfidenceMark({ size, colour }: MarkProps & { colour: string }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d="M12 2l3 6.6 7.2.8-5.4 4.8 1.6 7.1L12 17.6l-6.4 3.7 1.6-7.1L1.8 9.4 9 8.6z" fill={colour} />
    </Svg>
  );
}

/** How much of a plate is as it should be. */
const shares: Record<BandLevel, string> = {
  low: 'M12 5a7 7 0 1 1 0 14 7 7 0 1 1 0-14z',
  middle: 'M12 5a7 7 0 0 1 0 14z',
  high: 'M12 5a7 7 0 0 1 7 7h-7z',
};

/** A plate, filled with what does one good. */
export function DietMark({ mark, size }: MarkProps & { mark: BandLevel }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={11} fill={ink.grey} />
      <Circle cx={12} cy={12} r={7.6} fill={ink.white} />
      <Path d={shares[mark]} fill={grounds[mark]} />
    </Svg>
  );
}

/** A capsule; crossed out when no medicine is taken. */
export function MedicationMark({ stopped, size }: MarkProps & { stopped: boolean }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Rect x={2} y={8} width={20} height={8} rx={4} fill={ink.white} />
      <Path d="M12 8h6a4 4 0 0 1 0 8h-6z" fill={ink.gold} />
      {stopped && <Path d="M4 20L20 4" stroke={ink.red} strokeWidth={2.6} strokeLinecap="round" />}
    </Svg>
  );
}

/** One bar, two or three. */
export function IntensityMark({ level, size }: MarkProps & { level: BandLevel }) {
  const bars = ['low', 'middle', 'high'].indexOf(level);
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      {[0, 1, 2].map((place) => (
        <Rect
          key={place}
          x={3 + place * 7}
          y={15 - place * 5}
          width={5}
          height={6 + place * 5}
          rx={1.5}
          fill={place <= bars ? ink.blue : ink.grey}
        />
      ))}
    </Svg>
  );
}
