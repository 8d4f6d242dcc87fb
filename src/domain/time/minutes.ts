type Moment = Date | number | string;

export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Whole minutes from the second moment to the first. */
export const getMinutes = (later: Moment, earlier: Moment) =>
  Math.floor((new Date(later).getTime() - new Date(earlier).getTime()) / 60_000 + 0.5);

/** How far two moments lie apart: "45 min", "02 hrs 05 min". */
export function minuteconvert(later: Moment, earlier: Moment): string {
  const minutes = Math.abs(getMinutes(later, earlier));
  const hours = Math.floor(minutes / 60);
  const rest = `${twoDigits(minutes % 60)} min`;
  return hours === 0 ? rest : `${twoDigits(hours)} hrs ${rest}`;
}

/** Hours and minutes with a point between: 432 gives 7.12. Full hours are a number. */
export function pentagonconvertMinutesToHours(minutes: number): number | string {
  const hours = Math.floor(minutes / 60);
  return minutes % 60 === 0 ? hours : `${hours}.${twoDigits(minutes % 60)}`;
}

/** Minutes in words ("7 hours and 05 minutes"), or as a figure such as 7.05 in any other mode than "full". */
export function convertMinutesToHours(minutes: number, mode: string): number | string {
  if (minutes === 0) return 0;
  const hours = Math.floor(minutes / 60);
  if (minutes % 60 === 0) return `${hours} hours`;
  if (mode !== 'full') return pentagonconvertMinutesToHours(minutes);
  const rest = `${twoDigits(minutes % 60)} minutes`;
  return hours === 0 ? rest : `${hours} hours and ${rest}`;
}

/** How long a film lasts: "1 Min 15 Sec", or "2:05 Sec" where the seconds have one figure. */
export function SecondsToMins(seconds: number): string {
  const rest = seconds % 60;
  return `${(seconds - rest) / 60}${rest > 9 ? ' Min ' : ':0'}${Math.floor(rest)} Sec`;
}
