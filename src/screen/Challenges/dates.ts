import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';

/** A date of the server in words; nothing for one that is missing. */
export function dayText(date: string | number | undefined, pattern: string) {
  const day = new Date(date ?? '');
  return isValid(day) ? format(day, pattern) : '';
}

export const hasPassed = (date: string | number | undefined) => Date.now() > new Date(date ?? '').getTime();
