/*
 * Feeds short literal lists to the two grouping functions and compares whole results, so order,
 * kept fields and sums are all pinned down.
 */
import { combineAndAdd, groupByDateStepsData } from './readings';

test('steps are added up for each day here, not for each day in Greenwich', () => {
  const late = '2024-05-01T18:00:00Z'; // 23:30 in the zone of the tests
  // Half past midnight on 2 May at the same offset, so this record opens a second day.
  const nextDay = '2024-05-01T19:00:00Z';
  const records = [
    { date: late, stepsTaken: '100', source: 'watch' },
    { date: nextDay, stepsTaken: '20' },
    { date: '2024-05-01T03:00:00Z', stepsTaken: '50.7' },
  ];
  // 100 and the whole part of "50.7" make 150, under the first listed record's date and source.
  expect(groupByDateStepsData(records)).toEqual([
    { date: late, stepsTaken: 150, source: 'watch' },
    { date: nextDay, stepsTaken: 20 },
  ]);
  expect(groupByDateStepsData(null)).toBeNull();
});

test('what was burnt at rest and on the move is one figure for each date', () => {
  const basal = [
    { date: '2024-05-01', reading: 1400 },
    { date: '2024-05-02', reading: 1390 },
  ];
  const active = [{ date: '2024-05-01', reading: 300 }];
  expect(combineAndAdd(basal, active, 'date', 'calories')).toEqual([
    { date: '2024-05-01', reading: 1700, remark: 'Activity + Basal' },
    { date: '2024-05-02', reading: 1390 },
  ]);
  expect(basal[0]).toEqual({ date: '2024-05-01', reading: 1400 });
});
