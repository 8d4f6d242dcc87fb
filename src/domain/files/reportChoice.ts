export const reportTypes = ['Full Report', 'Diet Logs', 'Vitals', 'Lifestyle', 'Period Tracker'] as const;
export type ReportType = (typeof reportTypes)[number];

const FULL = 'Full Report';

/** What a person who may choose among the offered types has chosen after a tap on one of them. */
export function toggledReports(
  chosen: readonly ReportType[],
  tapped: ReportType,
  offered: readonly ReportType[],
): readonly ReportType[] {
  if (!chosen.includes(tapped)) return tapped === FULL ? offered : [...chosen, tapped];
  return tapped === FULL ? [] : chosen.filter((type) => type !== tapped && type !== FULL);
}

const codes = [
  ['Diet Logs', 'DIETLOGS'],
  ['Vitals', 'VITALS'],
  ['Lifestyle', 'LIFESTYLE'],
  ['Period Tracker', 'PERIODTRACKER'],
] as const;

/** How the server calls what was chosen. */
export const reportCodes = (chosen: readonly ReportType[]) =>
  chosen.includes(FULL) ? ['ALL' as const] : codes.filter(([type]) => chosen.includes(type)).map(([, code]) => code);
