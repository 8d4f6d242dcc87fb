/** Whether somebody has asked the browser for less movement. */
export const wantsLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
