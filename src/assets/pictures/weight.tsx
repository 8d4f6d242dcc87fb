import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** Scales and a falling line. */
export function WeightPicture(props: PictureProps) {
  return (
    <Frame {...props}>
      <Rect x={20} y={72} width={80} height={22} rx={9} fill={ink.blue} />
      <Rect x={20} y={68} width={80} height={20} rx={9} fill={ink.white} />
      <Rect x={47} y={73} width={26} height={10} rx={5} fill={ink.teal} />
      <Path d="M28 32l18 8 16-4 24 18" stroke={ink.red} strokeWidth={4.5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Path d="M88 42v14H74" stroke={ink.red} strokeWidth={4.5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Circle cx={46} cy={40} r={4.5} fill={ink.gold} />
      <Circle cx={62} cy={36} r={4.5} fill={ink.gold} />
    </Frame>
  );
}
