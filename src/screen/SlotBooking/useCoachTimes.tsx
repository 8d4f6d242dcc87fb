import { useState } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { Waiting } from '@/components/Waiting';
import { useLoaded } from '@/components/useLoaded';
import { useNow } from '@/components/useNow';
import { dayNamed, timeRange } from '@/domain/bookings/bookingTimes';
import { dayLabel } from '@/domain/time/timeText';
import { grouped } from '@/domain/basics/grouped';
import { tellFailure } from '@/services/ask';
import { logErrorToConsole } from '@/services/errorLog';
import type { AvailableSlot } from '@/services/records';
import { getAvailableSlotsNew } from '@/services/requests/sessions';
import { store, useAppSelector } from '@/store';

/** The bounds of a search, written without milliseconds. */
type SearchPeriod = (now: Date) => { startDate: string; endDate: string };

const MINUTE = 60_000;

interface Search {
  coach: string | undefined;
  /** Whom the coach is to meet, where that isn't the signed-in person. */
  participant?: string;
  period: SearchPeriod;
  screenName: string;
  preferredDay?: string;
}

/** The times that suit a coach and a participant, as the picker shows them, and the one that is picked while it is free. */
export function useCoachTimes({ coach, participant, period, screenName, preferredDay }: Search) {
  const reader = useAppSelector((state) => state.product.profileDetails.id);
  const participantId = participant || reader;
  const [chosenDay, setDay] = useState(preferredDay);
  const [pickedStart, setPicked] = useState<string>();
  const now = useNow(MINUTE);
  const load = useLoaded(
    coach && participantId && `${participantId}/${coach}`,
    async () => {
      const query = { coachIds: [coach ?? ''], ...period(new Date()), participantId: participantId ?? '' };
      const answer = await getAvailableSlotsNew(query);
      tellFailure(answer);
      if (!answer.ok && answer.text) {
        const id = store.getState().auth.user.email ?? null;
        logErrorToConsole(answer.text, { screenName, functionClass: 'getAvailableSlotsNew', id });
      }
      return answer;
    },
    { onFocus: true },
  );

  const slots = (load.value?.availableSlots ?? []).toSorted(
    (one, other) => Date.parse(one.startTime) - Date.parse(other.startTime),
  );
  const byDay = grouped(slots, ({ dateString }) => dateString);
  const day = chosenDay !== undefined && byDay.has(chosenDay) ? chosenDay : slots[0]?.dateString;
  const isFree = ({ startTime, available }: AvailableSlot) => available && new Date(startTime) > now;
  const picked = slots.find((slot) => slot.startTime === pickedStart && isFree(slot));

  let instead = undefined;
  if (coach && load.value === undefined) {
    instead =
      load.failure === undefined ? (
        <Waiting />
      ) : (
        <LoadFailure text="The free times couldn't be loaded." onRetry={load.reload} />
      );
  }
  return {
    picked,
    reload: load.reload,
    picker: {
      instead,
      days: [...byDay.keys()].map((key) => ({ key, label: dayLabel(dayNamed(key), now) })),
      day,
      onDay: (key: string) => {
        setDay(key);
        setPicked(undefined);
      },
      times: (byDay.get(day ?? '') ?? []).map((slot) => ({ key: slot.startTime, free: isFree(slot), slot })),
      labelOf: ({ slot }: { slot: AvailableSlot }) => timeRange(slot.startTime, slot.endTime),
      picked: picked?.startTime,
      onPick: setPicked,
    },
  };
}

/** An instant as searches take it. */
export const wholeSeconds = (time: Date) => `${time.toISOString().slice(0, 19)}Z`;
