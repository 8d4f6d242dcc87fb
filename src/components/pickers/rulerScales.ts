/** One kind of ruler: what its ticks stand for. */
export interface RulerScale {
  /** The value of the first tick. */
  start: number;
  count: number;
  /** The tick at which the ruler starts without a value of its owner. */
  defaultIndex: number;
  /** Every so many ticks one is long and carries a label. */
  labelPeriod: number;
  middlePeriod?: number;
  labelDivisor: number;
  /** The owner's property that holds a value to start from. */
  startsFrom?: 'heightIndex' | 'weightIndex' | 'waistIndex';
  valueOf: (tick: number) => string | number;
}

/** Two figures with a point between them: 5.10 is five feet and ten inches, not a decimal. */
const inTwoUnits = (start: number, divisor: number) => (tick: number) =>
  `${Math.floor((tick + start) / divisor)}.${(tick + start) % divisor}`;

const counted = (start: number) => (tick: number) => tick + start;

export const ScaleEnumB = {
  height: 1,
  weight: 2,
  waist: 3,
  weightInLb: 4,
  heightinCm: 5,
  waistinCm: 6,
  weightInLiters: 7,
} as const;

export type InputScale = (typeof ScaleEnumB)[keyof typeof ScaleEnumB];

function row(
  startsFrom: RulerScale['startsFrom'],
  start: number,
  count: number,
  defaultIndex: number,
  labelPeriod: number,
  labelDivisor: number,
  valueOf: RulerScale['valueOf'] = counted(start),
): RulerScale {
  return { startsFrom, start, count, defaultIndex, labelPeriod, labelDivisor, valueOf };
}

export const inputScales: Record<InputScale, RulerScale> = {
  [ScaleEnumB.height]: row('heightIndex', 24, 73, 42, 12, 12, inTwoUnits(24, 12)),
  [ScaleEnumB.weight]: row('weightIndex', 30, 121, 35, 10, 1),
  [ScaleEnumB.waist]: row('waistIndex', 200, 300, 25, 10, 10, inTwoUnits(200, 10)),
  [ScaleEnumB.weightInLb]: row('weightIndex', 66, 300, 77, 10, 1),
  [ScaleEnumB.heightinCm]: row('heightIndex', 60, 300, 77, 10, 1),
  [ScaleEnumB.waistinCm]: row('waistIndex', 50, 200, 60, 10, 1),
  [ScaleEnumB.weightInLiters]: row('weightIndex', 0, 150, 3, 4, 4),
};

export const ScaleEnum = { height: 1, weight: 2, sugar: 3, time: 4 } as const;

/** `time` has no scale of its own: a clock of the day is drawn with `sugar`. */
export type DisplayScale = Exclude<(typeof ScaleEnum)[keyof typeof ScaleEnum], typeof ScaleEnum.time>;

export const displayScales: Record<DisplayScale, RulerScale> = {
  [ScaleEnum.height]: { ...inputScales[ScaleEnumB.height], middlePeriod: 6 },
  [ScaleEnum.weight]: { ...inputScales[ScaleEnumB.weight], middlePeriod: 5 },
  [ScaleEnum.sugar]: { ...row(undefined, 10, 231, 0, 10, 10, inTwoUnits(10, 10)), middlePeriod: 5 },
};

/** The rulers whose value a box above them shows. */
export const valueScales = {
  height: { ...inputScales[ScaleEnumB.height], middlePeriod: 6 },
  kilograms: { ...inputScales[ScaleEnumB.weight], middlePeriod: 5 },
  pounds: { ...inputScales[ScaleEnumB.weightInLb], count: 331, middlePeriod: 5 },
  hba1c: { ...row(undefined, 40, 111, 25, 10, 10, inTwoUnits(40, 10)), middlePeriod: 5 },
} satisfies Record<string, RulerScale>;

export const TICK_SLOT = 10;

/** The tick under the centre line at a scroll offset; it changes halfway between two ticks. */
export function tickAt(offset: number, count: number): number {
  return Math.min(Math.max(Math.floor((offset + TICK_SLOT / 2) / TICK_SLOT), 0), count - 1);
}

/** The text under a tick; only long ticks have one. */
export function tickLabel(scale: RulerScale, tick: number): string {
  return tick % scale.labelPeriod === 0 ? String((tick + scale.start) / scale.labelDivisor) : '';
}

/** The tick for a value of the owner, or the first one when the value is below the scale or missing. */
export function tickOfValue(scale: RulerScale, value: number | undefined): number {
  const tick = (value ?? NaN) - scale.start;
  return tick > 0 ? tick : 0;
}
