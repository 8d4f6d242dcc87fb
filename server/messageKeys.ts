const letters = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';

/** A key like those of the realtime database: it begins with the time, so that keys stand in the order of their making. */
export function messageKey(time: number, ending: string): string {
  let rest = time;
  const begin = Array.from({ length: 8 }, () => {
    const letter = letters[rest % 64];
    rest = Math.floor(rest / 64);
    return letter;
  });
  return `${begin.reverse().join('')}${ending}`;
}
