import { format } from 'date-fns';
import { useState } from 'react';
import { figuresOf, rememberPeriod } from '@/components/figuresOf';
import type { DaySummary } from '@/domain/daySummary';
import { getYesterdayStartandEndTime } from '@/domain/dateWindows';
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

const dayText = (day: Date | number) => format(day, 'yyyy-MM-dd');

/** The participant's figures: today's and yesterday's summary, and the latest weight. */
export function useFigures() {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => state.progressTracker);
  const [loading, setLoading] = useState(true);
  const [weights, setWeights] = useState<WeightReading[]>();
  const today = figuresOf(stored.DailyPentagonData, dayText(new Date())) as DaySummary | undefined;
  const yesterday = figuresOf(stored.DailyProgressTrackerData, dayText(getYesterdayStartandEndTime()[0])) as
    | DaySummary
    | undefined;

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
    const before = dayText(getYesterdayStartandEndTime()[0]);
    setLoading(true);
    void loadWeight(email);
    await Promise.allSettled([
      getDailyProgressTrackerData({ email, goals }).then((summary) =>
        dispatch(storeDailyProgressData(rememberPeriod(summary, before))),
      ),
      getDailyPentagon({ email, goals, date: now }).then((summary) => {
        if (!summary.error) dispatch(storeDailyPentagon(rememberPeriod(summary, dayText(now))));
      }),
    ]);
    setLoading(false);
  };

  return { today, yesterday, weights, loading, load };
}
