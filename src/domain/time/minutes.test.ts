/*
 * Checks lengths of time as words and figures. Full hours differ by function: 60 minutes give the
 * text "1 hours" in both modes, but the number 1 in the goal overview.
 */
import { convertMinutesToHours, minuteconvert, pentagonconvertMinutesToHours, SecondsToMins } from './minutes';

test.each([
  [0, 0, 0, 0],
  [7, '07 minutes', '0.07', '0.07'],
  [60, '1 hours', '1 hours', 1],
  [125, '2 hours and 05 minutes', '2.05', '2.05'],
  [432, '7 hours and 12 minutes', '7.12', '7.12'],
])('%d minutes in words, as a figure and in the goal overview', (minutes, words, figure, overview) => {
  expect([
    convertMinutesToHours(minutes, 'full'),
    convertMinutesToHours(minutes, ''),
    pentagonconvertMinutesToHours(minutes),
  ]).toEqual([words, figure, overview]);
});

// The distance has no sign, so a quarter past nine is 45 minutes from ten.
test.each([
  ['10:03', '03 min'],
  ['12:05', '02 hrs 05 min'],
  ['09:15', '45 min'],
])('from ten to %s', (clock, text) =>
  expect(minuteconvert(`2024-05-01T${clock}:00`, '2024-05-01T10:00:00')).toBe(text),
);

// Parts of a second are cut off, not rounded.
test.each([
  [75.5, '1 Min 15 Sec'],
  [125.4, '2:05 Sec'],
  [69, '1:09 Sec'],
])('a film of %d seconds lasts "%s"', (seconds, text) => expect(SecondsToMins(seconds)).toBe(text));
