/*
 * Looks up a drawing by the name of a meditation and shows it on Frame, with a ground colour of
 * its own. The drawings are built once, when the module loads, as pairs of a colour and some
 * shapes, and are reused at each render. A name without an entry draws nothing, so adding a
 * picture means adding an entry under the very same name.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from '@/components/vector';
import { Frame, ink } from './frame';
import type { PictureProps } from './frame';

/**
 * Shared by the stroked paths, which add their own colour and width; fill "none" keeps curved
 * lines from closing into filled areas.
 */
const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

interface Drawing {
  /**
   * Replaces Frame's default pale ground. It belongs to the drawing because the shapes depend on
   * it: the white stars of "Midnight Panic" need its dark blue.
   */
  ground: string;
  /**
   * Shapes on the 120 by 120 grid, without an Svg, as Frame supplies that. Later shapes cover
   * earlier ones, which is how the arms come to lie over the body in "Self Acceptance Meditation".
   */
  shapes: ReactNode;
}

/** A drawing for each meditation that has one. */
const drawings: Partial<Record<string, Drawing>> = {
  'Grounding Technique': {
    ground: '#E3F1E5',
    shapes: (
      <>
        <Circle cx={60} cy={42} r={24} fill={ink.teal} />
        <Circle cx={44} cy={50} r={14} fill="#57b98f" />
        <Circle cx={76} cy={50} r={14} fill="#57b98f" />
        <Path d="M60 48v32" stroke="#a5673f" strokeWidth={9} {...line} />
        <Path d="M60 78l-18 18M60 78v24M60 78l18 18M48 90l-14 2M72 90l14 2" stroke="#a5673f" strokeWidth={4.5} {...line} />
      </>
    ),
  },
  'Midnight Panic': {
    ground: '#27335c',
    shapes: (
      <>
        <Path d="M68 24a30 30 0 1 0 24 46 25 25 0 0 1-24-46z" fill={ink.gold} />
        <Circle cx={88} cy={34} r={3} fill={ink.white} />
        <Circle cx={34} cy={32} r={2.5} fill={ink.white} />
        <Circle cx={96} cy={54} r={2} fill={ink.white} />
        <Path d="M14 88c12-8 22-8 32 0s22 8 32 0 20-6 26-2c-8 18-24 28-44 28S24 106 14 88z" fill="#5a6db0" />
      </>
    ),
  },
  'Monday Meditation': {
    ground: '#FDF0DC',
    shapes: (
      <>
        <Path d="M36 62a24 24 0 0 1 48 0z" fill={ink.gold} />
        <Path d="M60 22v10M32 34l7 7M88 34l-7 7M20 58h9M91 58h9" stroke={ink.gold} strokeWidth={5} {...line} />
        <Path d="M38 68h40v14a18 18 0 0 1-18 18h-4a18 18 0 0 1-18-18z" fill={ink.blue} />
        <Path d="M78 72h6a8 8 0 0 1 0 16h-8" stroke={ink.blue} strokeWidth={5} {...line} />
      </>
    ),
  },
  'Gratitude Meditation': {
    ground: ink.rose,
    shapes: (
      <>
        <Path d="M60 66C40 52 34 42 40 32c5-9 16-8 20 1 4-9 15-10 20-1 6 10 0 20-20 34z" fill={ink.red} />
        <Path d="M24 70c14 0 18 14 34 14M96 70c-14 0-18 14-34 14" stroke="#c98f6b" strokeWidth={10} {...line} />
        <Path d="M58 84v18M62 84v18" stroke={ink.teal} strokeWidth={10} {...line} />
      </>
    ),
  },
  'Affirmation Meditation': {
    ground: '#E6E4F6',
    shapes: (
      <>
        <Rect x={24} y={28} width={72} height={48} rx={16} fill={ink.white} />
        <Path d="M44 72v22l22-20z" fill={ink.white} />
        <Path d="M44 52l11 11 22-23" stroke={ink.teal} strokeWidth={8} {...line} />
      </>
    ),
  },
  'Self Acceptance Meditation': {
    ground: ink.mint,
    shapes: (
      <>
        <Circle cx={60} cy={34} r={14} fill="#c98f6b" />
        <Path d="M46 34a14 14 0 0 1 28 0c-6-6-20-8-28 0z" fill="#3a2a28" />
        <Path d="M32 100c0-30 10-46 28-46s28 16 28 46z" fill={ink.blue} />
        <G>
          <Path d="M36 84c6-14 16-18 26-10M84 84c-6-14-16-18-26-10" stroke="#c98f6b" strokeWidth={9} {...line} />
          <Path d="M60 84c-8-6-10-10-8-14 2-4 7-4 8 0 1-4 6-4 8 0 2 4 0 8-8 14z" fill={ink.red} />
        </G>
      </>
    ),
  },
};

/** The drawing that goes with a meditation's exact name; nothing for any other. */
export function MeditationPicture({ name, ...props }: PictureProps & { name?: string }) {
  // Case and spaces count, so "monday meditation" finds no entry. The Partial type makes the
  // result possibly undefined, which forces the check below.
  const drawing = drawings[name ?? ''];
  // Without a drawing the result is null, not an empty round ground, so the picture takes up no
  // room of its own.
  return drawing ? (
    <Frame {...props} ground={drawing.ground}>
      {drawing.shapes}
    </Frame>
  ) : null;
}
