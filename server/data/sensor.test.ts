/*
 * Checks the demo glucose sensors through vitalsIn, the way a day is read, with all dates counted
 * back from one fixed moment.
 */
import { vitalsIn } from '../figures';
import { demoPeople } from './people';

const now = new Date(2026, 4, 20, 15, 40);
const [isha, devi] = ['Isha', 'Devi'].map((name) => demoPeople(now).find(({ profile }) => profile.firstName === name));
/**
 * Gives the first and last millisecond of a local day; 0 is the day of `now`.
 */
const dayBefore = (days: number): [number, number] => [
  new Date(2026, 4, 20 - days).getTime(),
  new Date(2026, 4, 21 - days).getTime() - 1,
];

test('a sensor measures until now, and shows the highs and lows that matter', () => {
  const today = isha && vitalsIn(isha, dayBefore(0));
  const times = today?.bloodGlucoseList?.map(({ time }) => new Date(time ?? 0).getTime()) ?? [];
  expect(today?.showCGM).toBe(true);
  // Readings every quarter of an hour from 00:00 to 15:30 make 15.5 × 4 + 1 = 63; the one for
  // 15:45 is still ahead.
  expect(times).toHaveLength(63);
  expect(times).toEqual([...times].sort((one, other) => other - one));
  const values = [0, 1, 2, 3, 4].flatMap((days) =>
    (isha ? (vitalsIn(isha, dayBefore(days)).bloodGlucoseList ?? []) : []).map(({ reading }) => Number(reading)),
  );
  expect(Math.max(...values)).toBeGreaterThan(320);
  expect(Math.max(...values)).toBeLessThan(400);
  expect(Math.min(...values)).toBeLessThan(70);
  expect(Math.min(...values)).toBeGreaterThan(45);
});

test('a sensor that has ended belongs to its own days alone', () => {
  // Days 3 to 7 back are the five days of a sensor, so 2 and 8 lie just outside.
  expect([0, 2, 3, 7, 8].map((days) => devi && vitalsIn(devi, dayBefore(days)).showCGM)).toEqual([
    false,
    false,
    true,
    true,
    false,
  ]);
});
