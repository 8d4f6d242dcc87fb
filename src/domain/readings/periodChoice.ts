import { format } from 'date-fns/format';
import type { Period } from './chartAxes';
import { weekWindow } from '../time/dateWindows';

/** Nothing was recorded before July 2020. */
const EARLIEST = { year: 2020, month: 6 } as const;
export const earliestDay = new Date(EARLIEST.year, EARLIEST.month, 1);

/** The same day and time in another month and year; a day that this month lacks becomes its last one. */
function moved(date: Date, year: number, month: number): Date {
  const last = new Date(year, month + 1, 0).getDate();
  const result = new Date(date);
  result.setFullYear(year, month, Math.min(date.getDate(), last));
  return result;
}

export const inMonth = (date: Date, month: number) => moved(date, date.getFullYear(), month);
export const inYear = (date: Date, year: number) => moved(date, year, date.getMonth());

/** The same month of another year, kept between July 2020 and the present month. */
export function monthInYear(date: Date, year: number, now = new Date()): Date {
  const wanted = inYear(date, year);
  if (wanted > now) return now;
  const tooEarly = year < EARLIEST.year || (year === EARLIEST.year && wanted.getMonth() < EARLIEST.month);
  return tooEarly ? moved(now, EARLIEST.year, EARLIEST.month) : wanted;
}

/** Whether a month of the date's year can't be chosen. */
export function isMonthClosed(date: Date, month: number, now = new Date()): boolean {
  const candidate = new Date(date);
  candidate.setMonth(month);
  const beforeAll = candidate.getFullYear() === EARLIEST.year && candidate.getMonth() < EARLIEST.month;
  return candidate > now || beforeAll;
}

/** The years that can be chosen. */
export const yearsToChoose = (now = new Date()) =>
  Array.from({ length: now.getFullYear() - EARLIEST.year + 1 }, (_, place) => EARLIEST.year + place);

/** How a chosen period is written: "Dec 21 - Dec 27", "Dec 2026". */
export function periodText(period: Period, date: Date): string {
  if (period === 'DAILY') return format(date, 'EEE MMM dd yyyy');
  if (period === 'WEEKLY')
    return weekWindow(date)
      .map((end) => format(end, 'MMM dd'))
      .join(' - ');
  return format(date, period === 'MONTHLY' ? 'MMM yyyy' : 'yyyy');
}
