/*
 * Checks the clock texts against tables: 24-hour clocks into 12-hour form, a clock cut out of a
 * date and time, and minutes of the day as labels and ticks.
 */
import { clockText, kpiMinuteconvert, minToHrConverter, minToHrConverterInLabel, tConvert } from './clocks';

test.each([
  ['08:30', '08:30AM'],
  ['13:05:00', '01:05PM'],
  ['00:15', '12:15AM'],
  ['12:00', '12:00PM'],
  ['25:00:00', '25:00'],
])('%s reads %s', (clock, text) => expect(tConvert(clock)).toBe(text));

// The clock is cut from characters 11 to 19, so a bare date leaves nothing to read.
test('a date and time is read by the clock it is written with; without one there is no text', () => {
  expect(clockText('2024-05-01T21:45:00+00:00', ' ')).toBe('09:45 PM');
  expect([clockText(null), clockText('2024-05-01')]).toEqual(['', '']);
});

test.each([
  [-1, '', '', undefined],
  [0, '12:00AM', '12am', '00:00'],
  [30, '12:30AM', '12:30am', '00:00'],
  [450, '07:30AM', '7:30am', '07.30'],
  [780, '01:00PM', '1pm', '13.00'],
  [1439, '11:59PM', '11:59pm', '23.59'],
  [1440, '12:00AM', '12am', '24.00'],
])('minute %d of the day', (minute, label, short, tick) => {
  expect([minToHrConverterInLabel(minute), minToHrConverter(minute)]).toEqual([label, short]);
  // The row for minute -1 has no tick, so nothing is expected of one there.
  if (tick) expect(kpiMinuteconvert(minute)).toBe(tick);
});
