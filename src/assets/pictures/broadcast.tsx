/*
 * Draws the horn, then its rim and handle, and the sound as two open arcs.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A megaphone that many hear. */
export function Broadcast(props: PictureProps) {
  // The rim covers the horn's wide end at 78. The arcs need their empty fill, or they would become
  // solid shapes.
  return (
    <Frame {...props}>
      <Path d="M30 52h18l30-18v52L48 68H30a6 6 0 0 1-6-6v-4a6 6 0 0 1 6-6z" fill={ink.blue} />
      <Rect x={74} y={30} width={9} height={60} rx={4.5} fill={ink.deep} />
      <Path d="M36 68h13l5 20a5 5 0 0 1-5 6h-4a6 6 0 0 1-6-5z" fill={ink.teal} />
      <Path d="M90 48c6 7 6 17 0 24M97 40c10 12 10 28 0 40" stroke={ink.red} strokeWidth={4} strokeLinecap="round" fill="none" />
      <Circle cx={34} cy={60} r={3} fill={ink.white} />
    </Frame>
  );
}
