import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A bed under the moon. */
export function Sleep(props: PictureProps) {
  return (
    <Frame {...props}>
      <Path d="M88 48a18 18 0 0 1-20-26 18 18 0 1 0 20 26z" fill={ink.gold} />
      <Circle cx={36} cy={34} r={3} fill={ink.teal} />
      <Circle cx={50} cy={24} r={2} fill={ink.teal} />
      <Rect x={18} y={48} width={6} height={48} rx={3} fill={ink.deep} />
      <Rect x={96} y={66} width={6} height={30} rx={3} fill={ink.deep} />
      <Rect x={20} y={78} width={80} height={10} rx={3} fill={ink.deep} />
      <Rect x={26} y={64} width={22} height={14} rx={6} fill={ink.white} />
      <Path d="M46 78c0-10 8-14 18-14h20c8 0 13 5 13 14z" fill={ink.blue} />
    </Frame>
  );
}
