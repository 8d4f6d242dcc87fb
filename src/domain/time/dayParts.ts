import { instantOf } from './dateWindows';
import type { AnyDate } from './dateWindows';

/** The quarters of a day, as its table and its graph name them. */
export const dayParts = ['Night', 'Morning', 'Afternoon', 'Evening'] as const;

/** The quarter in whose table a reading stands; none for a time that can't be read. */
export const partOfReading = (time: AnyDate | null | undefined) => Math.floor(new Date(instantOf(time)).getHours() / 6);

/** How far a day's graph scrolls to each quarter. */
export const partOffsets = [0, 305, 578, 900] as const;
/** Until here the quarter before is marked. */
const partBegins = [305, 578, 800] as const;

/** The quarter that a day's graph opens with: the present hour's. */
export const partOfHour = (hour: number) => [6, 12, 18].filter((last) => hour > last).length;

/** A day's graph is wider than three screens; on a small phone as wide as on the usual one, so that an offset is the same time of day. */
export const dayGraphWidth = (screenWidth: number) => Math.max(screenWidth, 375) * 3.2;

/** What the fixed axis takes, and what is to be seen beyond the present time. */
const BESIDE_NOW = 110;

/** How far the graph scrolls by itself: to the present quarter, or on until the present time is in view. */
export function presentOffset(now: Date, screenWidth: number): number {
  const across = ((now.getHours() * 60 + now.getMinutes()) / 1440) * dayGraphWidth(screenWidth);
  return Math.max(partOffsets[partOfHour(now.getHours())] ?? 0, Math.round(across - screenWidth + BESIDE_NOW));
}

/**
 * How far a day's graph opens, given the minutes of its readings: at the present time, or with the latest reading in the
 * middle where none would be in view.
 */
export function openingOffset(now: Date, screenWidth: number, minutes: readonly number[]): number {
  const width = dayGraphWidth(screenWidth);
  const room = screenWidth - BESIDE_NOW;
  const present = Math.min(presentOffset(now, screenWidth), width - room);
  const places = minutes.map((minute) => (minute / 1440) * width);
  if (places.length === 0 || places.some((place) => place >= present && place <= present + room)) return present;
  return Math.max(Math.round(Math.max(...places) - room / 2), 0);
}

/** The quarter that is in view. At the end of the graph it is the last, however narrow the screen. */
export const partInView = (offset: number, end: number) =>
  end > 0 && offset >= end - 1 ? dayParts.length - 1 : partBegins.filter((begin) => offset >= begin).length;

/** The place of the reading that lies nearest to a minute; -1 without readings. */
export function nearestPlace(readings: readonly { x: number }[], minute: number): number {
  let nearest = -1;
  let distance = Infinity;
  readings.forEach(({ x }, place) => {
    if (Math.abs(x - minute) >= distance) return;
    nearest = place;
    distance = Math.abs(x - minute);
  });
  return nearest;
}
