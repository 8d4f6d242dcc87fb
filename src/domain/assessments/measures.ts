import { numberIn, toTenth } from '../basics/numbers';
import {
  cmToFeet,
  cmtoInch,
  feetTocm,
  getInches,
  inchToCm,
  lBtoweight,
  rounded,
  typedPounds,
  weightotLB,
} from '../basics/units';

/** Kilograms; a text with two decimals where they come from pounds. */
export type Weight = number | string;

export interface Height {
  centimetres: number;
  /** "5.10" is five feet and ten inches. */
  feet: string;
}

/** Inches; a text with tenths where they come from the ruler. */
export type Waist = number | string;

/** A measure in one of its units, as a ruler shows and sets it. */
interface MeasureUnit<Held> {
  /** On the button that chooses it. */
  name: string;
  ruler: 'weight' | 'weightInLb' | 'heightinCm' | 'height' | 'waistinCm' | 'waist';
  /** Where the ruler opens, counted in its ticks from nought. */
  opensAt: (held: Held) => number;
  /** Figures and units in turn: 5, "ft", 4, "in". */
  shown: (held: Held) => readonly (number | string)[];
  /** The measure that a value of the ruler stands for; none for one that nobody has. */
  read: (value: number | string) => Held | undefined;
}

export type Measure<Held> = readonly [MeasureUnit<Held>, MeasureUnit<Held>];

const within =
  <Held>(least: number, most: number, read: (value: number | string) => Held) =>
  (value: number | string): Held | undefined =>
    numberIn(value) >= least && numberIn(value) <= most ? read(value) : undefined;

const feetText = (centimetres: number) => {
  const { feet, inches } = cmToFeet(centimetres);
  return `${feet}.${inches}`;
};

export const heightOf = (centimetres: number): Height => ({ centimetres, feet: feetText(centimetres) });

export const weightMeasure: Measure<Weight> = [
  {
    name: 'kg',
    ruler: 'weight',
    opensAt: (weight) => rounded(Number(weight)),
    shown: (weight) => [weight, 'Kgs'],
    read: within(30, 150, Number),
  },
  {
    name: 'lb',
    ruler: 'weightInLb',
    opensAt: (weight) => rounded(Number(weight) * 2.20462),
    // What was chosen in pounds is shown as it was chosen.
    shown: (weight) => [typeof weight === 'string' ? typedPounds(Number(weight)) : weightotLB(weight), 'Lb'],
    read: within(67, 330, (pounds) => lBtoweight(Number(pounds))),
  },
];

export const heightMeasure: Measure<Height> = [
  {
    name: 'cm',
    ruler: 'heightinCm',
    opensAt: ({ centimetres }) => rounded(centimetres),
    shown: ({ centimetres }) => [centimetres, 'Cm'],
    read: within(60, 243, (centimetres) => heightOf(Number(centimetres))),
  },
  {
    name: 'ft',
    ruler: 'height',
    opensAt: ({ feet }) => getInches(feetTocm(feet)),
    shown: ({ feet }) => {
      const [whole = '', inches = ''] = feet.split('.');
      return [whole, 'ft', inches, 'in'];
    },
    read: within(2, 8, (feet) => ({ centimetres: feetTocm(String(feet)), feet: String(feet) })),
  },
];

/** Whole centimetres. */
export const waistInCm = (waist: Waist) => rounded(inchToCm(Number(waist)));

export const waistMeasure: Measure<Waist> = [
  {
    name: 'cm',
    ruler: 'waistinCm',
    opensAt: waistInCm,
    shown: (waist) => [waistInCm(waist), 'Cm'],
    read: within(50, 160, (centimetres) => cmtoInch(Number(centimetres))),
  },
  {
    name: 'in',
    ruler: 'waist',
    opensAt: (waist) => rounded(Number(waist) * 10),
    shown: (waist) => [toTenth(Number(waist)), 'in'],
    read: within(20, 60, String),
  },
];
