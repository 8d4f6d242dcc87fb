/*
 * Draws the hose first, so that the monitor and the cuff cover its two ends.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A blood pressure monitor with its cuff. */
export function BloodPressureReading(props: PictureProps) {
  // The hose runs from 70, 70, inside the monitor that ends at 72, to 92, 50, inside the cuff that
  // ends at 54. Whoever moves either of them has to move the hose as well.
  return (
    <Frame {...props}>
      <Path d="M70 70c18 2 26-6 22-20" stroke={ink.deep} strokeWidth={4} strokeLinecap="round" fill="none" />
      <Rect x={70} y={26} width={32} height={28} rx={8} fill={ink.red} />
      <Rect x={76} y={32} width={6} height={16} rx={2} fill={ink.white} opacity={0.6} />
      <Rect x={20} y={42} width={52} height={52} rx={12} fill={ink.blue} />
      <Rect x={27} y={49} width={38} height={24} rx={5} fill={ink.white} />
      <Path d="M46 69c-7-4-9-7-9-11 0-5 6-6 9-2 3-4 9-3 9 2 0 4-2 7-9 11z" fill={ink.red} />
      <Circle cx={37} cy={83} r={5} fill={ink.teal} />
      <Rect x={47} y={79} width={17} height={8} rx={4} fill={ink.mint} />
    </Frame>
  );
}
