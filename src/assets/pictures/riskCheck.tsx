import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A drop of blood beside a list of answers. */
export function RiskCheck(props: PictureProps) {
  return (
    <Frame {...props}>
      <Rect x={26} y={26} width={52} height={68} rx={8} fill={ink.blue} />
      <Rect x={32} y={34} width={40} height={54} rx={4} fill={ink.white} />
      <Rect x={42} y={20} width={20} height={12} rx={5} fill={ink.deep} />
      <Path
        d="M38 46l3 3 5-6M38 60l3 3 5-6M38 74l3 3 5-6"
        stroke={ink.teal}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
      <Path d="M52 47h14M52 61h14M52 75h10" stroke={ink.grey} strokeWidth={3.5} strokeLinecap="round" />
      <Path d="M84 48c10 13 15 20 15 28a15 15 0 0 1-30 0c0-8 5-15 15-28z" fill={ink.red} />
      <Circle cx={78} cy={78} r={4} fill={ink.white} opacity={0.7} />
    </Frame>
  );
}
