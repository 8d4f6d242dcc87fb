import {
  cardTimes,
  clinicInstant,
  clinicPeriod,
  clinicTimes,
  dayNamed,
  hasClinicClock,
  timeRange,
} from './bookingTimes';
import { dayLabel } from '../time/timeText';

const now = new Date('2026-06-01T12:00:00+05:30');

test.each([
  [-1, 'Yesterday'],
  [0, 'Today'],
  [1, 'Tomorrow'],
  [2, '03-06-2026'],
])('%s days from today is "%s"', (days, label) => {
  expect(dayLabel(new Date(now.getTime() + days * 86_400_000), now)).toBe(label);
});

test('a day that a text names is that day here', () => {
  expect(dayLabel(dayNamed('02-06-2026'), now)).toBe('Tomorrow');
  expect(dayLabel(dayNamed('soon'), now)).toBe('');
});

test('times read as each page writes them', () => {
  const [start, end] = ['2026-06-01T03:30:00.000Z', Date.parse('2026-06-01T04:00:00Z')];
  expect(timeRange(start, end)).toBe('9:00 AM - 9:30 AM');
  expect(cardTimes({ startTime: start, endTime: end }, 'h.mm aaa')).toBe('9.00\u00a0am\u00a0- 9.30\u00a0am');
  expect(timeRange(undefined, 'never')).toBe(' - ');
});

test.each([
  ['15 Jan 2025', '10:00', '2025-01-15T04:30:00.000Z'],
  ['15 Jan 2025', '01:00', '2025-01-14T19:30:00.000Z'],
  ['1 Dec 2025', '9:05', '2025-12-01T03:35:00.000Z'],
])('%s at %s of a clinic is %s', (date, clock, instant) => {
  expect(clinicInstant(date, clock).toISOString()).toBe(instant);
});

test('an appointment until midnight ends on the next day', () => {
  expect(clinicPeriod('31 Dec 2025', '23:45', '00:00')).toEqual([
    '2025-12-31T18:15:00.000Z',
    '2025-12-31T18:30:00.000Z',
  ]);
});

test('a clinic’s clock is read as it stands', () => {
  expect(clinicTimes('10:00', '22:15', 'h:mm aaa')).toBe('10:00 am - 10:15 pm');
  expect(hasClinicClock(now)).toBe(true);
});
