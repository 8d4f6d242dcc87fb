import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { instantOf, type AnyDate } from './dateWindows';

/** A time of the server in words; nothing for one that is missing or can't be read. */
export function timeText(time: AnyDate | null | undefined, pattern: string): string {
  const instant = instantOf(time);
  return Number.isNaN(instant) ? '' : format(instant, pattern);
}

/** An instant by the phone's clock, with its offset: "2024-05-01T08:30:00+05:30". */
export const zonedTime = (time: Date | number) => format(time, "yyyy-MM-dd'T'HH:mm:ssxxx");

const dayNames: Partial<Record<number, string>> = { [-1]: 'Yesterday', 0: 'Today', 1: 'Tomorrow' };

/** "Today", "Tomorrow", "Yesterday", else the date. */
export function dayLabel(day: Date, now = new Date()): string {
  if (Number.isNaN(day.getTime())) return '';
  return dayNames[differenceInCalendarDays(day, now)] ?? format(day, 'dd-MM-yyyy');
}
