/*
 * Draws a folder with a magnifying glass over it.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** An empty folder under a magnifying glass. */
export function Missing(props: PictureProps) {
  // The lens is drawn twice, first as a white disc and then as a dark ring of the same radius, 15.
  // The handle starts at 77, 81, just at the rim, so moving the lens means moving it too.
  return (
    <Frame {...props}>
      <Path d="M24 40a6 6 0 0 1 6-6h20l8 9h32a6 6 0 0 1 6 6v38a6 6 0 0 1-6 6H30a6 6 0 0 1-6-6z" fill={ink.blue} />
      <Rect x={24} y={52} width={72} height={41} rx={6} fill={ink.teal} />
      <Circle cx={66} cy={70} r={15} fill={ink.white} />
      <Circle cx={66} cy={70} r={15} fill="none" stroke={ink.deep} strokeWidth={4.5} />
      <Path d="M77 81l13 13" stroke={ink.deep} strokeWidth={7} strokeLinecap="round" />
      <Path d="M60 70h12" stroke={ink.red} strokeWidth={4} strokeLinecap="round" />
    </Frame>
  );
}
