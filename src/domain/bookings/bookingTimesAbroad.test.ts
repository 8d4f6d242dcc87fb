/**
 * New York puts its clocks forward on 14 March 2027, and back on 7 November.
 *
 * @jest-environment ./tests/zoneEnvironment.ts
 * @zone America/New_York
 */
import { clinicInstant, clinicTimes, dayNamed, hasClinicClock, timeRange } from './bookingTimes';
import { dayLabel } from '../time/timeText';

test.each([
  ['2027-11-07T04:30:00Z', '2027-11-07T05:00:00Z', '12:30 AM - 1:00 AM (GMT-4)'],
  ['2027-11-07T05:00:00Z', '2027-11-07T05:30:00Z', '1:00 AM (GMT-4) - 1:30 AM (GMT-4)'],
  ['2027-11-07T05:30:00Z', '2027-11-07T06:00:00Z', '1:30 AM (GMT-4) - 1:00 AM (GMT-5)'],
  ['2027-11-07T06:30:00Z', '2027-11-07T07:00:00Z', '1:30 AM (GMT-5) - 2:00 AM'],
  ['2027-03-14T06:30:00Z', '2027-03-14T07:00:00Z', '1:30 AM - 3:00 AM'],
  ['2027-03-15T03:30:00Z', '2027-03-15T04:00:00Z', '11:30 PM - 12:00 AM'],
])('from %s to %s reads "%s"', (start, end, words) => expect(timeRange(start, end)).toBe(words));

test.each([
  ['2027-03-13T23:30:00-05:00', '14-03-2027', 'Tomorrow'],
  ['2027-03-14T23:30:00-04:00', '15-03-2027', 'Tomorrow'],
  ['2027-11-06T23:30:00-04:00', '07-11-2027', 'Tomorrow'],
  ['2027-11-07T23:30:00-05:00', '07-11-2027', 'Today'],
  ['2027-11-07T00:30:00-04:00', '08-11-2027', 'Tomorrow'],
])('at %s the chip of %s reads "%s"', (now, chip, label) => {
  expect(dayLabel(dayNamed(chip), new Date(now))).toBe(label);
});

test('a clinic’s clock stays that of India', () => {
  expect(clinicInstant('14 Mar 2027', '10:00').toISOString()).toBe('2027-03-14T04:30:00.000Z');
  expect(clinicTimes('02:30', '02:45', 'h:mm a')).toBe('2:30 AM - 2:45 AM');
  expect(hasClinicClock(new Date())).toBe(false);
});
