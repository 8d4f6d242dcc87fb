/*
 * Draws a red heart with a white pulse line across it; the line comes second because the heart
 * would hide it.
 */
import { Path } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A heart and its beat. */
export function HeartRateReading(props: PictureProps) {
  return (
    <Frame {...props}>
      <Path d="M60 96C34 80 24 66 24 50c0-20 26-26 36-8 10-18 36-12 36 8 0 16-10 30-36 46z" fill={ink.red} />
      <Path d="M26 60h18l6-14 10 28 8-18 4 6h22" stroke={ink.white} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    </Frame>
  );
}
