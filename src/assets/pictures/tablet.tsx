import { Ellipse, Path } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** Two round tablets. */
export function Tablet(props: PictureProps) {
  return (
    <Frame {...props}>
      <Ellipse cx={50} cy={56} rx={26} ry={25} fill={ink.grey} />
      <Ellipse cx={50} cy={52} rx={26} ry={25} fill={ink.white} />
      <Path d="M33 64l34-24" stroke={ink.grey} strokeWidth={3.5} strokeLinecap="round" />
      <Ellipse cx={80} cy={80} rx={17} ry={16} fill={ink.blue} />
      <Ellipse cx={80} cy={77} rx={17} ry={16} fill={ink.teal} />
      <Path d="M69 81l22-8" stroke={ink.white} strokeWidth={3} strokeLinecap="round" opacity={0.8} />
    </Frame>
  );
}
