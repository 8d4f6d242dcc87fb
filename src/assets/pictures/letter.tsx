/*
 * Draws a sheet between the back and the front of an envelope; the order makes the effect, since
 * the blue front comes after the sheet and hides its lower edge, while the top stays in view.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A letter that comes out of its envelope. */
export function Letter(props: PictureProps) {
  return (
    <Frame {...props}>
      <Path d="M22 56l38-22 38 22v36H22z" fill={ink.deep} />
      <Rect x={32} y={30} width={56} height={52} rx={5} fill={ink.white} />
      <Rect x={40} y={40} width={26} height={5} rx={2.5} fill={ink.teal} />
      <Rect x={40} y={50} width={40} height={4} rx={2} fill={ink.grey} />
      <Path d="M22 56l38 24 38-24v34a6 6 0 0 1-6 6H28a6 6 0 0 1-6-6z" fill={ink.blue} />
      <Path d="M24 94l27-20M96 94L69 74" stroke={ink.deep} strokeWidth={2.5} strokeLinecap="round" />
      <Circle cx={78} cy={42} r={5} fill={ink.gold} />
    </Frame>
  );
}
