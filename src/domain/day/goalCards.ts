import { meanOf } from '../basics/numbers';

interface TimedPoint {
  x: string | number;
  y: number;
}

/** A day's points from morning to night, whatever order the server lists them in. */
export const byTime = <Point extends TimedPoint>(points: readonly Point[]): Point[] =>
  [...points].sort((one, other) => Number(one.x) - Number(other.x));

/** The latest value of a day, or the mean of the whole values of a longer period; nothing without points. */
export function cardFigure(points: readonly TimedPoint[], ofDay: boolean): number | undefined {
  if (points.length === 0) return undefined;
  return Math.trunc(ofDay ? (byTime(points).at(-1)?.y ?? 0) : meanOf(points.map(({ y }) => Math.trunc(y))));
}

export type CardTitle = 'Fasting' | 'Post Meal' | 'Systolic' | 'Diastolic';

interface Judgement {
  colour: 'green' | '#FFBF00' | 'orange' | 'red';
  word?: 'Low' | 'Moderate' | 'Controlled' | 'High';
}

const low = { colour: 'red', word: 'Low' } as const;
const moderate = { colour: '#FFBF00', word: 'Moderate' } as const;
const controlled = { colour: 'green', word: 'Controlled' } as const;
const high = { colour: 'red', word: 'High' } as const;

/** Each judgement with the last whole value that it covers. */
const judgements: Record<CardTitle, readonly (readonly [last: number, judgement: Judgement])[]> = {
  Fasting: [
    [69, low],
    [79, moderate],
    [130, controlled],
    [140, moderate],
    [Infinity, high],
  ],
  'Post Meal': [
    [79, low],
    [89, moderate],
    [160, controlled],
    [180, moderate],
    [Infinity, high],
  ],
  Systolic: [
    [120, { colour: 'green' }],
    [129, { colour: '#FFBF00' }],
    [139, { colour: 'orange' }],
    [Infinity, { colour: 'red' }],
  ],
  Diastolic: [
    [80, { colour: 'green' }],
    [89, { colour: 'orange' }],
    [Infinity, { colour: 'red' }],
  ],
};

/** How good a figure is. */
export const judge = (title: CardTitle, figure: number): Judgement | undefined =>
  judgements[title].find(([last]) => figure <= last)?.[1];

interface CardBadge {
  text: string;
  /** White hides the text: there is no data, or the goal is met exactly. */
  colour: string;
}

/** How far a pillar is from its goal. Food may be too little and too much. */
export function pillarBadge(percent: number, isFood = false): CardBadge {
  const whole = Math.trunc(percent);
  const text = `${whole - 100}%`;
  if (percent === 0) return { text, colour: 'white' };
  if (isFood) return { text, colour: percent < 90 ? '#FFC200' : percent > 110 ? 'red' : '#17aa71' };
  return { text, colour: whole === 100 ? 'white' : whole < 100 ? 'red' : 'green' };
}
