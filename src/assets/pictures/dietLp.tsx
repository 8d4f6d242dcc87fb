/*
 * Draws a blue bowl with red, gold and green food in it; the food comes first and reaches below
 * the rim at 58, so the bowl hides its lower edges and seems to hold it.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A bowl of vegetables. */
export function DietLp(props: PictureProps) {
  return (
    <Frame {...props}>
      <Circle cx={47} cy={52} r={12} fill={ink.red} />
      <Circle cx={74} cy={51} r={11} fill={ink.gold} />
      <Path d="M60 60c-9-12-7-26 3-34 8 10 9 23 1 34z" fill={ink.teal} />
      <Path d="M84 60c1-10 6-16 14-18 1 8-2 15-8 18z" fill={ink.teal} />
      <Path d="M22 58h76c0 19-14 33-32 35H54C36 91 22 77 22 58z" fill={ink.blue} />
      <Path d="M32 66c2 10 9 17 18 19" stroke={ink.white} strokeWidth={3.5} strokeLinecap="round" fill="none" opacity={0.5} />
      <Rect x={46} y={92} width={28} height={5} rx={2.5} fill={ink.deep} />
    </Frame>
  );
}
