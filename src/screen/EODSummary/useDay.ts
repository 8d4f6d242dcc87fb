import { formatISO } from 'date-fns/formatISO';
import { isSameDay } from 'date-fns/isSameDay';
import { useRef, useState } from 'react';
import { tellFailure } from '@/services/ask';
import { showToast } from '@/services/notices';
import type { DayMedication, ProgressRecord } from '@/services/records';
import { getLifePlanMedicationsForDay2 } from '@/services/requests/medications';
import { getEODData } from '@/services/requests/progress';
import { useAppSelector } from '@/store';

interface LoadedDay {
  date: Date;
  /** Absent until the day's record has come. */
  record?: ProgressRecord;
  doses?: DayMedication[];
}

/** Loads what is known of a day: its record and its planned doses, each on its own. */
export function useDay(first: Date) {
  const profile = useAppSelector((state) => state.product.profileDetails);
  const [day, setDay] = useState<LoadedDay>({ date: first });
  const [pending, setPending] = useState(0);
  const wanted = useRef(first);

  const take = (date: Date, part: Partial<LoadedDay>) => {
    if (isSameDay(date, wanted.current)) setDay((before) => ({ ...before, ...part }));
  };

  const loadRecord = async (date: Date) => {
    const answer = await getEODData({ email: (profile?.email ?? '').toLowerCase(), date });
    if (answer.ok) take(date, { record: answer.body });
    else if (isSameDay(date, wanted.current)) showToast('Error fetching Data');
  };

  const loadDoses = async (date: Date) => {
    const answer = await getLifePlanMedicationsForDay2({ userId: profile?.id ?? '', date: formatISO(date) });
    if (answer.ok) take(date, { doses: answer.body });
    else if (answer.status !== undefined) tellFailure(answer);
  };

  const load = async (date: Date) => {
    if (!isSameDay(date, wanted.current)) setDay({ date });
    wanted.current = date;
    setPending((count) => count + 1);
    await Promise.allSettled([loadRecord(date), loadDoses(date)]);
    setPending((count) => count - 1);
  };

  return { ...day, loading: pending > 0, load };
}
