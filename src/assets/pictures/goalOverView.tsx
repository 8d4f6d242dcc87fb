/*
 * Draws a target from four circles around 56, 64 with an arrow from the centre to the upper right;
 * the circles must go from largest to smallest, or the larger would hide the smaller.
 */
import { Circle, Path } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** An arrow in the middle of a target. */
export function GoalOverViewPicture(props: PictureProps) {
  return (
    <Frame {...props}>
      <Circle cx={56} cy={64} r={36} fill={ink.blue} />
      <Circle cx={56} cy={64} r={27} fill={ink.white} />
      <Circle cx={56} cy={64} r={18} fill={ink.teal} />
      <Circle cx={56} cy={64} r={8} fill={ink.white} />
      <Path d="M56 64l36-36" stroke={ink.deep} strokeWidth={4} strokeLinecap="round" />
      <Path d="M82 30l2-14 10 10 10 2-12 10-9-1z" fill={ink.red} />
    </Frame>
  );
}
