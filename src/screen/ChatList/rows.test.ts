import { sessionName } from '@/domain/bookings/bookingItems';
import { cardTimes } from '@/domain/bookings/bookingTimes';

const session = { title: 'Health Coach: Meera: Krishnan', userName: 'Asha Raman', bookieName: 'Meera K.' };

test.each([
  ['user', session, 'Meera Krishnan'],
  ['user', { ...session, title: undefined }, 'Meera K.'],
  ['user', { title: 'Health Coach' }, ''],
  ['Navigator', { ...session, title: undefined }, 'Asha Raman'],
  ['Navigator', session, 'Health Coach: Meera: Krishnan'],
  ['Janitor', session, ''],
])('a %s reads whom the session is with', (role, item, name) => expect(sessionName(item, role)).toBe(name));

test('the time of a session stays on one line at its start', () => {
  const [startTime, endTime] = ['2026-06-01T03:30:00.000Z', '2026-06-01T04:00:00.000Z'];
  expect(cardTimes({ startTime, endTime })).toBe('9.00\u00a0AM\u00a0- 9.30\u00a0AM');
});
