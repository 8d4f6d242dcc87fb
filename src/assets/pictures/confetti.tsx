/*
 * Draws a striped red cone with a dark mouth, three teal streamers and loose dots and squares on
 * Frame's round ground.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A popper that throws confetti. */
export function Confetti(props: PictureProps) {
  // Each square turns about a point at or near its own middle, so it tilts without moving away:
  // the first spans 80 to 88 and 22 to 30 and turns about 84, 26.
  return (
    <Frame {...props}>
      <Path d="M28 96l18-46 28 28z" fill={ink.red} />
      <Path d="M34 81l16 8-11 4-8-5zM41 63l26 17-9 4-20-12z" fill={ink.gold} />
      <Path d="M46 50c6-3 14 1 21 8s10 15 7 20-14 0-20-7-11-18-8-21z" fill={ink.deep} />
      <Path d="M62 54c2-14 10-14 8-28M72 62c12-4 14-14 26-10M76 70c10 0 14 8 22 6" stroke={ink.teal} strokeWidth={4} strokeLinecap="round" fill="none" />
      <Circle cx={54} cy={34} r={4} fill={ink.gold} />
      <Circle cx={88} cy={38} r={5} fill={ink.red} />
      <Circle cx={96} cy={62} r={4} fill={ink.gold} />
      <Rect x={80} y={22} width={8} height={8} rx={1} fill={ink.blue} transform="rotate(24 84 26)" />
      <Rect x={40} y={20} width={7} height={7} rx={1} fill={ink.teal} transform="rotate(40 43 23)" />
      <Rect x={84} y={86} width={8} height={8} rx={1} fill={ink.blue} transform="rotate(12 88 90)" />
    </Frame>
  );
}
