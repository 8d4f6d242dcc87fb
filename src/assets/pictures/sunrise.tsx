import { Circle, Path } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A sun that comes up behind hills. */
export function Sunrise(props: PictureProps) {
  return (
    <Frame {...props}>
      <Circle cx={60} cy={64} r={20} fill={ink.gold} />
      <Path
        d="M60 30v7M36 40l5 5M84 40l-5 5M26 64h7M87 64h7"
        stroke={ink.gold}
        strokeWidth={4.5}
        strokeLinecap="round"
      />
      <Path d="M8 82c14-16 32-16 50-4s36 6 52-6c-3 24-24 44-50 44S13 104 8 82z" fill={ink.teal} />
      <Path d="M16 95c20-12 40-4 56 0s24 0 32-6c-8 16-24 27-44 27S24 109 16 95z" fill={ink.blue} />
    </Frame>
  );
}
