const POUNDS_IN_KILOGRAM = 2.2046;
const INCHES_IN_FOOT = 12;

/** Rounds halves upwards, also where the machine's form of a decimal lies just below them. */
export const rounded = (value: number, decimals = 0): number =>
  Math.round(Number((value * 10 ** decimals).toPrecision(12))) / 10 ** decimals;

const text = (value: number, decimals: number) => rounded(value, decimals).toFixed(decimals);

export const weightotLB = (kilograms: number) => text(kilograms * POUNDS_IN_KILOGRAM, 2);
export const lBtoweight = (pounds: number) => text(pounds / POUNDS_IN_KILOGRAM, 2);

/**
 * The pounds that a stored weight stands for, for a page to round once: as they were typed or chosen,
 * which the two decimals of stored kilograms may miss by a hundredth.
 */
export function poundsOf(kilograms: number): number {
  const pounds = kilograms * POUNDS_IN_KILOGRAM;
  const likely = rounded(pounds, 1);
  return lBtoweight(likely) === text(kilograms, 2) ? likely : pounds;
}

export const typedPounds = (kilograms: number) => text(poundsOf(kilograms), 2);
export const roundWeightTotLB = (kilograms: number) => rounded(poundsOf(kilograms));

export const convertLbToKg = (pounds: number) => text(pounds * 0.45359237, 1);
export const convertOuncesToKg = (ounces: number) => text(ounces * 0.02549896765, 1);

/** "5.10" is five feet and ten inches. */
export function feetTocm(height: string): number {
  const [feet, inches] = height.split('.');
  return rounded(Number(feet) * 30.48 + Number(inches) * 2.54);
}

export const getInches = (centimetres: number) => rounded(centimetres / 2.54);

export function cmToFeet(centimetres: number, totalInches = getInches(centimetres)) {
  return { feet: Math.floor(totalInches / INCHES_IN_FOOT), inches: totalInches % INCHES_IN_FOOT };
}

/** Whole feet, whatever the name says. */
export const cmtoMeter = (centimetres: number) => Math.floor(centimetres / 30.48);
export const inchToCm = (inches: number) => inches * 2.54;
export const cmtoInch = (centimetres: number) => centimetres * 0.39370079;

const halves = (count: number) => Array.from({ length: count }, (_, place) => (place + 1) / 2);

export const wheelPickerDataStrType = halves(40).map(String);
export const wheelPickerDataIntType = halves(41);
