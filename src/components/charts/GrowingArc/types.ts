export interface GrowingArcProps {
  /** The edge of the square that the ring is drawn in. */
  size: number;
  radius: number;
  lineWidth: number;
  colour: string;
  /** Where the arc begins, and how far it goes when it is full, in degrees. */
  start: number;
  sweep: number;
  /** From 0 to 100. */
  percent: number;
  /** Radius of a dot at the arc's end. */
  cap: number;
  /** How long it takes to a new value, in milliseconds. */
  growsFor?: number;
}

export const GROWS_FOR = 600;

/** How far the pen is lifted from the whole arc's end, so that only a part of it shows. */
export function lifted({ radius, sweep }: GrowingArcProps, percent: number) {
  const length = (2 * Math.PI * radius * sweep) / 360;
  return length * (1 - percent / 100);
}

/** One dash as long as the whole arc, and nothing after it. */
export function dash({ radius, sweep }: Pick<GrowingArcProps, 'radius' | 'sweep'>) {
  const around = 2 * Math.PI * radius;
  return `${(around * sweep) / 360} ${around}`;
}
