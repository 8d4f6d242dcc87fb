/** The period tracker's own colours. */
export const Colors = {
  newThemeBlue: '#4A4F9E',
  white: 'white',
  gray200: '#E5E7EB',
  black: 'black',
  sliderBlue: '#7479C1',
  shutleGray: '#60646C',
  seaLion: '#818793',
  lavendarMist: '#F6EFFF',
  shadeOfCyan: '#992b3a',
  stormGrey: '#787B82',
} as const;

/**
 * Fills the card of a period day, and colours only the dotted frame of a predicted one.
 */
export const periodPink = '#FD9CC2';
