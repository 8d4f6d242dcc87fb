/*
 * Replays taps from a starting choice, each on the result of the one before, then compares the
 * server codes.
 */
import { reportCodes, reportTypes, toggledReports, type ReportType } from './reportChoice';

const offered = reportTypes.slice(0, 4);

// In the third row, dropping Vitals also drops Full Report, so single codes replace "ALL".
test.each<[ReportType[], ReportType[], string[]]>([
  [[...offered], [], ['ALL']],
  [[...offered], ['Full Report'], []],
  [[...offered], ['Vitals'], ['DIETLOGS', 'LIFESTYLE']],
  [[], ['Lifestyle', 'Diet Logs', 'Vitals'], ['DIETLOGS', 'VITALS', 'LIFESTYLE']],
  [['Vitals'], ['Full Report'], ['ALL']],
])('from %j, taps on %j ask for %j', (chosen, taps, codes) => {
  const after = taps.reduce<readonly ReportType[]>((now, tap) => toggledReports(now, tap, offered), chosen);
  expect(reportCodes(after)).toEqual(codes);
});
