/*
 * Draws the strip before the meter, so that the meter hides its upper end.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A glucose meter with its strip and a drop. */
export function BloodGlucoseReading(props: PictureProps) {
  // The strip starts at 78 and the meter ends at 84, so 6 units are covered and the strip seems to
  // be plugged in. The drop begins at 75, just right of the meter's edge at 74.
  return (
    <Frame {...props}>
      <Rect x={44} y={78} width={12} height={26} rx={2} fill={ink.white} />
      <Rect x={47} y={92} width={6} height={9} rx={1.5} fill={ink.rose} />
      <Rect x={26} y={22} width={48} height={62} rx={14} fill={ink.blue} />
      <Rect x={33} y={30} width={34} height={25} rx={5} fill={ink.white} />
      <Path d="M38 43h5l3-6 4 11 3-5h8" stroke={ink.teal} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Circle cx={50} cy={69} r={7} fill={ink.teal} />
      <Path d="M86 52c7 9 11 15 11 21a11 11 0 0 1-22 0c0-6 4-12 11-21z" fill={ink.red} />
    </Frame>
  );
}
