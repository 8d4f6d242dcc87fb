import { twoDigits } from './minutes';

const clockPattern = /(?:^|T)([01]\d|2[0-3]):([0-5]\d)(?::([0-5]\d))?/;

/** The clock that a time is written with, whatever its date and zone; nothing for a text without one. */
export function writtenClock(time: string | null | undefined) {
  const [, hours, minutes, seconds = 0] = clockPattern.exec(time ?? '') ?? [];
  return hours === undefined ? undefined : { hours: Number(hours), minutes: Number(minutes), seconds: Number(seconds) };
}

const inTwelveHours = (hours: number, minutes: number, gap = '') =>
  `${twoDigits(hours % 12 || 12)}:${twoDigits(minutes)}${gap}${hours < 12 || hours === 24 ? 'AM' : 'PM'}`;

/** A 24-hour clock in 12-hour form: "01:05", the gap, "PM". Other texts keep their first five characters. */
export function tConvert(clock: string, gap = ''): string {
  const read = writtenClock(clock);
  return read ? inTwelveHours(read.hours, read.minutes, gap) : clock.slice(0, 5);
}

/** The same for the clock in a date and time such as "2024-05-01T13:05:00+00:00". */
export const clockText = (time: string | null | undefined, gap = '') => tConvert((time ?? '').slice(11, 19), gap);

/** A minute of the day as "07:30AM"; nothing for one before midnight. */
export const minToHrConverterInLabel = (minute: number) =>
  minute < 0 ? '' : inTwelveHours(Math.floor(minute / 60), minute % 60);

/** The same, shorter: "7:30am", "12pm". */
export const minToHrConverter = (minute: number) =>
  minToHrConverterInLabel(minute).replace(/^0/, '').replace(':00', '').toLowerCase();

/** A minute of the day as a tick's text: "02.00"; the first hour reads "00:00". */
export function kpiMinuteconvert(minute: number): string {
  const hours = Math.floor(minute / 60);
  return hours === 0 ? '00:00' : `${twoDigits(hours)}.${twoDigits(minute % 60)}`;
}
