import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A heart above an apple, a glass and a dumb-bell: food, water and exercise. */
export function Programme(props: PictureProps) {
  return (
    <Frame {...props}>
      <Path d="M60 60C44 50 36 42 36 32a12 12 0 0 1 24-4 12 12 0 0 1 24 4c0 10-8 18-24 28z" fill={ink.red} />
      <Path d="M44 34h9l4-7 6 14 4-7h9" stroke={ink.white} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Circle cx={32} cy={78} r={12} fill={ink.teal} />
      <Path d="M32 67c0-4 3-7 7-7" stroke={ink.deep} strokeWidth={3} strokeLinecap="round" fill="none" />
      <Path d="M52 68h16l-2 26H54z" fill={ink.white} />
      <Path d="M53 76h14l-1.5 18h-11z" fill={ink.blue} />
      <Rect x={78} y={76} width={24} height={5} rx={2.5} fill={ink.deep} />
      <Rect x={78} y={69} width={6} height={19} rx={3} fill={ink.blue} />
      <Rect x={96} y={69} width={6} height={19} rx={3} fill={ink.blue} />
    </Frame>
  );
}
