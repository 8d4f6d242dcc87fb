import type { ReactNode } from 'react';
import { Circle, Svg } from '@/components/vector';

/** The few colours that all pictures are drawn with. */
export const ink = {
  blue: '#0c608a',
  deep: '#084766',
  teal: '#41BAB7',
  mint: '#BFE7E4',
  mist: '#E4F3F6',
  red: '#C4475B',
  rose: '#F6D5DA',
  gold: '#FACD64',
  white: '#ffffff',
  grey: '#C9D8E0',
} as const;

export interface PictureProps {
  /** Width and height. */
  size?: number;
}

/** A square drawing on a soft round ground; pictures are drawn on a 120 by 120 grid. */
export function Frame({ size = 120, ground = ink.mist, children }: PictureProps & { ground?: string; children: ReactNode }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 120 120">
      <Circle cx={60} cy={60} r={56} fill={ground} />
      {children}
    </Svg>
  );
}
