import { twoDigits } from './minutes';

/** Follows the time of day, so that it is right however long the app was away. */
export interface Stopwatch {
  /** Seconds counted before it last started. */
  before: number;
  /** When it started; nothing while it stands still. */
  since?: number;
}

export const stopped: Stopwatch = { before: 0 };

const sinceStart = ({ since }: Stopwatch, now: number) => (since === undefined ? 0 : Math.floor((now - since) / 1000));

/** The whole seconds that it shows. */
export const secondsAt = (watch: Stopwatch, now: number) => Math.max(0, watch.before + sinceStart(watch, now));

export const started = (watch: Stopwatch, now: number): Stopwatch =>
  watch.since === undefined ? { ...watch, since: now } : watch;

export const stoppedAt = (watch: Stopwatch, now: number): Stopwatch => ({ before: secondsAt(watch, now) });

/** Back to 0. A running one goes on, and its seconds change at the same moments as before. */
export const resetAt = (watch: Stopwatch, now: number): Stopwatch => ({ ...watch, before: -sinceStart(watch, now) });

/** Minutes and seconds with two digits each; the minutes go on past the hour. */
export const clockParts = (seconds: number): [minutes: string, seconds: string] => [
  twoDigits(Math.floor(seconds / 60)),
  twoDigits(seconds % 60),
];

export const minuteWord = (seconds: number) => (seconds > 60 ? 'Minutes' : 'Minute');

/** What a field of two digits says once it was typed in; nothing that can't be on a clock. */
function typed(text: string): number | undefined {
  const digits = text.replace('00', '');
  return /^\d+$/.test(digits) && Number(digits) < 60 ? Number(digits) : undefined;
}

/** A measured time with its minutes corrected: its seconds begin anew. */
export function withMinutes(measured: number, text: string): number {
  const minutes = typed(text);
  return minutes === undefined ? measured : minutes * 60;
}

export function withSeconds(measured: number, text: string): number {
  const seconds = typed(text);
  return seconds === undefined ? measured : measured - (measured % 60) + seconds;
}
