import { Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A sheet of test results. */
export function SelfTestPicture(props: PictureProps) {
  return (
    <Frame {...props}>
      <Rect x={28} y={26} width={54} height={70} rx={10} fill={ink.white} />
      <Rect x={42} y={20} width={26} height={13} rx={6} fill={ink.blue} />
      <Path d="M37 50h36M37 62h36" stroke={ink.grey} strokeWidth={4} strokeLinecap="round" />
      <Path d="M37 80h7l4-9 6 14 4-8h8" stroke={ink.teal} strokeWidth={3.5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Path d="M86 54c7 9 12 16 12 22a12 12 0 0 1-24 0c0-6 5-13 12-22z" fill={ink.red} />
      <Path d="M86 70v12M80 76h12" stroke={ink.white} strokeWidth={3.5} strokeLinecap="round" />
    </Frame>
  );
}
