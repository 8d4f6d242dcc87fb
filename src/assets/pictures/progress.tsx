import { Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** Growing bars with a flag on top. */
export function Progress(props: PictureProps) {
  return (
    <Frame {...props}>
      <Rect x={26} y={66} width={14} height={26} rx={4} fill={ink.mint} />
      <Rect x={45} y={56} width={14} height={36} rx={4} fill={ink.teal} />
      <Rect x={64} y={46} width={14} height={46} rx={4} fill={ink.blue} />
      <Rect x={83} y={52} width={14} height={40} rx={4} fill={ink.gold} />
      <Path d="M71 46V20" stroke={ink.deep} strokeWidth={3} strokeLinecap="round" />
      <Path d="M72 20l20 6-20 8z" fill={ink.red} />
      <Path d="M20 96h80" stroke={ink.grey} strokeWidth={4} strokeLinecap="round" />
    </Frame>
  );
}
