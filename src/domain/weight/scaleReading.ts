import { convertLbToKg, convertOuncesToKg } from '../basics/units';

/** What a scale has measured in one moment. */
export interface ScaleReading {
  /** A number when the scale is set to kilograms, else a text with one decimal. */
  weightInKg: number | string;
  /** Ohms. */
  impedance: number;
}

const LENGTH = 16;
const KILOGRAMS = 4;
const POUNDS = 20;

/** The bytes that a Bluetooth device has sent, as a list or in base64. */
export function convertDataURIToBinary(value: string | readonly number[]): Uint8Array {
  if (typeof value !== 'string') return Uint8Array.from(value);
  try {
    return Uint8Array.from(atob(value), (character) => character.charCodeAt(0));
  } catch {
    return new Uint8Array();
  }
}

/** Reads a value of the scale; nothing in one that has lost its end on the way. */
export function readScale(value: string | readonly number[]): ScaleReading | undefined {
  const bytes = convertDataURIToBinary(value);
  if (bytes.length < LENGTH) return undefined;
  const pair = (place: number) => (bytes[place + 1] ?? 0) * 256 + (bytes[place] ?? 0);
  const weight = pair(11);
  const inKilograms = {
    [KILOGRAMS]: () => weight / 10,
    [POUNDS]: () => convertLbToKg(weight / 10),
  }[bytes[15] ?? 0];
  return { weightInKg: inKilograms?.() ?? convertOuncesToKg(weight), impedance: pair(9) / 10 };
}

/** A value as a scale sends it that is set to kilograms or pounds. */
export function scaleBytes(weight: number, unit: 'kg' | 'lb', impedance: number): number[] {
  const low = (value: number) => [Math.round(value * 10) % 256, Math.floor(Math.round(value * 10) / 256)];
  return [...Array<number>(9).fill(0), ...low(impedance), ...low(weight), 0, 0, unit === 'kg' ? KILOGRAMS : POUNDS];
}
