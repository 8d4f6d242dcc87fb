/** Countries by the minutes that their clocks are ahead of Greenwich. */
const countriesByOffset = { 330: 'IN', 240: 'AE', 0: 'GB', 480: 'SG' } as const;

/** The country whose numbers a phone field begins with. */
export const countryHere = () =>
  countriesByOffset[-new Date().getTimezoneOffset() as keyof typeof countriesByOffset] ?? 'IN';
