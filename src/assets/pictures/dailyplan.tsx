/*
 * Draws a calendar page with two ticked lines and a gold clock over its lower right corner, on
 * Frame's round ground.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A day on a calendar with a clock. */
export function DailyPlanPicture(props: PictureProps) {
  // The blue band repeats the page's corner radius of 12, so a change to one needs the other. The
  // clock comes last because it must cover the page.
  return (
    <Frame {...props}>
      <Rect x={24} y={28} width={62} height={62} rx={12} fill={ink.white} />
      <Path d="M24 46V40a12 12 0 0 1 12-12h38a12 12 0 0 1 12 12v6z" fill={ink.blue} />
      <Path d="M40 22v12M70 22v12" stroke={ink.deep} strokeWidth={5} strokeLinecap="round" />
      <Path d="M34 58l4 4 6-7M34 75l4 4 6-7" stroke={ink.teal} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Path d="M52 60h22M52 77h10" stroke={ink.grey} strokeWidth={4} strokeLinecap="round" />
      <Circle cx={84} cy={82} r={19} fill={ink.gold} />
      <Path d="M84 71v12l8 4" stroke={ink.deep} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    </Frame>
  );
}
