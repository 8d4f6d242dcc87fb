/*
 * Draws a tilted capsule, white with a red right half, on Frame's round ground; the caller's size
 * goes straight to Frame, and shapes listed later cover the earlier ones.
 */
import { Circle, G, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A capsule. */
export function Capsule(props: PictureProps) {
  return (
    <Frame {...props}>
      <G transform="rotate(-38 60 60)">
        <Rect x={24} y={43} width={72} height={34} rx={17} fill={ink.white} />
        <Path d="M60 43h19a17 17 0 0 1 0 34H60z" fill={ink.red} />
        <Path d="M38 51h16M66 51h14" stroke={ink.mist} strokeWidth={4} strokeLinecap="round" opacity={0.8} />
      </G>
      <Circle cx={88} cy={84} r={4} fill={ink.gold} />
      <Circle cx={34} cy={36} r={3} fill={ink.teal} />
    </Frame>
  );
}
