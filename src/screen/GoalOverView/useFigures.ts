import { useEffect } from 'react';
import type { Period } from '@/domain/readings/chartAxes';
import type { DaySummary } from '@/domain/day/daySummary';
import type {
  calculateDailyKpi,
  calculateMonthlyKpi,
  calculateWeeklyKpi,
  calculateYearlyyKpi,
} from '@/domain/readings/vitalSeries';
import { useLoaded } from '@/components/useLoaded';
import type { Answer } from '@/services/ask';
import {
  getDailyKpiData,
  getDailyPentagon,
  getMonthlyKpiData,
  getMonthlyPentagonData,
  getWeeklyKpiData,
  getWeeklyPentagon,
  getYearlyKpiData,
  getYearlyPentagonData,
} from '@/services/requests/progress';
import { figuresOf, periodKey, rememberPeriod } from '@/shared/progress/figuresOf';
import { useAppDispatch, useAppSelector } from '@/store';
import type { AppDispatch } from '@/store';
import {
  storeDailyKpi,
  storeDailyPentagon,
  storeMonthlyKpi,
  storeMonthlyPentagonData,
  storeWeeklyKpi,
  storeWeeklyPentagon,
  storeYearlyKpi,
  storeYearlyPentagonData,
} from '@/store/actions';
import type { Subject } from './useSubject';

export type View = 'Pentagon' | 'Health Data';

/** A period's readings as series. */
export type Readings =
  | ReturnType<typeof calculateDailyKpi>
  | ReturnType<typeof calculateWeeklyKpi>
  | ReturnType<typeof calculateMonthlyKpi>
  | ReturnType<typeof calculateYearlyyKpi>;

type Question = Parameters<typeof getDailyKpiData>[0];

/** How a period's figures are loaded, and kept in the store for the next visit. */
const kept = <Figures extends object>(
  load: (question: Question) => Promise<Answer<Figures>>,
  keep: (figures: Figures) => Parameters<AppDispatch>[0],
) => ({
  load: async (question: Question, key: string): Promise<Answer<object>> => {
    const answer = await load(question);
    return answer.ok ? { ...answer, body: rememberPeriod(answer.body, key) } : answer;
  },
  keep: (figures: object) => keep(figures as Figures),
});

/** For each view and period, its source and the field of the store that has the last figures. */
const sources = {
  Pentagon: {
    DAILY: [kept(getDailyPentagon, storeDailyPentagon), 'DailyPentagonData'],
    WEEKLY: [kept(getWeeklyPentagon, storeWeeklyPentagon), 'WeeklyPentagonData'],
    MONTHLY: [kept(getMonthlyPentagonData, storeMonthlyPentagonData), 'MonthlyPentagonData'],
    YEARLY: [kept(getYearlyPentagonData, storeYearlyPentagonData), 'YearlyPentagonData'],
  },
  'Health Data': {
    DAILY: [kept(getDailyKpiData, storeDailyKpi), 'DailyKpiData'],
    WEEKLY: [kept(getWeeklyKpiData, storeWeeklyKpi), 'WeeklyKpiData'],
    MONTHLY: [kept(getMonthlyKpiData, storeMonthlyKpi), 'MonthlyKpiData'],
    YEARLY: [kept(getYearlyKpiData, storeYearlyKpi), 'YearlyKpiData'],
  },
} as const;

interface Selection {
  view: View;
  period: Period;
  date: Date;
}

/**
 * The figures of one person and period, while something is selected. What the last visit left
 * shows until the new ones are there.
 */
export function useFigures<Figures extends DaySummary | Readings>(
  { email, goals, usesPounds }: Subject,
  selection: Selection | undefined,
) {
  const dispatch = useAppDispatch();
  const [source, field] = selection ? sources[selection.view][selection.period] : [];
  const stored = useAppSelector((state) => field && state.progressTracker[field]);
  const key = email && selection && periodKey(email, selection.period, selection.date);

  const loaded = useLoaded(
    // The figures are worked out against the goals, which may come later than the page.
    key && [key, selection.view, usesPounds, ...Object.values(goals)].join('/'),
    async () => {
      if (!key || !source) return { ok: false, reason: '' };
      return (await source.load({ email, goals, date: selection.date, usesPounds }, key)) as Answer<Figures>;
    },
    { onFocus: true },
  );
  const figures = loaded.value;
  // Only what the page shows: a late reply would replace the day that the dashboard shows by now.
  useEffect(() => {
    if (figures && source) dispatch(source.keep(figures));
  }, [figures, source, dispatch]);

  return {
    ...loaded,
    value: figures ?? (key ? (figuresOf(stored, key) as Figures | undefined) : undefined),
    /** Those alone that were loaded since the page was opened. */
    loaded: figures,
  };
}
