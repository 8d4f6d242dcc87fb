/** A 24-hour clock, with or without seconds, somewhere in a text such as "2024-05-01T13:05:00+00:00". */
const clock = /(?:^|T)([01]\d|2[0-3]):([0-5]\d)(?::[0-5]\d)?/;

/** The clock of a time's text in 12-hour form: "01:05", the gap, "PM". A text without a clock gives none. */
export function clockText(time: string | null | undefined, gap = ''): string {
  const [, hours, minutes] = clock.exec(time ?? '') ?? [];
  if (hours === undefined) return '';
  const hour = Number(hours) % 12 || 12;
  return `${String(hour).padStart(2, '0')}:${minutes}${gap}${Number(hours) < 12 ? 'AM' : 'PM'}`;
}
