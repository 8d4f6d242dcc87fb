/*
 * Draws a plain figure and then strokes the path of the wanted part over it. The paths share the
 * figure's coordinates, so moving a limb means moving its marks too.
 */
import { Circle, G, Path, Rect } from '@/components/vector';
import type { BodyPart } from '@/domain/media/library';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/**
 * Shared by the limbs and the mark. Without the empty fill, the bent open lines would be filled in
 * as areas.
 */
const limbs = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** Where each part of the body lies. */
const places: Record<BodyPart, string> = {
  Core: 'M52 56h16v12H52z',
  Knee: 'M51 86v3M69 86v3',
  Pelvis: 'M50 72h20',
  Legs: 'M54 76l-4 28M66 76l4 28',
  Buttocks: 'M54 72v3M66 72v3',
  'Arms and shoulder': 'M50 42l-13 8-4 18M70 42l13 8 4 18',
  Chest: 'M52 46h16',
  'Bicep-tricep': 'M44 46l-7 6M76 46l7 6',
  'Calf and thighs': 'M53 80l-1 6M67 80l1 6M51 94l-1 8M69 94l1 8',
  'Upper back': 'M50 43h20',
  'Mid back': 'M51 54h18',
  'Lower back': 'M52 65h16',
};

/** A figure with one part of the body in another colour. */
export function BodyPartPicture({ part, chosen, ...props }: PictureProps & { part: BodyPart; chosen?: boolean }) {
  // The mark comes last, or the body would hide it. Its stroke of 9 on limbs of 10 leaves half a
  // unit of the body's colour on either side.
  return (
    <Frame {...props} ground={chosen ? ink.red : ink.mist}>
      <G stroke={chosen ? ink.rose : ink.teal} strokeWidth={10} {...limbs}>
        <Path d="M54 76l-4 28M66 76l4 28M50 42l-13 8-4 18M70 42l13 8 4 18" />
      </G>
      <Circle cx={60} cy={25} r={10} fill={chosen ? ink.rose : ink.teal} />
      <Rect x={46} y={37} width={28} height={40} rx={9} fill={chosen ? ink.rose : ink.teal} />
      <Path d={places[part]} stroke={chosen ? ink.gold : ink.red} strokeWidth={9} {...limbs} />
    </Frame>
  );
}
