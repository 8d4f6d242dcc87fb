import { useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { checkIfDateIsINCurrentCycle, formatPeriodTrackerData } from '@/domain/cycle/cycles';
import type { PeriodTrackerRecord } from '@/services/records';
import { getPeriodTrackerData } from '@/services/requests/cycles';
import { useAppSelector } from '@/store';

/** Cycles as the server groups them for a day. */
interface Answered {
  day?: string;
  cycles?: PeriodTrackerRecord;
}

/** They hold for the day that was asked for, and for all others of its cycle. */
function serves({ day: own, cycles }: Answered, day: string): boolean {
  const current = cycles?.currentPeriodCycle;
  if (!cycles || own === day) return cycles !== undefined;
  return Boolean(current && (current.periodStartDate === day || checkIfDateIsINCurrentCycle(current, day)));
}

/** The signed-in person's cycles, as the chosen day needs them. */
export function useCycles(day: string) {
  const id = useAppSelector((state) => state.product.profileDetails.id);
  const [asked, ask] = useState(day);
  const load = async () => {
    const answer = await getPeriodTrackerData(id ?? '', asked);
    return answer.ok ? { ...answer, body: { day: asked, cycles: answer.body } } : answer;
  };
  const { value, failure, reload, change } = useLoaded<Answered>(id && `${id}/${asked}`, load, { onFocus: true });
  const cycles = value && serves(value, day) ? value.cycles : undefined;
  if (!cycles && asked !== day) ask(day);

  // The marks of the days stay in view while another day's cycles are on their way.
  const [newest, keep] = useState<PeriodTrackerRecord>();
  if (value && value.cycles !== newest) keep(value.cycles);

  return {
    /** Nothing until the chosen day's own are there. */
    cycles,
    /** All cycles, grouped around the running one. */
    markedDates: newest ? formatPeriodTrackerData(newest) : {},
    failure: cycles ? undefined : failure,
    reload,
    /** Takes in what a change was answered with, which may speak of another day than the chosen one. */
    take: (changed: PeriodTrackerRecord, about: string) => {
      const answered = { day: about, cycles: changed };
      change(answered);
      if (asked === day && !serves(answered, day)) void reload();
    },
    /** Lets go of what is known, after a change that was answered with nothing. */
    loadAnew: () => {
      change({});
      return reload();
    },
  };
}
