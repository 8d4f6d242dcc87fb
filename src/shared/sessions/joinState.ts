/*
 * Derives the join button's state and the countdown text from a booking and a given moment,
 * without reading the clock itself.
 */
import { getMinutes, minuteconvert } from '@/domain/time/minutes';
import type { BookingItem } from '@/services/records';
import { EARLY_MINUTES } from './joinSession';

/** How the join control of a session looks at a moment. */
export function joinState({ startTime, endTime, meetLink }: BookingItem, now: Date) {
  const [start, end] = [new Date(startTime ?? ''), new Date(endTime ?? '')];
  const ready = Boolean(meetLink?.trim());
  // Also true while the session runs. An unreadable end makes the comparison false, so no
  // countdown is shown then.
  const isAhead = !Number.isNaN(start.getTime()) && now < end;
  return {
    ready,
    near: ready && getMinutes(now, start) >= -EARLY_MINUTES,
    countdown: isAhead ? (now >= start ? 'Join live session' : `in ${minuteconvert(now, start)}`) : undefined,
  };
}
