import { monthDays, monthNames, weekdayNames, weekdaySlot, weekWindow } from '../time/dateWindows';
import { twoDigits } from '../time/minutes';

export type Period = 'DAILY' | 'WEEKLY' | 'MONTHLY' | 'YEARLY';

/** How far a chart's values reach, and where its ticks stand. */
export interface ValueAxis {
  low: number;
  high: number;
  ticks: number[];
}

/** What a slip of the keyboard has stored may lie millions of steps off; then they grow too. */
const MOST_STEPS = 40;

/**
 * The axis of a chart that always shows at least a certain range. It grows, in the steps of its
 * ticks, until it holds every value: the readings that matter most are the extreme ones.
 */
export function valueAxis(
  [least, most]: readonly [number, number],
  usualStep: number,
  values: readonly number[],
): ValueAxis {
  const known = values.filter(Number.isFinite);
  const lowest = Math.min(least, ...known);
  const highest = Math.max(most, ...known);
  const excess = (highest - lowest) / (usualStep * MOST_STEPS);
  const step = excess > 1 ? usualStep * 10 ** Math.ceil(Math.log10(excess)) : usualStep;
  const first = least - Math.ceil((least - lowest) / step) * step;
  const high = highest > most ? least + Math.ceil((highest - least) / step) * step : most;
  const count = Math.floor((high - first) / step) + 1;
  const ticks = Array.from({ length: count }, (_, tick) => first + tick * step);
  // Nothing that is measured here lies below 0.
  return { low: Math.max(first, 0), high, ticks: ticks.filter((tick) => tick >= 0) };
}

/** As many of the ticks as can carry a label without touching the next one. */
export function labelledTicks({ low, high, ticks }: ValueAxis, height: number, gap: number): number[] {
  const shown = ticks.filter((tick) => tick >= low && tick <= high);
  const [first = 0, second = first] = shown;
  const distance = ((second - first) / (high - low || 1)) * height;
  const every = distance > 0 ? Math.ceil(gap / distance) : 1;
  return shown.filter((_, place) => place % every === 0);
}

type Slot = string | number;

/** Where a chart's readings stand from left to right. */
export interface TimeAxis {
  from: number;
  to: number;
  ticks: { at: number; label: string; present?: boolean }[];
  /** The place of a point's x; NaN for one that the axis lacks. */
  placeOf: (x: Slot) => number;
}

/** One place for each weekday, day or month; the present one is marked. */
export function slotAxis(slots: readonly Slot[], labels: readonly string[], present?: Slot): TimeAxis {
  const places = new Map(slots.map((slot, place) => [slot, place]));
  return {
    from: -0.5,
    to: slots.length - 0.5,
    ticks: slots.map((slot, at) => ({ at, label: labels[at] ?? String(slot), present: slot === present })),
    placeOf: (x) => places.get(x) ?? NaN,
  };
}

/** The minutes of a day. */
export const minuteAxis = (minutes: readonly number[], labelOf: (minute: number) => string): TimeAxis => ({
  from: Math.min(0, ...minutes),
  to: Math.max(1439, ...minutes),
  ticks: minutes.map((at) => ({ at, label: labelOf(at) })),
  placeOf: Number,
});

/** The axis of the week, month or year that holds a date, with today's place in it. */
export function periodAxis(period: Exclude<Period, 'DAILY'>, date: Date, now: Date): TimeAxis {
  const sameYear = date.getFullYear() === now.getFullYear();
  if (period === 'YEARLY') return slotAxis(monthNames, monthNames, sameYear ? monthNames[now.getMonth()] : undefined);
  if (period === 'MONTHLY') {
    const days = monthDays(date);
    const sameMonth = sameYear && date.getMonth() === now.getMonth();
    return slotAxis(days, days.map(twoDigits), sameMonth ? now.getDate() : undefined);
  }
  return slotAxis(
    weekdayNames,
    weekdayNames,
    weekWindow(date)[0] === weekWindow(now)[0] ? weekdayNames[weekdaySlot(now)] : undefined,
  );
}

/** Lowest value, lower quarter, middle, upper quarter and highest value. */
export function quartiles(values: readonly number[]): [number, number, number, number, number] {
  const ordered = [...values].sort((one, other) => one - other);
  const at = (share: number) => {
    const place = (ordered.length - 1) * share;
    const below = ordered[Math.floor(place)] ?? 0;
    return below + ((ordered[Math.ceil(place)] ?? 0) - below) * (place % 1);
  };
  return [at(0), at(0.25), at(0.5), at(0.75), at(1)];
}
