/*
 * Draws a phone with a pulse line on its screen and three teal arcs to its right, each taller and
 * further out than the one before, so that they read as a signal.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A phone that takes readings from a device. */
export function DeviceReadingPicture(props: PictureProps) {
  return (
    <Frame {...props}>
      <Rect x={28} y={22} width={42} height={74} rx={10} fill={ink.deep} />
      <Rect x={33} y={31} width={32} height={54} rx={4} fill={ink.white} />
      <Path d="M37 60h6l4-10 6 18 3-8h5" stroke={ink.red} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Circle cx={49} cy={90} r={2} fill={ink.white} />
      <Path d="M76 50a14 14 0 0 1 0 20M83 43a24 24 0 0 1 0 34M90 36a34 34 0 0 1 0 48" stroke={ink.teal} strokeWidth={4} strokeLinecap="round" fill="none" />
    </Frame>
  );
}
