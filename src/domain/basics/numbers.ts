import { rounded } from './units';

/** A number, or a text that is one. Anything else, an empty text included, is none. */
export const numberIn = (value: unknown): number =>
  typeof value === 'number' ? value : typeof value === 'string' && value.trim() !== '' ? Number(value) : NaN;

/** The number that a value begins with: 98.6 for "98.6 mg". */
export const decimalIn = (value: unknown): number =>
  typeof value === 'number' ? value : Number.parseFloat(String(value));

/** The same without its fraction. */
export const wholeIn = (value: unknown): number => Math.trunc(decimalIn(value));

/** With exactly one decimal. */
export const toTenth = (value: number): string => rounded(value, 1).toFixed(1);

/** The mean of the values that are usable; NaN when none is. */
export function meanOf(values: readonly number[], isUsable = (value: number) => value >= 0): number {
  const usable = values.filter(isUsable);
  return usable.reduce((sum, value) => sum + value, 0) / usable.length;
}
