import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** Two people and a present between them. */
export function Referral(props: PictureProps) {
  return (
    <Frame {...props}>
      <Circle cx={32} cy={50} r={11} fill={ink.gold} />
      <Path d="M14 88a18 20 0 0 1 36 0z" fill={ink.blue} />
      <Circle cx={88} cy={50} r={11} fill={ink.gold} />
      <Path d="M70 88a18 20 0 0 1 36 0z" fill={ink.teal} />
      <Rect x={45} y={62} width={30} height={26} rx={4} fill={ink.white} />
      <Rect x={42} y={56} width={36} height={10} rx={4} fill={ink.red} />
      <Rect x={57} y={56} width={6} height={32} fill={ink.red} />
      <Path d="M60 55c-4-12-16-10-13-3 2 4 13 3 13 3s11 1 13-3c3-7-9-9-13 3z" stroke={ink.red} strokeWidth={4} fill="none" />
    </Frame>
  );
}
