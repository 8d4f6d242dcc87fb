/*
 * Draws a box with three compartments, holding a round pill, a capsule and a tick, and a loose
 * capsule above it.
 */
import { Circle, G, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A pill box for the week. */
export function MedicationPicture(props: PictureProps) {
  // Compartments are 21 wide and start 24.5 apart, at 25, 49.5 and 74. The teal capsule turns
  // about 60, 65, its own middle and that of the second compartment, so it stays centred.
  return (
    <Frame {...props}>
      <Rect x={18} y={44} width={84} height={42} rx={12} fill={ink.blue} />
      <Rect x={25} y={51} width={21} height={28} rx={6} fill={ink.white} />
      <Rect x={49.5} y={51} width={21} height={28} rx={6} fill={ink.white} />
      <Rect x={74} y={51} width={21} height={28} rx={6} fill={ink.mint} />
      <Circle cx={35.5} cy={65} r={6} fill={ink.red} />
      <Rect x={53} y={61} width={14} height={8} rx={4} fill={ink.teal} transform="rotate(-35 60 65)" />
      <Path d="M79 65l4 4 7-8" stroke={ink.blue} strokeWidth={3.5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <G transform="rotate(-20 64 30)">
        <Rect x={50} y={23} width={28} height={13} rx={6.5} fill={ink.gold} />
        <Path d="M64 23h7.5a6.5 6.5 0 0 1 0 13H64z" fill={ink.white} />
      </G>
    </Frame>
  );
}
