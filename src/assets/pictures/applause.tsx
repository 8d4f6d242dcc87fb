/*
 * Draws two mirrored hands, turned in opposite directions about one centre, with three strokes
 * above them.
 */
import { G, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** Two hands that clap. */
export function Applause(props: PictureProps) {
  // The hands mirror each other about x = 60. Turning them by 24 degrees brings the cuffs together
  // and spreads the fingers; the second hand covers the first where they overlap. The strokes
  // stand outside both groups and so stay upright. The ground follows the spread props and wins
  // over theirs.
  return (
    <Frame {...props} ground={ink.rose}>
      <G transform="rotate(-24 60 60)">
        <Rect x={30} y={44} width={28} height={40} rx={12} fill={ink.gold} />
        <Rect x={30} y={30} width={8} height={30} rx={4} fill={ink.gold} />
        <Rect x={40} y={26} width={8} height={30} rx={4} fill={ink.gold} />
        <Rect x={50} y={30} width={8} height={30} rx={4} fill={ink.gold} />
        <Rect x={32} y={80} width={24} height={14} rx={3} fill={ink.blue} />
      </G>
      <G transform="rotate(24 60 60)">
        <Rect x={62} y={44} width={28} height={40} rx={12} fill="#F3B84C" />
        <Rect x={62} y={30} width={8} height={30} rx={4} fill="#F3B84C" />
        <Rect x={72} y={26} width={8} height={30} rx={4} fill="#F3B84C" />
        <Rect x={82} y={30} width={8} height={30} rx={4} fill="#F3B84C" />
        <Rect x={64} y={80} width={24} height={14} rx={3} fill={ink.teal} />
      </G>
      <Path d="M60 10v10M42 14l4 8M78 14l-4 8" stroke={ink.red} strokeWidth={4} strokeLinecap="round" />
    </Frame>
  );
}
