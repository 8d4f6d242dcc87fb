/** All charts that scroll, in one file of their own: only `index.tsx` beside it loads it. */
export { DayChart } from './DayChart';
export { PeriodChart } from './PeriodChart';
