import { Circle, Path } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A pin on a town map. */
export function PlacePicture(props: PictureProps) {
  return (
    <Frame {...props}>
      <Path d="M18 80l26-12 32 12 26-12v22L76 102 44 90 22 100z" fill={ink.mint} />
      <Path d="M44 68v22l32 12V80z" fill={ink.white} />
      <Path d="M26 86l18-7 32 13 24-11" stroke={ink.teal} strokeWidth={3} strokeLinecap="round" fill="none" />
      <Path d="M60 20a24 24 0 0 0-24 24c0 17 24 40 24 40s24-23 24-40a24 24 0 0 0-24-24z" fill={ink.red} />
      <Circle cx={60} cy={44} r={10} fill={ink.white} />
    </Frame>
  );
}
