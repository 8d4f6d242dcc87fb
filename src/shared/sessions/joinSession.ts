import { meetingAddress } from '@/domain/bookings/bookingItems';
import { getMinutes, minuteconvert } from '@/domain/time/minutes';
import { showToast } from '@/services/notices';
import { openPageOutside } from '@/services/openOutside';

/** A session can be joined from so many minutes before it starts. */
export const EARLY_MINUTES = 30;

interface Meeting {
  startTime?: string | number;
  meetLink?: string | null;
}

/** Opens a session's meeting, or says when that will be possible. False for a meeting that is not set up yet. */
export function joinSession(session: Meeting | null | undefined, now = new Date()): boolean {
  const link = session?.meetLink?.trim();
  const start = new Date(session?.startTime ?? '');
  if (!link || Number.isNaN(start.getTime())) return false;
  if (getMinutes(now, start) <= -EARLY_MINUTES) {
    showToast(`You can start the appointment in ${minuteconvert(now, start)}`);
  } else {
    void openPageOutside(meetingAddress(link) ?? link);
  }
  return true;
}
