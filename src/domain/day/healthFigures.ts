import { toTenth } from '../basics/numbers';
import { monthNames } from '../time/dateWindows';

/** Body-mass index with its category. */
export function calculateBMI(heightCm: number, weightKg: number) {
  const bmiVal = toTenth((weightKg / (heightCm * heightCm)) * 10_000);
  return { bmiVal, bmiTxt: bodyMassWord(Number(bmiVal)) };
}

function bodyMassWord(index: number) {
  if (index < 18.5) return 'underweight';
  if (index < 25) return 'healthy';
  return index < 30 ? 'overweight' : 'obese';
}

export const convertHeightToCm = (feet: number, inches: number) => (feet * 12 + inches) * 2.54;

/** A date without a time is a day here, not midnight in Greenwich. */
const localDate = (date: string | Date) =>
  new Date(typeof date === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(date) ? `${date}T00:00` : date);

/** Whole years from the date of birth to today. */
export function calculateAge(birthDate: string | Date, today = new Date()): number {
  const birth = localDate(birthDate);
  const before =
    today.getMonth() < birth.getMonth() || (today.getMonth() === birth.getMonth() && today.getDate() < birth.getDate());
  return today.getFullYear() - birth.getFullYear() - Number(before);
}

export const getFullName = (first: string, middle: string | null | undefined, last: string) =>
  [first, ...(middle ? [middle] : []), last].join(' ');

export const getMonthName = (month: number): string | undefined => monthNames[month - 1];

export const convertDateToStamp = (dateText: string) => new Date(dateText).getTime();

export function convertStampToDate(stamp: number): string {
  const date = new Date(stamp);
  return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;
}

/** The minutes since midnight of a clock such as "09:15 pm". */
function minutesOf(clock: string): number {
  const [, hours, minutes, half] = /^(\d{1,2}):(\d{2}) (am|pm)$/i.exec(clock) ?? [];
  return ((Number(hours) % 12) + (half?.toLowerCase() === 'pm' ? 12 : 0)) * 60 + Number(minutes);
}

const SLEEP_GOAL = 420;

export function getTimeDiff(startTime: string, endTime: string) {
  const span = Math.abs(minutesOf(endTime) - minutesOf(startTime));
  return {
    hrs: Math.floor(span / 60),
    mins: String(span % 60).padStart(2, '0'),
    totalPerc: (span / SLEEP_GOAL) * 100,
  };
}

type Hour = number | string;

/** Whole hours from going to bed to waking up, on the 12-hour clock. */
export function getHrsDiff(
  wakeHour: Hour,
  sleepHour: Hour,
  wakePeriod: string,
  sleepPeriod: string,
): number | undefined {
  const wake = Number(wakeHour);
  const sleep = Number(sleepHour);
  if (wakePeriod === sleepPeriod) return Math.abs(wake - sleep);
  if (sleepPeriod === 'pm' && wakePeriod === 'am') return sleep < 12 ? 12 - sleep + wake : wake;
  return undefined;
}
