import { Circle, Path } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** Somebody who sits in a yoga pose. */
export function YogaPose(props: PictureProps) {
  return (
    <Frame {...props}>
      <Circle cx={60} cy={30} r={11} fill={ink.red} />
      <Path d="M60 46v26" stroke={ink.teal} strokeWidth={18} strokeLinecap="round" />
      <Path d="M50 48L32 66l-6 14M70 48l18 18 6 14" stroke={ink.teal} strokeWidth={8} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Path d="M50 78L26 88c10 8 26 8 34 2 8 6 24 6 34-2L70 78" stroke={ink.blue} strokeWidth={10} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    </Frame>
  );
}
