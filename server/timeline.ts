import { instantOf, type Window } from '@/domain/time/dateWindows';

/** A night stands at the time of waking up. */
export interface Timed {
  time?: string | number;
  wakeupTime?: string | number;
}

export const instantOfEntry = ({ time, wakeupTime }: Timed) => instantOf(time ?? wakeupTime);

const isEarlier = (entry: Timed | undefined, instant: number) => entry !== undefined && instantOfEntry(entry) < instant;

/** The place of the first entry that isn't earlier than an instant. */
function placeOf(entries: readonly Timed[], instant: number): number {
  let [from, to] = [entries.length, entries.length];
  // Nearly always it is among the last ones.
  for (let step = 1; from > 0 && !isEarlier(entries[from - 1], instant); step *= 2) {
    [from, to] = [Math.max(from - step, 0), from - 1];
  }
  while (from < to) {
    const middle = Math.floor((from + to) / 2);
    if (isEarlier(entries[middle], instant)) from = middle + 1;
    else to = middle;
  }
  return from;
}

/**
 * The entries of a window, from a list in the order of time. It looks at a few of the others only:
 * a coach's numbers and a ranking ask this of thousands of people, each with years behind them.
 */
export function entriesIn<Entry extends Timed>(entries: readonly Entry[], [start, end]: Window): Entry[] {
  const later = entries.slice(placeOf(entries, start));
  return later.slice(0, placeOf(later, end + 1));
}

/** Adds entries to a list in the order of time, each behind those that aren't later. */
export function keepInOrder<Entry extends Timed>(entries: Entry[], ...more: readonly Entry[]) {
  for (const entry of more) entries.splice(placeOf(entries, instantOfEntry(entry) + 1), 0, entry);
}
