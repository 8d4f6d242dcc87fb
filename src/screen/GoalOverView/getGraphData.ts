/*
 * Finds the points, spreads and sources of a period in its readings, where the same series has a
 * different field name for each period. Tables map one key to these names, and the lookups then
 * read the record without its type. A field that the record lacks therefore gives an empty list or
 * text instead of an error, so the period passed must be the one the readings belong to.
 */
import type { Period } from '@/domain/readings/chartAxes';
import { byTime } from '@/domain/day/goalCards';
import type {
  calculateDailyKpi,
  calculateMonthlyKpi,
  calculateWeeklyKpi,
  calculateYearlyyKpi,
  Point,
  Range,
} from '@/domain/readings/vitalSeries';
import type { Readings } from './useFigures';

/**
 * These types serve to check the tables below: a field name that the matching function doesn't
 * return is a type error.
 */
type Day = ReturnType<typeof calculateDailyKpi>;
type Week = ReturnType<typeof calculateWeeklyKpi>;
type Month = ReturnType<typeof calculateMonthlyKpi>;
type Year = ReturnType<typeof calculateYearlyyKpi>;

/** What the records call a series: by day, week, month and year. */
const fields = {
  WeightData: ['weightDataDaily', 'weightDataWeekly', 'weightDataTotal', 'weightDataYearly'],
  FastingData: ['FastingDataDaily', 'FastingDataWeekly', 'FastingDataMonthly', 'FastingDataYearly'],
  PreMealData: ['preMealDataDaily', 'preMealDataWeekly', 'PreMealDataMonthly', 'preMealDataYearly'],
  PostMealData: ['postMealDataDaily', 'postMealDataWeekly', 'PostMealDataMonthly', 'postMealDataYearly'],
  RandomData: ['RandomDataDaily', 'RandomDataWeekly', 'RandomDataMonthly', 'RandomDataYearly'],
  bgAll: ['bgAllDaily', 'bgAllWeekly', 'bgAllMonthly', 'bgAllYearly'],
  BpSystolic: ['BpSystolicDaily', 'BpSystolicWeekly', 'BpSystolicMonthly', 'BpSystolicYearly'],
  BpDiastolic: ['BpDiastolicDaily', 'BpDiastolicWeekly', 'BpDiastolicMonthly', 'BpDiastolicYearly'],
  spO2Data: ['spO2DailyData', 'spO2Weekly', 'spO2Monthly', 'spO2Yearly'],
  heartRateData: ['heartRateDailyData', 'heartRateWeekly', 'heartRateMonthly', 'heartRateYearly'],
  waistSizeData: ['waistSizeDailyData', 'waistSizeWeekly', 'waistSizeMonthly', 'waistSizeYearly'],
} as const satisfies Record<string, readonly [keyof Day, keyof Week, keyof Month, keyof Year]>;

/** The spread of each month's readings. */
const yearFields = {
  weightAll: 'weightDataYearlyAll',
  bpSysAll: 'BpSystolicYearlyAll',
  bpDiaAll: 'BpDiastolicYearlyAll',
} as const satisfies Record<string, keyof Year>;

/**
 * The order must match the columns of the table above, since a period's place here picks the
 * column: WEEKLY, at 1, turns bgAll into bgAllWeekly.
 */
const periods: readonly Period[] = ['DAILY', 'WEEKLY', 'MONTHLY', 'YEARLY'];

export type SeriesKey = keyof typeof fields;
/**
 * Of these, only bgAll has a field for each period; the others are looked up under their yearly
 * name whatever the period.
 */
export type SpreadKey = keyof typeof yearFields | 'bgAll';

/**
 * The entry type is a promise of the caller that nothing checks at run time. Null and undefined
 * both become an empty list.
 */
const listIn = <Entry>(readings: Readings, field: string | undefined) =>
  ((readings as Record<string, unknown>)[field ?? ''] ?? []) as Entry[];

/** The points of a series in a period's record, in the order of time. */
export function getGraphData(readings: Readings, key: SeriesKey, period: Period): Point[] {
  // Points of longer periods are returned in the record's own order and as its own array, so
  // callers must not change them.
  const points = listIn<Point>(readings, fields[key][periods.indexOf(period)]);
  return period === 'DAILY' ? byTime(points) : points;
}

/** The readings of each place, for box plots. */
export const getSpread = (readings: Readings, key: SpreadKey, period: Period): Range[] =>
  listIn<Range>(readings, key === 'bgAll' ? fields.bgAll[periods.indexOf(period)] : yearFields[key]);

type Sourced = 'weight' | 'bg' | 'bp' | 'spO2' | 'heartRate' | 'waistSize';
const names = { DAILY: 'Daily', WEEKLY: 'Weekly', MONTHLY: 'Monthly', YEARLY: 'Yearly' } as const;

/** Where a period's readings of a kind came from; empty when there are none. */
export const getSource = (readings: Readings, kind: Sourced, period: Period): string =>
  String((readings as Record<string, unknown>)[`${kind}Source${names[period]}`] ?? '');
