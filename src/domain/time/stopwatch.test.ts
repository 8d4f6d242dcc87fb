/*
 * Checks the stopwatch with made-up moments instead of a real clock, then the corrections typed
 * into its minutes and seconds. The watch functions return new values, so the rows can share one
 * running watch.
 */
import {
  clockParts,
  minuteWord,
  resetAt,
  secondsAt,
  started,
  stopped,
  stoppedAt,
  withMinutes,
  withSeconds,
} from './stopwatch';

const START = 1_000_000;
const after = (seconds: number) => START + seconds * 1000;
const running = started(stopped, START);

// After a reset at 12.8 the watch holds -12 from before: at 12.99 it counts 12 and shows 0, at 13
// it shows 1.
test.each([
  ['the first second', running, 0.99, 0],
  ['a look behind a long absence', running, 3725.5, 3725],
  ['stopped', stoppedAt(running, after(7)), 60, 7],
  ['stopped and gone on', started(stoppedAt(running, after(7)), after(20)), 25, 12],
  ['started twice', started(running, after(5)), 10, 10],
  // The seconds change at whole ones since the start, not since the reset.
  ['reset, just before its next second', resetAt(running, after(12.8)), 12.99, 0],
  ['reset, a fifth of a second later', resetAt(running, after(12.8)), 13, 1],
  ['reset while it stands still', resetAt(stoppedAt(running, after(7)), after(9)), 12, 0],
  ['the phone’s clock was set back', running, -30, 0],
])('%s', (_, watch, seconds, shown) => expect(secondsAt(watch, after(seconds))).toBe(shown));

test.each([
  [0, '00:00 Minute'],
  [60, '01:00 Minute'],
  [61, '01:01 Minutes'],
  [3600, '60:00 Minutes'],
  [6005, '100:05 Minutes'],
])('%s seconds read %s', (seconds, text) => {
  expect(`${clockParts(seconds).join(':')} ${minuteWord(seconds)}`).toBe(text);
});

// One "00" is dropped before reading, so "005" means 5 minutes, or 300 seconds. Rejected texts
// leave the time as it was.
test.each([
  [465, '08', 480],
  [465, '1', 60],
  [0, '005', 300],
  [465, '60', 465],
  [465, '', 465],
  [465, '-5', 465],
  [465, '7.5', 465],
])('%s seconds with the minutes "%s" are %s', (measured, text, corrected) => {
  expect(withMinutes(measured, text)).toBe(corrected);
});

// The minutes stay: 3725 loses its 5 seconds and gains 9.
test.each([
  [465, '50', 470],
  [465, '61', 465],
  [3725, '009', 3729],
])('%s seconds with the seconds "%s" are %s', (measured, text, corrected) => {
  expect(withSeconds(measured, text)).toBe(corrected);
});
