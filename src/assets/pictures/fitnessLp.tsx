/*
 * Draws a dumbbell level and symmetric about x 60, then tilts it as one group; the plates come
 * after the bar and cover its ends. The gold star stays outside the group and so is not tilted.
 */
import { G, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A dumbbell. */
export function FitnessLp(props: PictureProps) {
  return (
    <Frame {...props}>
      <G transform="rotate(-28 60 60)">
        <Rect x={36} y={55} width={48} height={10} rx={3} fill={ink.grey} />
        <Rect x={30} y={38} width={13} height={44} rx={5} fill={ink.blue} />
        <Rect x={19} y={45} width={12} height={30} rx={5} fill={ink.teal} />
        <Rect x={77} y={38} width={13} height={44} rx={5} fill={ink.blue} />
        <Rect x={89} y={45} width={12} height={30} rx={5} fill={ink.teal} />
      </G>
      <Path d="M86 28l3 6 6 3-6 3-3 6-3-6-6-3 6-3z" fill={ink.gold} />
    </Frame>
  );
}
