/*
 * Pins down `joinState` for sessions before, during and after their time, all measured from one
 * fixed moment.
 */
import { joinState } from './joinState';

/**
 * Fixed with its offset, so the results depend neither on the clock nor on the machine's time
 * zone.
 */
const now = new Date('2026-06-01T12:00:00+05:30');
const inMinutes = (minutes: number) => new Date(now.getTime() + minutes * 60_000).toISOString();
/**
 * Lasts 30 minutes, so a start at -40 ended ten minutes ago, while one at -10 is still running.
 */
const session = (minutes: number, meetLink: string | null = 'https://meet.example/a') => ({
  startTime: inMinutes(minutes),
  endTime: inMinutes(minutes + 30),
  meetLink,
});

test.each([
  ['45 minutes ahead', session(45), { ready: true, near: false, countdown: 'in 45 min' }],
  ['half an hour ahead', session(30), { ready: true, near: true, countdown: 'in 30 min' }],
  ['in two hours', session(125), { ready: true, near: false, countdown: 'in 02 hrs 05 min' }],
  ['without a meeting', session(5, null), { ready: false, near: false, countdown: 'in 05 min' }],
  ['under way', session(-10), { ready: true, near: true, countdown: 'Join live session' }],
  ['over', session(-40), { ready: true, near: true, countdown: undefined }],
  ['that nothing is known of', {}, { ready: false, near: false, countdown: undefined }],
])('a session %s', (_, item, state) => expect(joinState(item, now)).toEqual(state));
