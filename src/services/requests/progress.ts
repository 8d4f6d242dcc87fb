/** What a participant did and measured, as it comes and as figures against the goals. */
import { calculateDailyData, pentagoncalculateDailyData } from '@/domain/day/daySummary';
import {
  getMonthToDate,
  getWeekStartandToDate,
  getYesterdayStartandEndTime,
  pentagongetMonthToDate,
  pentagongetWeekStartandToDate,
  pentagongetYesterdayStartandEndTime,
  yearWindow,
} from '@/domain/time/dateWindows';
import type { AnyDate, Window } from '@/domain/time/dateWindows';
import type { PlanGoals } from '@/domain/day/planGoals';
import {
  calculateDailyKpi,
  calculateMonthlyKpi,
  calculateWeeklyKpi,
  calculateYearlyyKpi,
} from '@/domain/readings/vitalSeries';
import { path } from '../addresses';
import { ask, recordOf } from '../ask';
import type { Answer } from '../ask';
import { EndpointTable } from '../endpoints';
import { sendLog } from '../errorLog';
import type { ProgressRecord, KpiReadingsReply, YearlyKpiReply } from '../records';

interface Participant {
  email: string;
}

interface GoalQuestion extends Participant {
  goals: PlanGoals;
}

interface DayQuestion extends Participant {
  date: AnyDate;
}

/** For a date in the period. Pounds are for people of some regions. */
type FiguresQuestion = GoalQuestion & DayQuestion & { usesPounds?: boolean };

async function read<Body extends object>(
  address: string,
  title = 'get progress tracker data Api Error',
  timeout?: number,
): Promise<Answer<Body>> {
  const answer = await ask(address, recordOf<Body>(), { success: [200], timeout });
  if (!answer.ok) sendLog(title, { error: answer.reason });
  return answer;
}

const readProgress = (email: string, window: Window, timeout?: number) =>
  read<ProgressRecord>(EndpointTable.PROGRESSTRACKER + path(email, ...window), undefined, timeout);

const readVitals = (email: string, window: Window, title?: string) =>
  read<KpiReadingsReply>(`${EndpointTable.KPIDWM}${path(email, ...window)}/0/ALL`, title);

/** The same answer with what is worked out from its body. */
const figuresFrom = <Body, Figures>(answer: Answer<Body>, calculate: (body: Body) => Figures): Answer<Figures> =>
  answer.ok ? { ...answer, body: calculate(answer.body) } : answer;

const progressToYesterday =
  (window: () => Window) =>
  async ({ email, goals }: GoalQuestion) =>
    figuresFrom(await readProgress(email, window()), (record) => calculateDailyData(record, goals));

export const getDailyProgressTrackerData = progressToYesterday(getYesterdayStartandEndTime);
export const getWeeklyProgressTrackerData = progressToYesterday(getWeekStartandToDate);
export const getMonthlyProgressTrackerData = progressToYesterday(getMonthToDate);

const pentagonOf =
  (window: (date: AnyDate) => Window) =>
  async ({ email, goals, date }: GoalQuestion & DayQuestion) =>
    figuresFrom(await readProgress(email, window(date)), (record) => pentagoncalculateDailyData(record, goals));

export const getDailyPentagon = pentagonOf(pentagongetYesterdayStartandEndTime);
export const getWeeklyPentagon = pentagonOf(pentagongetWeekStartandToDate);
export const getMonthlyPentagonData = pentagonOf(pentagongetMonthToDate);
export const getYearlyPentagonData = pentagonOf(yearWindow);

export const getDailyKpiData = async ({ email, goals, date, usesPounds }: FiguresQuestion) =>
  figuresFrom(await readVitals(email, pentagongetYesterdayStartandEndTime(date)), (vitals) =>
    calculateDailyKpi(vitals, goals, usesPounds),
  );

export const getWeeklyKpiData = async ({ email, goals, date, usesPounds }: FiguresQuestion) =>
  figuresFrom(await readVitals(email, pentagongetWeekStartandToDate(date)), (vitals) =>
    calculateWeeklyKpi(vitals, goals, usesPounds),
  );

export const getMonthlyKpiData = async ({ email, goals, date, usesPounds }: FiguresQuestion) =>
  figuresFrom(await readVitals(email, pentagongetMonthToDate(date)), (vitals) =>
    calculateMonthlyKpi(vitals, date, goals, usesPounds),
  );

export const getYearlyKpiData = async ({ email, goals, date, usesPounds }: FiguresQuestion) => {
  const address = EndpointTable.KPIYEAR + path(email, new Date(date).getFullYear());
  return figuresFrom(await read<YearlyKpiReply>(address), (year) => calculateYearlyyKpi(year, date, goals, usesPounds));
};

/** What was logged on a day. */
export const getEODData = ({ email, date }: DayQuestion, timeout?: number) =>
  readProgress(email, pentagongetYesterdayStartandEndTime(date), timeout);

/** A day's readings as they come. */
export const getDailyCGMData = ({ email, date }: DayQuestion) =>
  readVitals(email, pentagongetYesterdayStartandEndTime(date));

/** The year of a date, or what has passed of it. */
export function getYearToCurrentMomentTime(date: AnyDate): Window {
  const [start, end] = yearWindow(date);
  return [start, Math.min(end, Date.now())];
}

/** All readings of a year, the laboratory's among them. */
export const getYearlyHba1cAndLDLData = ({ email = '' }: { email?: string }, date: AnyDate) =>
  readVitals(email, getYearToCurrentMomentTime(date), 'get yearly progress tracker data Api Error');

/** The newest readings of one kind, newest first. */
export const getHealthDataBasedonCount = (email: string, count: number, kind: string) =>
  ask(`${EndpointTable.KPIDWM}${path(email)}/-1/-1/${path(count, kind)}`, recordOf<KpiReadingsReply>(), {
    success: [200],
  });
