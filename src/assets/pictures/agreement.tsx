/*
 * Draws the page first and the shield after it, since later shapes cover earlier ones.
 */
import { Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A written page under a shield. */
export function Agreement(props: PictureProps) {
  // The shield reaches from 58 to 98 across and so overlaps the page, which ends at 82. The last
  // line of writing stops at 60, near the shield's left side.
  return (
    <Frame {...props}>
      <Rect x={32} y={22} width={50} height={70} rx={7} fill={ink.white} />
      <Rect x={40} y={32} width={24} height={5} rx={2.5} fill={ink.blue} />
      <Rect x={40} y={44} width={34} height={4} rx={2} fill={ink.grey} />
      <Rect x={40} y={53} width={34} height={4} rx={2} fill={ink.grey} />
      <Rect x={40} y={62} width={20} height={4} rx={2} fill={ink.grey} />
      <Path d="M78 56l20 7v14c0 12-9 19-20 24-11-5-20-12-20-24V63z" fill={ink.teal} />
      <Path d="M69 79l7 7 12-13" stroke={ink.white} strokeWidth={4.5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    </Frame>
  );
}
