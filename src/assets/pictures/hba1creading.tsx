/*
 * Draws a white tube with red filling from height 56 down; the filling repeats the tube's rounded
 * bottom so that it fits exactly, and the blue cap covers the open top.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A test tube with a blood sample. */
export function Hba1cReading(props: PictureProps) {
  return (
    <Frame {...props}>
      <Path d="M46 34h28v46a14 14 0 0 1-28 0z" fill={ink.white} />
      <Path d="M46 56h28v24a14 14 0 0 1-28 0z" fill={ink.red} />
      <Rect x={41} y={24} width={38} height={12} rx={5} fill={ink.blue} />
      <Circle cx={55} cy={68} r={4} fill={ink.rose} />
      <Circle cx={66} cy={78} r={5} fill={ink.rose} />
      <Circle cx={64} cy={62} r={2.5} fill={ink.rose} />
    </Frame>
  );
}
