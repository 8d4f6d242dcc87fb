/** A number, or a text that is one. Anything else, an empty text included, is none. */
export const numberIn = (value: unknown): number =>
  typeof value === 'number' ? value : typeof value === 'string' && value.trim() !== '' ? Number(value) : NaN;

/** The whole number that a value begins with: 98 for 98.6 and for "98.6 mg". */
export const wholeIn = (value: unknown): number =>
  Math.trunc(typeof value === 'number' ? value : Number.parseFloat(String(value)));

/** With exactly one decimal; 0.35 times 3 is 1.1, although the machine's product lies just below 1.05. */
export const toTenth = (value: number): string => (Math.round(Number((value * 10).toPrecision(12))) / 10).toFixed(1);

/** The mean of the values that are usable; NaN when none is. */
export function meanOf(values: readonly number[], isUsable = (value: number) => value >= 0): number {
  const usable = values.filter(isUsable);
  return usable.reduce((sum, value) => sum + value, 0) / usable.length;
}
