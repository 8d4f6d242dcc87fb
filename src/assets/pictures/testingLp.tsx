import { Circle, G, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A test tube and a drop. */
export function TestingLp(props: PictureProps) {
  return (
    <Frame {...props}>
      <G transform="rotate(18 54 60)">
        <Path d="M42 28h24v54a12 12 0 0 1-24 0z" fill={ink.white} />
        <Path d="M42 56h24v26a12 12 0 0 1-24 0z" fill={ink.teal} />
        <Rect x={37} y={23} width={34} height={8} rx={4} fill={ink.blue} />
        <Circle cx={51} cy={72} r={3} fill={ink.white} opacity={0.7} />
        <Circle cx={57} cy={82} r={2} fill={ink.white} opacity={0.7} />
      </G>
      <Path d="M86 46c7 9 11 15 11 21a11 11 0 0 1-22 0c0-6 4-12 11-21z" fill={ink.red} />
      <Path d="M81 68c0 3 2 5 5 5" stroke={ink.white} strokeWidth={2.5} strokeLinecap="round" fill="none" opacity={0.7} />
    </Frame>
  );
}
