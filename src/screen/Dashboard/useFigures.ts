import { format } from 'date-fns/format';
import { subDays } from 'date-fns/subDays';
import { useState } from 'react';
import { figuresOf, rememberPeriod } from '@/shared/progress/figuresOf';
import { useNow } from '@/components/useNow';
import type { DaySummary } from '@/domain/daySummary';
import { newestOnly } from '@/services/newestOnly';
import { showToast } from '@/services/notices';
import { store, useAppDispatch, useAppSelector } from '@/store';
import {
  getDailyPentagon,
  getDailyProgressTrackerData,
  getHealthDataBasedonCount,
  storeDailyPentagon,
  storeDailyProgressData,
} from '@/store/actions';
import { loadGoals } from '@/store/selectors';

export interface WeightReading {
  reading?: number | string | null;
  time?: number | string;
}

const MINUTE = 60_000;

const dayText = (day: Date) => format(day, 'yyyy-MM-dd');
const dayBefore = (day: Date) => dayText(subDays(day, 1));

/** The participant's figures: today's and yesterday's summary, and the latest weight. */
export function useFigures() {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => state.progressTracker);
  const [loading, setLoading] = useState(true);
  const [weights, setWeights] = useState<WeightReading[]>();
  const [begin] = useState(newestOnly);
  // The page stays open over midnight, when today's figures become another day's.
  const clock = useNow(MINUTE);
  const day = dayText(clock);
  const today = figuresOf(stored.DailyPentagonData, day) as DaySummary | undefined;
  const yesterday = figuresOf(stored.DailyProgressTrackerData, dayBefore(clock)) as DaySummary | undefined;

  const loadWeight = async (email: string) => {
    const reply = await getHealthDataBasedonCount(email, 1, 'BODY_WEIGHT');
    if (reply.status !== 200) return;
    try {
      setWeights(((await reply.json()) as { bodyWeightList?: WeightReading[] }).bodyWeightList ?? []);
    } catch {
      showToast('Failed to fetch weight data. Please try again later.', 'long');
    }
  };

  const load = async () => {
    const { auth, product } = store.getState();
    const email = auth.user.email ?? '';
    const goals = loadGoals(product.productData?.lifePlanRequests ?? null);
    const now = new Date();
    const isNewest = begin();
    setLoading(true);
    void loadWeight(email);
    await Promise.allSettled([
      getDailyProgressTrackerData({ email, goals }).then((summary) => {
        if (isNewest()) dispatch(storeDailyProgressData(rememberPeriod(summary, dayBefore(now))));
      }),
      getDailyPentagon({ email, goals, date: now }).then((summary) => {
        if (!summary.error && isNewest()) dispatch(storeDailyPentagon(rememberPeriod(summary, dayText(now))));
      }),
    ]);
    if (isNewest()) setLoading(false);
  };

  return { day, today, yesterday, weights, loading, load };
}
