export type AnyDate = Date | number | string;

/** From the first to the last millisecond, by the phone's own calendar. */
export type Window = readonly [start: number, end: number];

const DATE_ONLY = 10;

/** When a time is; NaN when it can't be read. A date without a clock is that day wherever the phone is. */
export function instantOf(time: AnyDate | null | undefined): number {
  if (typeof time !== 'string') return Number(time ?? NaN);
  return Date.parse(time.length === DATE_ONLY ? `${time}T00:00` : time);
}

const dateOf = (date: AnyDate) => new Date(instantOf(date));

const midnight = (date: AnyDate, days = 0) => {
  const day = dateOf(date);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate() + days);
};

/** Whole calendar days, from the first to the last; days are counted by the calendar, never by hours. */
function daysWindow(date: AnyDate, first: number, last: number): Window {
  return [midnight(date, first).getTime(), midnight(date, last + 1).getTime() - 1];
}

/** How many days a date lies after the Monday of its week. */
const sinceMonday = (date: AnyDate) => (dateOf(date).getDay() + 6) % 7;

export const dayWindow = (date: AnyDate) => daysWindow(date, 0, 0);

/** The Monday-to-Sunday week that holds a date. */
export const weekWindow = (date: AnyDate) => daysWindow(date, -sinceMonday(date), 6 - sinceMonday(date));

const monthsWindow = (year: number, first: number, count: number): Window => [
  new Date(year, first, 1).getTime(),
  new Date(year, first + count, 1).getTime() - 1,
];

export const monthWindow = (date: AnyDate) => monthsWindow(dateOf(date).getFullYear(), dateOf(date).getMonth(), 1);
export const yearWindow = (date: AnyDate) => monthsWindow(dateOf(date).getFullYear(), 0, 12);

/** From the start of a period to yesterday; on the period's first day, that day. */
function toYesterday(daysGone: (today: Date) => number): Window {
  const today = new Date();
  const gone = daysGone(today);
  return daysWindow(today, -gone, gone === 0 ? 0 : -1);
}

export const getYesterdayStartandEndTime = () => daysWindow(new Date(), -1, -1);
export const getWeekStartandToDate = () => toYesterday(sinceMonday);
export const getMonthToDate = () => toYesterday((today) => today.getDate() - 1);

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
  const last = instantOf(end);
  for (let day = dateOf(start); day.getTime() <= last;) {
    days.push(day);
    day = dateOf(start);
    day.setDate(day.getDate() + days.length);
  }
  return days;
}

export const pentagongetCurrentMonthDays = (date: AnyDate) => getCurrentMonthDays(date, monthWindow(date)[1]);

/** How many days a month has; January is 1. */
export const daysInMonth = (month: number, year: number) => new Date(year, month, 0).getDate();

/** The days of a month up to the given one: 1, 2, 3 and so on. */
export const daysUpTo = (day: number) => Array.from({ length: day }, (_, place) => place + 1);

/** All days of the month that holds a date. */
export const monthDays = (date: AnyDate) =>
  daysUpTo(daysInMonth(dateOf(date).getMonth() + 1, dateOf(date).getFullYear()));

export const weekdayNames = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;
export const monthNames = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'] as const;

export const fullMonthNames = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

/** The place of a date in its Monday-first week. */
export const weekdaySlot = sinceMonday;

const monthSlots = new Map<string, number>(monthNames.map((name, place) => [name.toLowerCase(), place]));

/** The place of a month's name, by its first three letters; nothing for other texts. */
export const monthSlot = (name: string | number | null | undefined) =>
  monthSlots.get(String(name).trim().slice(0, 3).toLowerCase());

/** The minute of the day; NaN for a time that can't be read. */
export function minuteOfDay(time: AnyDate | null | undefined): number {
  const date = new Date(instantOf(time));
  return date.getHours() * 60 + date.getMinutes();
}

/** A number that tells calendar days apart. */
export function calendarDay(instant: number): number {
  const date = new Date(instant);
  return (date.getFullYear() * 12 + date.getMonth()) * 31 + date.getDate();
}
