import { clockText } from './clocks';

test.each([
  ['2024-05-01T08:30:00+00:00', '08:30AM'],
  ['13:05:00', '01:05PM'],
  ['00:15', '12:15AM'],
  ['12:00', '12:00PM'],
  ['25:00', ''],
  [null, ''],
])('%s reads %s', (time, text) => expect(clockText(time)).toBe(text));

test('a gap stands before AM and PM', () => expect(clockText('21:45:00', ' ')).toBe('09:45 PM'));
