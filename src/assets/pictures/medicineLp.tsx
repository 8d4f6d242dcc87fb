/*
 * Draws a teal bottle with a red cross on its label and a red and white capsule before its lower
 * right corner; the capsule comes last and turns about its own middle, 84, 86.
 */
import { G, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A medicine bottle and a capsule. */
export function MedicineLp(props: PictureProps) {
  return (
    <Frame {...props}>
      <Rect x={34} y={24} width={38} height={13} rx={4} fill={ink.deep} />
      <Rect x={30} y={36} width={46} height={60} rx={10} fill={ink.teal} />
      <Rect x={30} y={52} width={46} height={28} fill={ink.white} />
      <Path d="M49 58h8v5h5v7h-5v5h-8v-5h-5v-7h5z" fill={ink.red} />
      <G transform="rotate(-35 84 86)">
        <Rect x={66} y={78} width={36} height={16} rx={8} fill={ink.white} />
        <Path d="M84 78h10a8 8 0 0 1 0 16H84z" fill={ink.red} />
      </G>
    </Frame>
  );
}
