import { useEffect, useState } from 'react';
import { useLoaded } from '@/components/useLoaded';
import { useRouteParameters } from '@/routes';
import { showToast } from '@/services/notices';
import { getDateWiseHealthData, getDateWiseRange } from '@/services/requests/cycles';
import { useCycles } from '@/shared/cycle/useCycles';
import { useToday } from '@/shared/cycle/useToday';
import { useAppSelector } from '@/store';

const FIRST_LOGS = '2023-01-01';

/** The chosen day with its cycles, what was noted about it, and what was noted about all days. */
export function useTracker() {
  const { theDateSelected } = useRouteParameters('PeriodTrackerDisplay');
  const id = useAppSelector((state) => state.product.profileDetails.id) ?? '';
  const today = useToday();
  const [chosen, choose] = useState(theDateSelected);
  const day = chosen ?? today;
  const cycles = useCycles(day);
  const log = useLoaded(id && day <= today ? `${id}/${day}` : undefined, () => getDateWiseHealthData(id, day), {
    onFocus: true,
  });
  const range = useLoaded(id ? `${id}/${today}` : undefined, () => getDateWiseRange(id, FIRST_LOGS, today), {
    onFocus: true,
  });
  useEffect(() => {
    if (range.failure !== undefined) showToast(range.failure);
  }, [range.failure]);
  // Each day of the strip looks through them at every tap, and years of logs would slow it down.
  const dateWiseHealthRange = range.value?.filter(({ intimacy }) => intimacy === true);
  return { id, today, day, choose, ...cycles, log, dateWiseHealthRange };
}

export type Tracker = ReturnType<typeof useTracker>;
