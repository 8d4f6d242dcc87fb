import { Ellipse, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A bottle of syrup and a spoon. */
export function Syrup(props: PictureProps) {
  return (
    <Frame {...props}>
      <Rect x={38} y={20} width={24} height={12} rx={4} fill={ink.deep} />
      <Path d="M41 31h18v8c8 3 13 9 13 17v32a9 9 0 0 1-9 9H37a9 9 0 0 1-9-9V56c0-8 5-14 13-17z" fill={ink.red} />
      <Rect x={28} y={58} width={44} height={24} fill={ink.white} />
      <Path d="M38 66h24M38 74h15" stroke={ink.grey} strokeWidth={3.5} strokeLinecap="round" />
      <Ellipse cx={90} cy={56} rx={9} ry={12} fill={ink.blue} />
      <Rect x={88} y={64} width={4} height={34} rx={2} fill={ink.blue} />
      <Ellipse cx={90} cy={55} rx={5} ry={8} fill={ink.rose} />
    </Frame>
  );
}
