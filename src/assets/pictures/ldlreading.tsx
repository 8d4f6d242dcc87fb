/*
 * Draws a vessel lengthwise: a red wall, a paler channel inside it, then gold deposits that bulge
 * in from above and below and leave a narrow gap, with a red dot at either end.
 */
import { Circle, Path } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/** A blood vessel that fat makes narrow. */
export function LdlReading(props: PictureProps) {
  return (
    <Frame {...props}>
      <Path d="M20 40q40-12 80 0a4 4 0 0 1 3 4v32a4 4 0 0 1-3 4q-40 12-80 0a4 4 0 0 1-3-4V44a4 4 0 0 1 3-4z" fill={ink.red} />
      <Path d="M17 49q43-11 86 0v22q-43 11-86 0z" fill={ink.rose} />
      <Path d="M36 45q12 16 26 13t24-13q-25-5-50 0z" fill={ink.gold} />
      <Path d="M42 75q14-10 23-7t16 8q-20 3-39-1z" fill={ink.gold} />
      <Circle cx={29} cy={60} r={5} fill={ink.red} />
      <Circle cx={91} cy={61} r={5} fill={ink.red} />
    </Frame>
  );
}
