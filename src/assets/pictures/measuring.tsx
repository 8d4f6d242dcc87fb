/*
 * Draws a standing figure whose trunk and hair depend on the sex, while legs, arms and head are
 * the same for both. Over it goes either a gold tape or a ruler, depending on the part.
 */
import { Circle, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

const lines = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Trunk and hair of each sex. */
const bodies = {
  male: { trunk: 'M46 42h28l-4 36H50z', hair: 'M50 24a10 10 0 0 1 20 0z' },
  female: { trunk: 'M48 42h24l-4 16 8 22H44l8-22z', hair: 'M48 34V24a12 12 0 0 1 24 0v10h-5V24H53v10z' },
} as const;

interface MeasuringProps extends PictureProps {
  /**
   * Anything but waist gets the ruler.
   */
  part: 'height' | 'waist';
  sex: keyof typeof bodies;
}

/** A figure with what is to be measured: a ruler beside it, or a tape around its waist. */
export function Measuring({ part, sex, ...props }: MeasuringProps) {
  // One tape serves both trunks: it runs from 47 to 73, a little wider than either body at that
  // height. The ruler ends at 102, level with the feet, so a new trunk must keep these heights.
  const { trunk, hair } = bodies[sex];
  return (
    <Frame {...props}>
      <Path d="M54 76l-1 26M66 76l1 26M48 45l-10 26M72 45l10 26" stroke={ink.teal} strokeWidth={7} {...lines} />
      <Path d={trunk} fill={ink.blue} />
      <Circle cx={60} cy={27} r={10} fill={ink.teal} />
      <Path d={hair} fill={ink.deep} />
      {part === 'waist' ? (
        <>
          <Path d="M47 61q13 7 26 0" stroke={ink.gold} strokeWidth={6} {...lines} />
          <Path d="M73 61l12 7" stroke={ink.gold} strokeWidth={5} {...lines} />
        </>
      ) : (
        <>
          <Rect x={90} y={16} width={10} height={86} rx={3} fill={ink.gold} />
          <Path d="M90 26h5M90 38h5M90 50h5M90 62h5M90 74h5M90 86h5" stroke={ink.deep} strokeWidth={2} />
          <Path d="M68 16h22" stroke={ink.red} strokeWidth={4} {...lines} />
        </>
      )}
    </Frame>
  );
}
