import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** Bathroom scales. */
export function WeightReadingPicture(props: PictureProps) {
  return (
    <Frame {...props}>
      <Rect x={22} y={30} width={76} height={64} rx={16} fill={ink.grey} />
      <Rect x={22} y={26} width={76} height={64} rx={16} fill={ink.white} />
      <Path d="M40 54a20 20 0 0 1 40 0z" fill={ink.blue} />
      <Path d="M60 52l8-11" stroke={ink.gold} strokeWidth={3.5} strokeLinecap="round" />
      <Circle cx={60} cy={52} r={3.5} fill={ink.white} />
      <Path d="M38 78h14M68 78h14" stroke={ink.mint} strokeWidth={5} strokeLinecap="round" />
    </Frame>
  );
}
