import type { Period } from '@/domain/chartAxes';
import type { DaySummary } from '@/domain/daySummary';
import type {
  calculateDailyKpi,
  calculateMonthlyKpi,
  calculateWeeklyKpi,
  calculateYearlyyKpi,
} from '@/domain/vitalSeries';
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

/** Loads a period's figures, and keeps them in the store for the next visit. */
const kept =
  <Figures extends object>(
    load: (question: Question) => Promise<Answer<Figures>>,
    keep: (figures: Figures) => Parameters<AppDispatch>[0],
  ) =>
  async (question: Question, key: string, dispatch: AppDispatch): Promise<Answer<object>> => {
    const answer = await load(question);
    if (!answer.ok) return answer;
    // Page and store hold the same record, so that it is drawn once.
    const figures = rememberPeriod(answer.body, key);
    dispatch(keep(figures));
    return { ...answer, body: figures };
  };

/** For each view and period, its load and the field of the store that has the last figures. */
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
  const [load, field] = selection ? sources[selection.view][selection.period] : [];
  const stored = useAppSelector((state) => field && state.progressTracker[field]);
  const key = email && selection && periodKey(email, selection.period, selection.date);

  const loaded = useLoaded(
    key && `${key}/${selection.view}`,
    async () => {
      if (!key || !load) return { ok: false, reason: '' };
      return (await load({ email, goals, date: selection.date, usesPounds }, key, dispatch)) as Answer<Figures>;
    },
    { onFocus: true },
  );
  return {
    ...loaded,
    value: loaded.value ?? (key ? (figuresOf(stored, key) as Figures | undefined) : undefined),
    /** Those alone that were loaded since the page was opened. */
    loaded: loaded.value,
  };
}
