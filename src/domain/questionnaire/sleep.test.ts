/*
 * Checks the hours of sleep and their percentiles against tables of worked values.
 */
import { getPercentage, sleepHours } from './sleep';

// Midnight is hour 0: from 12:00 AM to 07:00 AM are 7 hours.
test.each([
  ['11:00 PM', '07:00 AM', 8],
  ['12:00 AM', '07:00 AM', 7],
  ['11:00 PM', '12:30 AM', 1.5],
  ['12:00 PM', '07:00 AM', 19],
  ['11:30 PM', '11:00 PM', 11.5],
  ['07:00 AM', '07:00 AM', 0],
  ['02:00 AM', '01:15 PM', 11.25],
  ['10:00 AM', '06:00 AM', 20],
  ['09:00 PM', '01:00 PM', 16],
])('from %s to %s are %d hours', (sleep, wakeUp, hours) => expect(sleepHours({ sleep, wakeUp })).toBe(hours));

// 3.75 hours are 225 minutes, less than any entry, hence 100.
test.each([
  [3.75, 100],
  [4, 99],
  [4.25, 95],
  [5, 81],
  [5.5, 72],
  [6, 63],
  [6.5, 50],
  [7, 37],
  [7.5, 24],
  [7.75, 17],
  [8, 10],
  [8.25, 8],
  [9, 2],
  [12, 2],
])('%d hours are in the top %d percentile', (hours, percentile) => expect(getPercentage(hours)).toBe(percentile));
