/** The signs of the database's keys, in the order in which they sort. */
export const keySigns = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';

/** So many of them say when a key was made; what follows is chance. */
const TIME = 8;

/** A new key as it stands behind the newest one that its writer has read, also where the clocks of two phones differ. */
export function keyBehind(newest: string | undefined, key: string): string {
  if (newest === undefined || key > newest) return key;
  const time = newest.slice(0, TIME).replace(/z+$/, '');
  const sign = keySigns.indexOf(time.slice(-1)) + 1;
  if (time === '' || sign === 0) return key;
  return `${time.slice(0, -1)}${keySigns[sign]}`.padEnd(TIME, '-') + key.slice(TIME);
}
