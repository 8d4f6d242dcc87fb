import { format } from 'date-fns/format';
import { instantOf, type AnyDate } from './dateWindows';

/** A time of the server in words; nothing for one that is missing or can't be read. */
export function dayText(time: AnyDate | null | undefined, pattern: string): string {
  const instant = instantOf(time);
  return Number.isNaN(instant) ? '' : format(instant, pattern);
}
