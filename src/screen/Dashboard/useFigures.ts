/*
 * Fetches today's summary, yesterday's and the latest weight when the caller runs load; nothing is
 * fetched before that, though loading starts as true. The summaries go to the store under a key
 * made of person and day and are looked up by the same kind of key, while the weight stays in the
 * hook's own state.
 */
import { subDays } from 'date-fns/subDays';
import { useState } from 'react';
import { figuresOf, periodKey, rememberPeriod } from '@/shared/progress/figuresOf';
import { useNow } from '@/components/useNow';
import type { DaySummary } from '@/domain/daySummary';
import { newestOnly } from '@/services/newestOnly';
import { showToast } from '@/services/notices';
import { getDailyPentagon, getDailyProgressTrackerData, getHealthDataBasedonCount } from '@/services/requests/progress';
import { store, useAppDispatch, useAppSelector } from '@/store';
import { storeDailyPentagon, storeDailyProgressData } from '@/store/actions';
import { loadGoals, signedInEmail } from '@/store/selectors';

export interface WeightReading {
  reading?: number | string | null;
  time?: number | string;
}

const MINUTE = 60_000;

const dayKey = (email: string, day: Date) => periodKey(email, 'DAILY', day);

/** The participant's figures: today's and yesterday's summary, and the latest weight. */
export function useFigures() {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => state.progressTracker);
  const [loading, setLoading] = useState(true);
  const [weights, setWeights] = useState<WeightReading[]>();
  // newestOnly is passed as the initialiser, so it runs for the first render and its result is
  // kept. That lets successive loads be compared with one another.
  const [begin] = useState(newestOnly);
  // The page stays open over midnight, when today's figures become another day's.
  const clock = useNow(MINUTE, (time) => time.toDateString());
  const person = useAppSelector(signedInEmail);
  const day = dayKey(person, clock);
  const today = figuresOf(stored.DailyPentagonData, day) as DaySummary | undefined;
  const yesterday = figuresOf(stored.DailyProgressTrackerData, dayKey(person, subDays(clock, 1))) as
    DaySummary | undefined;

  const loadWeight = async (email: string, isNewest: () => boolean) => {
    const answer = await getHealthDataBasedonCount(email, 1, 'BODY_WEIGHT');
    if (!isNewest()) return;
    // An ok answer without a list gives an empty array, which differs from undefined, the state
    // before an answer. A failure is told only when its status is 200.
    if (answer.ok) setWeights(answer.body.bodyWeightList ?? []);
    else if (answer.status === 200) showToast('Failed to fetch weight data. Please try again later.', 'long');
  };

  const load = async () => {
    const { auth, product } = store.getState();
    const email = auth.user.email ?? '';
    const goals = loadGoals(product.productData?.lifePlanRequests ?? null);
    // One moment serves the request and both keys. A load begun on 4 March at 23:59 files its
    // answers under 4 and 3 March, even if they come after midnight.
    const now = new Date();
    const isNewest = begin();
    setLoading(true);
    // Not awaited, so a slow weight does not keep loading true.
    void loadWeight(email, isNewest);
    // One summary may fail without holding back the other.
    await Promise.allSettled([
      getDailyProgressTrackerData({ email, goals }).then((answer) => {
        if (answer.ok && isNewest())
          dispatch(storeDailyProgressData(rememberPeriod(answer.body, dayKey(email, subDays(now, 1)))));
      }),
      getDailyPentagon({ email, goals, date: now }).then((answer) => {
        if (answer.ok && isNewest()) dispatch(storeDailyPentagon(rememberPeriod(answer.body, dayKey(email, now))));
      }),
    ]);
    // An older load leaves the flag alone, since the newer one is still under way or has already
    // cleared it.
    if (isNewest()) setLoading(false);
  };

  return { day, today, yesterday, weights, loading, load };
}
