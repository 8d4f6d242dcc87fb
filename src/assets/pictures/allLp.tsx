/*
 * Draws four tiles around the middle of the picture, then a white sign on each.
 */
import { Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** Four tiles: food, exercise, medicine and tests. */
export function AllLp(props: PictureProps) {
  // Tiles of 30 start at 28 and 62, which leaves a gap of 4 around the centre at 60. The capsule
  // turns about 43, 77, the middle of its own tile; without that point it would swing around the
  // corner of the drawing.
  return (
    <Frame {...props}>
      <Rect x={28} y={28} width={30} height={30} rx={9} fill={ink.blue} />
      <Rect x={62} y={28} width={30} height={30} rx={9} fill={ink.teal} />
      <Rect x={28} y={62} width={30} height={30} rx={9} fill={ink.gold} />
      <Rect x={62} y={62} width={30} height={30} rx={9} fill={ink.red} />
      <Path d="M35 43h16a8 8 0 0 1-16 0z" fill={ink.white} />
      <Path d="M69 43h16M71 38v10M83 38v10" stroke={ink.white} strokeWidth={3.5} strokeLinecap="round" fill="none" />
      <Rect x={35} y={73} width={16} height={8} rx={4} fill={ink.white} transform="rotate(-35 43 77)" />
      <Path d="M77 69c4 5 6 7 6 10a6 6 0 0 1-12 0c0-3 2-5 6-10z" fill={ink.white} />
    </Frame>
  );
}
