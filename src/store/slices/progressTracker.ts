import type { DaySummary } from '@/domain/day/daySummary';
import type {
  calculateDailyKpi,
  calculateMonthlyKpi,
  calculateWeeklyKpi,
  calculateYearlyyKpi,
} from '@/domain/readings/vitalSeries';
import { fieldReducer } from '../fieldReducer';

/** Figures of a period; a list without entries stands for figures that were not loaded yet. */
type Loaded<Figures> = Partial<Figures> & { error?: string };

/** The progress and vital figures by period. */
interface ProgressTrackerState {
  progressTrackerData: object;
  DailyProgressTrackerData: Loaded<DaySummary>;
  WeeklyProgressTrackerData: Loaded<DaySummary>;
  MonthlyProgressTrackerData: Loaded<DaySummary>;
  DailyPentagonData: Loaded<DaySummary>;
  WeeklyPentagonData: Loaded<DaySummary>;
  MonthlyPentagonData: Loaded<DaySummary>;
  YearlyPentagonData: Loaded<DaySummary>;
  DailyKpiData: Loaded<ReturnType<typeof calculateDailyKpi>>;
  WeeklyKpiData: Loaded<ReturnType<typeof calculateWeeklyKpi>>;
  MonthlyKpiData: Loaded<ReturnType<typeof calculateMonthlyKpi>>;
  YearlyKpiData: Loaded<ReturnType<typeof calculateYearlyyKpi>>;
  DayGraphData: object[];
  EveningGraphData: object[];
  NightGraphData: object[];
}

const notLoaded: object = [];

const initial: ProgressTrackerState = {
  progressTrackerData: {},
  DailyProgressTrackerData: notLoaded,
  WeeklyProgressTrackerData: notLoaded,
  MonthlyProgressTrackerData: notLoaded,
  DailyPentagonData: notLoaded,
  WeeklyPentagonData: notLoaded,
  MonthlyPentagonData: notLoaded,
  YearlyPentagonData: notLoaded,
  DailyKpiData: notLoaded,
  WeeklyKpiData: notLoaded,
  MonthlyKpiData: notLoaded,
  YearlyKpiData: notLoaded,
  DayGraphData: [],
  EveningGraphData: [],
  NightGraphData: [],
};

export const progressTrackerReducer = fieldReducer(initial, {
  SET_PROGRESSTRACKERDATA: 'progressTrackerData',
  DAILY_PROGRESS_TRACKER: 'DailyProgressTrackerData',
  WEEKLY_PROGRESS_TRACKER: 'WeeklyProgressTrackerData',
  MONTHLY_PROGRESS_TRACKER: 'MonthlyProgressTrackerData',
  DAILY_PENTAGON_DATA: 'DailyPentagonData',
  WEEKLY_PENTAGON_DATA: 'WeeklyPentagonData',
  MONTHLY_PENTAGON_DATA: 'MonthlyPentagonData',
  YEARLY_PENTAGON_DATA: 'YearlyPentagonData',
  DAILY_KPI_DATA: 'DailyKpiData',
  WEEKLY_KPI_DATA: 'WeeklyKpiData',
  MONTHLY_KPI_DATA: 'MonthlyKpiData',
  YEARLY_KPI_DATA: 'YearlyKpiData',
  DAY_GRAPH_DATA: 'DayGraphData',
  EVENING_GRAPH_DATA: 'EveningGraphData',
  NIGHT_GRAPH_DATA: 'NightGraphData',
});
