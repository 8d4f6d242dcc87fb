/*
 * Draws a syringe upright around x 60, plunger at the top and needle at the bottom, then turns the
 * whole group.
 */
import { G, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A syringe. */
export function Injection(props: PictureProps) {
  // Turning by 45 degrees about the middle sends the needle to the lower left. Parts are easier to
  // move in the upright coordinates inside the group.
  return (
    <Frame {...props}>
      <G transform="rotate(45 60 60)">
        <Rect x={58} y={88} width={4} height={24} rx={2} fill={ink.grey} />
        <Path d="M54 80h12l-2 9h-8z" fill={ink.blue} />
        <Rect x={47} y={36} width={26} height={45} rx={5} fill={ink.white} />
        <Path d="M47 56h26v20a5 5 0 0 1-5 5H52a5 5 0 0 1-5-5z" fill={ink.teal} />
        <Path d="M66 46h7M66 54h7M66 62h7M66 70h7" stroke={ink.blue} strokeWidth={2} strokeLinecap="round" />
        <Rect x={42} y={32} width={36} height={6} rx={3} fill={ink.blue} />
        <Rect x={57} y={16} width={6} height={18} fill={ink.grey} />
        <Rect x={49} y={11} width={22} height={6} rx={3} fill={ink.blue} />
      </G>
    </Frame>
  );
}
