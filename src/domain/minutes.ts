type Moment = Date | number | string;

/** Whole minutes from the second moment to the first. */
export const getMinutes = (later: Moment, earlier: Moment) =>
  Math.floor((new Date(later).getTime() - new Date(earlier).getTime()) / 60_000 + 0.5);

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** How far two moments lie apart: "45 min", "02 hrs 05 min". */
export function minuteconvert(later: Moment, earlier: Moment): string {
  const minutes = Math.abs(getMinutes(later, earlier));
  const hours = Math.floor(minutes / 60);
  const rest = `${twoDigits(minutes % 60)} min`;
  return hours === 0 ? rest : `${twoDigits(hours)} hrs ${rest}`;
}
