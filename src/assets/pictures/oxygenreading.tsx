/*
 * Draws a finger that comes in from the left between the two halves of a clip; the halves are
 * drawn over it, so it shows in the gap between heights 66 and 70.
 */
import { Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A finger in a pulse oximeter. */
export function OxygenReading(props: PictureProps) {
  return (
    <Frame {...props}>
      <Path d="M14 56h44a12 12 0 0 1 0 24H20z" fill="#E7B494" />
      <Rect x={42} y={30} width={56} height={36} rx={12} fill={ink.blue} />
      <Rect x={42} y={70} width={56} height={20} rx={10} fill={ink.deep} />
      <Rect x={50} y={37} width={40} height={22} rx={5} fill={ink.white} />
      <Path d="M55 49h6l3-6 5 11 4-7h12" stroke={ink.red} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    </Frame>
  );
}
