/*
 * Loads today's summary, yesterday's and the latest weight through useLoaded, each under its own
 * key. The summaries are stored under their day's key and read back from the store by it, while
 * the weight is taken straight from its loader. A change of day or person changes the keys, and
 * with them what is looked up. The two summaries have no key until whole is true.
 */
import { subDays } from 'date-fns/subDays';
import { figuresOf, periodKey, rememberPeriod } from '@/shared/progress/figuresOf';
import { useLoaded } from '@/components/useLoaded';
import { usePresentDay } from '@/components/useNow';
import type { DaySummary } from '@/domain/day/daySummary';
import { showToast } from '@/services/notices';
import { getDailyPentagon, getDailyProgressTrackerData, getHealthDataBasedonCount } from '@/services/requests/progress';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { storeDailyPentagon, storeDailyProgressData } from '@/store/actions';
import { loadGoals, signedInEmail } from '@/store/selectors';

export interface WeightReading {
  reading?: number | string | null;
  time?: number | string;
}

const dayKey = (email: string, day: Date) => periodKey(email, 'DAILY', day);
/**
 * Called when a request is made, so it uses the plan of that moment; without one the goals are
 * worked out from null.
 */
const presentGoals = () => loadGoals(store.getState().product.productData?.lifePlanRequests ?? null);

/**
 * The participant's figures: the latest weight and, for the cards below the window's edge once these are
 * drawn, today's and yesterday's summary.
 */
export function useLatestFigures(whole: boolean) {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => state.progressTracker);
  const clock = usePresentDay();
  const email = useAppSelector(signedInEmail);
  const day = dayKey(email, clock);
  const dateBefore = subDays(clock, 1);
  const dayBefore = dayKey(email, dateBefore);

  const today = useLoaded(
    whole ? day : undefined,
    () => getDailyPentagon({ email, goals: presentGoals(), date: clock }),
    {
      onFocus: true,
      // A failed answer stores nothing, so figures already kept for this day stay in view, and
      // outdated tells of it.
      onAnswer: (answer) => answer.ok && dispatch(storeDailyPentagon(rememberPeriod(answer.body, day))),
    },
  );
  const yesterday = useLoaded(
    whole ? dayBefore : undefined,
    () => getDailyProgressTrackerData({ email, goals: presentGoals() }),
    {
      onFocus: true,
      // The request carries no date; the key alone marks the answer as the day before. With the
      // clock on 5 March it is filed under 4 March.
      onAnswer: (answer) => answer.ok && dispatch(storeDailyProgressData(rememberPeriod(answer.body, dayBefore))),
    },
  );
  const weights = useLoaded(email, () => getHealthDataBasedonCount(email, 1, 'BODY_WEIGHT'), {
    onFocus: true,
    onAnswer: (answer) => {
      // Only a failure that came with status 200 is told; the others bring no toast.
      if (!answer.ok && answer.status === 200)
        showToast('Failed to fetch weight data. Please try again later.', 'long');
    },
  });

  return {
    day,
    today: figuresOf(stored.DailyPentagonData, day) as DaySummary | undefined,
    /** Whether today's are those of before, since the newest couldn't be had. */
    outdated: today.failure !== undefined && !today.loading,
    dateBefore,
    yesterday: figuresOf(stored.DailyProgressTrackerData, dayBefore) as DaySummary | undefined,
    weights: weights.value && (weights.value.bodyWeightList ?? []),
    loading: today.loading || yesterday.loading,
    // Reloads the weight too, although loading speaks only of the two summaries.
    load: async () => {
      await Promise.all([today.reload(), yesterday.reload(), weights.reload()]);
    },
  };
}
