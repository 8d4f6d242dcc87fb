import { Circle, Path } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A rolled measuring tape. */
export function WaistReading(props: PictureProps) {
  return (
    <Frame {...props}>
      <Circle cx={52} cy={54} r={30} fill={ink.gold} />
      <Circle cx={52} cy={54} r={19} fill={ink.blue} />
      <Circle cx={52} cy={54} r={6} fill={ink.white} />
      <Path d="M52 70h50v18H52a17 17 0 0 1-17-9" fill={ink.gold} />
      <Path d="M62 88v-9M72 88v-6M82 88v-9M92 88v-6" stroke={ink.deep} strokeWidth={3} strokeLinecap="round" />
    </Frame>
  );
}
