/** Whether somebody has asked the browser for less movement. */
export const wantsLessMotion = () =>
  typeof matchMedia === 'undefined' || matchMedia('(prefers-reduced-motion: reduce)').matches;
