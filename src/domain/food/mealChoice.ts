import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { subDays } from 'date-fns/subDays';
import { instantOf } from '../time/dateWindows';
import type { AnyDate } from '../time/dateWindows';
import { timeText } from '../time/timeText';
import { capitalised } from '../basics/words';

const groups = [
  ['breakfast', 'breakfast'],
  ['lunch', 'lunch'],
  ['dinner', 'dinner'],
  ['snack', 'snack'],
  ['water', 'water'],
  ['others', 'others'],
  ['sup', 'sup'],
  ['bev', 'beverage'],
] as const;

export type MealGroup = (typeof groups)[number][1];

/** The kind of meal that a category's name speaks of; the first word found counts. */
export function mealGroup(category: string): MealGroup {
  const name = category.trim().toLowerCase();
  return groups.find(([part]) => name.includes(part))?.[1] ?? 'others';
}

/** The same in the day's log, where a snack after dinner is a snack. */
export const mealGroupOfLog = (category: string): MealGroup =>
  /snack/i.test(category) && !/breakfast|lunch/i.test(category) ? 'snack' : mealGroup(category);

/** "8:30 am", or nothing for a time that can't be read. */
export const mealClock = (time: string | undefined) => timeText(time, 'h:mm aaa');

/** A meal's time of day on the given day, as an ISO text. A time that can't be read gives the day's own time. */
export function onDay(time: string | undefined, day: Date): string {
  const instant = new Date(time ?? '');
  if (Number.isNaN(instant.getTime())) return day.toISOString();
  instant.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
  return instant.toISOString();
}

/** When a chosen meal is, in whatever form its writer left it. */
export type MealTime = AnyDate;

/** The time of a chosen meal; now, when none was chosen or it can't be read. */
export function mealTime(time: MealTime | null | undefined, now = new Date()): Date {
  const instant = time === '' ? NaN : instantOf(time);
  return Number.isNaN(instant) ? now : new Date(instant);
}

/** A meal's time on a day; one that lies on that day stays exactly as it is written. */
export const keptOnDay = (time: string | undefined, day: Date) =>
  time && isSameDay(new Date(time), day) ? time : onDay(time, day);

/** Hours of the day: until the first one a night belongs to the evening before, which began at the second. */
const NIGHT_ENDS = 4;
const EVENING_BEGINS = 16;

/** The meal that somebody means who logs it now: in the night dinner is the one of last evening, not the coming one. */
export function meantMeal(time: string, now = new Date()): string {
  const meal = new Date(time);
  const liesAhead = isSameDay(meal, now) && meal.getHours() >= EVENING_BEGINS;
  return now.getHours() < NIGHT_ENDS && liesAhead ? subDays(meal, 1).toISOString() : time;
}

/** "5th Mar - 1:30 pm" */
export const mealDayAndClock = (time: Date) => format(time, 'do MMM - h:mm aaa');

/** "lunch" and "LUNCH" give "Lunch". */
export const mealName = (category: string) => capitalised(category);
