/**
 * Figures in the store carry no date. This remembers the day or period that each record
 * was loaded for, so that it never stands under another one.
 */
const periods = new WeakMap<object, string>();

export function rememberPeriod<Figures extends object>(figures: Figures, period: string): Figures {
  periods.set(figures, period);
  return figures;
}

/** The record if it was loaded for this period, else nothing. */
export const figuresOf = <Figures extends object>(figures: Figures | undefined, period: string) =>
  figures && periods.get(figures) === period ? figures : undefined;
