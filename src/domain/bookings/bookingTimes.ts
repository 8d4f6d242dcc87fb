import { format } from 'date-fns/format';
import { monthNames } from '../time/dateWindows';

type Moment = Date | string | number | null | undefined;

/** The day that a text such as "17-01-2025" names. */
export function dayNamed(text: string): Date {
  const [day = NaN, month = NaN, year = NaN] = text.split('-').map(Number);
  return new Date(year, month - 1, day);
}

/** Whether a clock that is put back shows this time twice. */
function isDoubled(time: Date): boolean {
  return [-60, -30, 30, 60].some((minutes) => {
    const other = new Date(time.getTime() + minutes * 60_000);
    return other.getTimezoneOffset() - time.getTimezoneOffset() === minutes;
  });
}

function clockOf(moment: Moment, pattern: string): string {
  const time = new Date(moment ?? NaN);
  if (Number.isNaN(time.getTime())) return '';
  return format(time, isDoubled(time) ? `${pattern} '('O')'` : pattern);
}

/** From when to when, by the phone's clock: "9:30 AM - 10:00 AM". */
export const timeRange = (start: Moment, end: Moment, pattern = 'h:mm a') =>
  `${clockOf(start, pattern)} - ${clockOf(end, pattern)}`;

/** The same for cards, with a point. A narrow card has the second time below the first, each of them whole. */
export const cardTimes = (
  { startTime, endTime }: { startTime?: Moment; endTime?: Moment },
  pattern: 'h.mm a' | 'h.mm aaa' = 'h.mm a',
) => timeRange(startTime, endTime, pattern).replaceAll(' ', '\u00a0').replace('-\u00a0', '- ');

const INDIA_OFFSET = -330;
const DAY = 24 * 60 * 60 * 1000;

/** Whether the phone's clock on a day is that of the clinics, which are all in India. */
export const hasClinicClock = (day: Date) => day.getTimezoneOffset() === INDIA_OFFSET;

/** The instant of a clinic's clock ("10:00") on a date ("15 Jan 2025"). */
export function clinicInstant(date: string, clock: string): Date {
  const [day = '', month = '', year = ''] = date.split(' ');
  const monthNumber = String(monthNames.findIndex((name) => name === month) + 1).padStart(2, '0');
  return new Date(`${year}-${monthNumber}-${day.padStart(2, '0')}T${clock.padStart(5, '0')}:00+05:30`);
}

/** From when to when an appointment lasts, as instants; one that ends at midnight does so on the next day. */
export function clinicPeriod(date: string, startClock: string, endClock: string): [start: string, end: string] {
  const [start, end] = [clinicInstant(date, startClock), clinicInstant(date, endClock)];
  if (end < start) end.setTime(end.getTime() + DAY);
  return [start.toISOString(), end.toISOString()];
}

/** A clinic's own clock times in twelve hours, whatever the phone's zone. */
export function clinicTimes(start: string, end: string, pattern: 'h:mm a' | 'h:mm aaa'): string {
  const clock = (text: string) => {
    const [hours = NaN, minutes = NaN] = text.split(':').map(Number);
    const time = new Date(2000, 0, 3, hours, minutes);
    return Number.isNaN(time.getTime()) ? text : format(time, pattern);
  };
  return `${clock(start)} - ${clock(end)}`;
}
