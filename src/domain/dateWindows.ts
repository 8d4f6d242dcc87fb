export type AnyDate = Date | number | string;

/** From the first to the last millisecond, by the phone's own calendar. */
export type Window = readonly [start: number, end: number];

const midnight = (date: AnyDate, days = 0) => {
  const day = new Date(date);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + days);
};

/** Whole calendar days, from the first to the last; days are counted by the calendar, never by hours. */
function daysWindow(date: AnyDate, first: number, last: number): Window {
  return [midnight(date, first).getTime(), midnight(date, last + 1).getTime() - 1];
}

/** How many days a date lies after the Monday of its week. */
const sinceMonday = (date: AnyDate) => (new Date(date).getDay() + 6) % 7;

export const dayWindow = (date: AnyDate) => daysWindow(date, 0, 0);

/** The Monday-to-Sunday week that holds a date. */
export const weekWindow = (date: AnyDate) => daysWindow(date, -sinceMonday(date), 6 - sinceMonday(date));

export function monthWindow(date: AnyDate): Window {
  const day = new Date(date);
  return [
    new Date(day.getFullYear(), day.getMonth(), 1).getTime(),
    new Date(day.getFullYear(), day.getMonth() + 1, 1).getTime() - 1,
  ];
}

export function yearWindow(date: AnyDate): Window {
  const year = new Date(date).getFullYear();
  return [new Date(year, 0, 1).getTime(), new Date(year + 1, 0, 1).getTime() - 1];
}

/** From so many days ago to yesterday; on the period's first day, that day. */
const toYesterday = (daysGone: number) => daysWindow(new Date(), -daysGone, daysGone === 0 ? 0 : -1);

export const getYesterdayStartandEndTime = () => daysWindow(new Date(), -1, -1);
export const getWeekStartandToDate = () => toYesterday(sinceMonday(new Date()));
export const getMonthToDate = () => toYesterday(new Date().getDate() - 1);

/** The given day itself, not the day before. */
export const pentagongetYesterdayStartandEndTime = dayWindow;
export const pentagongetWeekStartandToDate = weekWindow;
export const pentagongetMonthToDate = monthWindow;

/** Monday to Saturday at midnight, and the last moment of Sunday. */
export function getCurrentWeekDays(date: AnyDate): Date[] {
  const monday = -sinceMonday(date);
  const days = [0, 1, 2, 3, 4, 5].map((day) => midnight(date, monday + day));
  return [...days, new Date(weekWindow(date)[1])];
}
export const pentagongetCurrentWeekDays = getCurrentWeekDays;

/** The same time of day on each calendar day, as long as it isn't later than the end. */
export function getCurrentMonthDays(start: AnyDate, end: AnyDate): Date[] {
  const days: Date[] = [];
  const last = new Date(end).getTime();
  for (let day = new Date(start); day.getTime() <= last; ) {
    days.push(day);
    const next = new Date(day);
    next.setDate(day.getDate() + 1);
    day = next;
  }
  return days;
}

export function pentagongetCurrentMonthDays(date: AnyDate): Date[] {
  const start = new Date(date);
  return getCurrentMonthDays(start, monthWindow(start)[1]);
}

/** How many days a month has; January is 1. */
export const daysInMonth = (month: number, year: number) => new Date(year, month, 0).getDate();

export const weekdayNames = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;
export const monthNames = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'] as const;

/** The place of a date in its Monday-first week. */
export const weekdaySlot = sinceMonday;

/** The place of a month's name, by its first three letters; nothing for other texts. */
export function monthSlot(name: string | number | null | undefined): number | undefined {
  const wanted = String(name ?? '').trim().slice(0, 3).toLowerCase();
  const place = monthNames.findIndex((month) => month.toLowerCase() === wanted);
  return place < 0 ? undefined : place;
}
