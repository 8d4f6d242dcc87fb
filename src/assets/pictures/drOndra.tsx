/*
 * Draws the same head and shoulders in two settings: alone on a mint ground, or on Frame's ground
 * with four small badges around it. The figure has no Svg of its own, so whoever uses it must
 * supply one with the 120 by 120 grid.
 */
import { Circle, G, Path, Svg } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

const skin = '#D9A37F';
const hair = '#3B2A2A';

/** Head and shoulders, on the grid of all pictures. */
function Doctor() {
  // Hair lies behind the neck and face, and the fringe goes on top of the face, so the order
  // matters. The coat's lower edge is an arc of radius 56 that follows the round ground centred on
  // 60, 60; moving the figure would break that fit.
  return (
    <G>
      <Path d="M36 52c0-20 10-32 24-32s24 12 24 32c0 14-2 22-6 28H42c-4-6-6-14-6-28z" fill={hair} />
      <Path d="M53 66h14v18l-7 7-7-7z" fill="#C58E6B" />
      <Circle cx={60} cy={54} r={18} fill={skin} />
      <Path d="M41 52c1-14 9-22 19-22s18 8 19 22c-8-2-14-7-17-13-4 7-12 12-21 13z" fill={hair} />
      <Circle cx={53} cy={56} r={2} fill={hair} />
      <Circle cx={67} cy={56} r={2} fill={hair} />
      <Path d="M54 64c3 3 9 3 12 0" stroke={ink.red} strokeWidth={2.5} strokeLinecap="round" fill="none" />
      <Path d="M24 103c2-13 14-19 28-20l8 9 8-9c14 1 26 7 28 20a56 56 0 0 1-72 0z" fill={ink.white} />
      <Path d="M52 83l8 9 8-9 2 4-10 14-10-14z" fill={ink.teal} />
      <Path d="M46 86c-2 10 0 16 6 18M74 86c2 8 1 13-1 17" stroke={ink.deep} strokeWidth={2.5} strokeLinecap="round" fill="none" />
      <Circle cx={72} cy={105} r={3.5} fill={ink.deep} />
    </G>
  );
}

/** The health assistant who asks the questions. */
export function DrOndra({ size = 50 }: PictureProps) {
  // The viewBox starts at 4 and is 112 wide, just the span of the circle from 4 to 116, so the
  // margin that Frame leaves is cut off and the face looks larger at small sizes.
  return (
    <Svg width={size} height={size} viewBox="4 4 112 112">
      <Circle cx={60} cy={60} r={56} fill={ink.mint} />
      <Doctor />
    </Svg>
  );
}

/** The assistant with all that a life plan is made of. */
export function WelcomePicture(props: PictureProps) {
  return (
    <Frame {...props}>
      <Doctor />
      <Circle cx={18} cy={44} r={12} fill={ink.white} />
      <Path d="M18 51c-6-4-8-6-8-10 0-4 5-5 8-1 3-4 8-3 8 1 0 4-2 6-8 10z" fill={ink.red} />
      <Circle cx={102} cy={44} r={12} fill={ink.white} />
      <Path d="M102 40c-3-3-8-2-8 4 0 5 4 9 8 7 4 2 8-2 8-7 0-6-5-7-8-4zM102 40c0-3 2-5 4-5" stroke={ink.teal} strokeWidth={1.5} fill={ink.teal} />
      <Circle cx={30} cy={16} r={9} fill={ink.white} />
      <Path d="M33 20a6 6 0 0 1-6-9 6 6 0 1 0 6 9z" fill={ink.gold} />
      <Circle cx={90} cy={16} r={9} fill={ink.white} />
      <Path d="M86 13v6M94 13v6M86 16h8" stroke={ink.blue} strokeWidth={2.5} strokeLinecap="round" />
    </Frame>
  );
}
