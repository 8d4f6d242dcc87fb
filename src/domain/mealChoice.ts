import { format } from 'date-fns/format';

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

/** "8:30 am", or nothing for a time that can't be read. */
export function mealClock(time: string | undefined): string {
  const instant = new Date(time ?? '');
  return Number.isNaN(instant.getTime()) ? '' : format(instant, 'h:mm aaa');
}

/** A meal's time of day on the given day, as an ISO text. A time that can't be read gives the day's own time. */
export function onDay(time: string | undefined, day: Date): string {
  const instant = new Date(time ?? '');
  if (Number.isNaN(instant.getTime())) return day.toISOString();
  instant.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
  return instant.toISOString();
}
