/*
 * Checks the time rules behind three dashboard cards by calling their functions directly, with
 * nothing rendered. The functions take the present moment as an argument, and the tests pass one
 * fixed time, so the results don't depend on the day they run.
 */
import { addMinutes } from 'date-fns/addMinutes';
import { subDays } from 'date-fns/subDays';
import { subHours } from 'date-fns/subHours';
import { openWebPage } from '@/platform/addresses';
import { clearNotices, currentNotices } from '@/services/notices';
import { joinContact } from './ConnectNow';
import { joinLater } from './LiveSessions';
import { lastLogged } from './WeightBanner';

// A mock takes the place of the real opening, so a test can see whether and with which address a
// page would open.
jest.mock('@/platform/addresses', () => ({ openWebPage: jest.fn() }));

const now = new Date(2026, 2, 4, 10, 0);

// Notices outlive a single test, so one left over would be found by the next.
beforeEach(clearNotices);

// Undefined means that there is nothing to wait for. The last row has now's weekday and hour a
// week ahead, which a comparison of weekday or hour alone would take for a running session.
test.each([
  ['half an hour ahead', addMinutes(now, 29), undefined],
  ['running', addMinutes(now, -59), undefined],
  ['later today', new Date(2026, 2, 4, 18, 30), 'Please join the session at 6:30pm'],
  ['without a readable date', new Date(''), undefined],
  ['on the same weekday next week', new Date(2026, 2, 11, 10, 0), 'Please join the session at 10:00am on 11th March'],
])('a live session %s', (_, start, later) => {
  expect(joinLater(start, now)).toBe(later);
});

test('a session with a coach opens from half an hour before, and says when that will be', () => {
  const session = (minutes: number) => ({
    startTime: addMinutes(now, minutes).toISOString(),
    meetLink: 'https://meet.example/1',
  });
  joinContact(session(45), now);
  expect(currentNotices()).toMatchObject([{ text: expect.stringContaining('in 45 min') }]);
  // Both calls share one mock, so this check has to come before the call at 29 minutes.
  expect(openWebPage).not.toHaveBeenCalled();
  joinContact(session(29), now);
  expect(openWebPage).toHaveBeenCalledWith('https://meet.example/1');
});

// 47 and 49 hours lie on either side of two full days, which shows that the count is rounded down.
test.each([
  [subHours(now, 3), 'Last Logged: Today'],
  [subHours(now, 23), 'Last Logged: Today'],
  [subHours(now, 47), 'Last Logged: 1 Day ago'],
  [subHours(now, 49), 'Last Logged: 2 Days ago'],
  [subDays(now, 1), 'Last Logged: 1 Day ago'],
  [subDays(now, 9), 'Last Logged: 9 Days ago'],
])('a weight of %p', (time, text) => {
  expect(lastLogged(time.toISOString(), now.getTime())).toBe(text);
});
