import { addDays } from 'date-fns/addDays';
import { addMinutes } from 'date-fns/addMinutes';
import type { Meeting } from '../world';

const QUARTER_HOUR = 15 * 60 * 1000;

/** The next full quarter of an hour that is not too near: a meeting that one can join. */
const nextMeeting = (now: Date) =>
  new Date(Math.ceil((now.getTime() + QUARTER_HOUR / 2) / QUARTER_HOUR) * QUARTER_HOUR);

/** Asha's sessions with her health coach. */
export const demoSessions = (now: Date): Meeting[] =>
  [0, 2, 9].map((days) => {
    const start = addDays(nextMeeting(now), days);
    return {
      slotId: `session-${days}`,
      participant: 'participant-asha',
      coach: 'coach-meera',
      startTime: start.toISOString(),
      endTime: addMinutes(start, 30).toISOString(),
      meetLink: 'https://meet.tavo.example/meera',
    };
  });
