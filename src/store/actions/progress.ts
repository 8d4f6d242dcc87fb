/** Loads of what a participant did and measured. They store nothing: the screen that asked keeps the result. */
import { calculateDailyData, pentagoncalculateDailyData } from '@/domain/daySummary';
import {
  getMonthToDate,
  getWeekStartandToDate,
  getYesterdayStartandEndTime,
  pentagongetMonthToDate,
  pentagongetWeekStartandToDate,
  pentagongetYesterdayStartandEndTime,
  yearWindow,
} from '@/domain/dateWindows';
import type { AnyDate, Window } from '@/domain/dateWindows';
import type { PlanGoals } from '@/domain/planGoals';
import { calculateDailyKpi, calculateMonthlyKpi, calculateWeeklyKpi, calculateYearlyyKpi } from '@/domain/vitalSeries';
import { EndpointTable } from '@/services/endpoints';
import { sendLog } from '@/services/errorLog';
import type { ProgressRecord, VitalsRecord, YearVitalsRecord } from '@/services/records';
import { getApiData, timeoutGetApiData } from '@/services/apiData';
import { checkUSUserAndGetUnits } from '../selectors';
import { messageOf, path, PATIENCE, read } from './sending';

interface Participant {
  email: string;
}

interface GoalQuestion extends Participant {
  goals: PlanGoals;
}

const progressIn = (email: string, window: Window) => EndpointTable.PROGRESSTRACKER + path(email, ...window);
const vitalsIn = (email: string, window: Window) => `${EndpointTable.KPIDWM}${path(email, ...window)}/0/ALL`;

/** The year of a date, or what has passed of it. */
export function getYearToCurrentMomentTime(date: AnyDate): Window {
  const [start, end] = yearWindow(date);
  return [start, Math.min(end, Date.now())];
}

const FAILED = 'get progress tracker data Api Error';

function log(error: unknown, title = FAILED): string {
  const message = messageOf(error) || 'No reply';
  sendLog(title, { error: message });
  return message;
}

async function bodyOf<Body>(request: Promise<Response>): Promise<Body> {
  const reply = await request;
  if (reply.status !== 200) throw new Error(`API request failed with status ${reply.status}`);
  return (await reply.json()) as Body;
}

/** A load up to yesterday. It fails when the server does, so that the figures shown before stay. */
const progressToYesterday =
  (window: () => Window) =>
  async ({ email, goals }: GoalQuestion) => {
    try {
      const record = await bodyOf<ProgressRecord>(getApiData(progressIn(email, window())));
      return calculateDailyData(record, goals);
    } catch (error) {
      log(error);
      throw error;
    }
  };

export const getDailyProgressTrackerData = progressToYesterday(getYesterdayStartandEndTime);
export const getWeeklyProgressTrackerData = progressToYesterday(getWeekStartandToDate);
export const getMonthlyProgressTrackerData = progressToYesterday(getMonthToDate);

/** A load that never fails: when the server does, its figures are those of an empty period and `error` says why. */
function calculatedLoad<Question, Body extends object, Figures extends object>(
  address: (question: Question) => string,
  calculate: (body: Body, question: Question) => Figures,
) {
  return async (question: Question): Promise<Figures & { error?: string }> => {
    try {
      return calculate(await bodyOf<Body>(timeoutGetApiData(address(question), PATIENCE)), question);
    } catch (error) {
      return { ...calculate({} as Body, question), error: log(error) };
    }
  };
}

const usesPounds = () => checkUSUserAndGetUnits().isValidUSUser;

type DateQuestion = GoalQuestion & { date: AnyDate };
type YearQuestion = GoalQuestion & { year: AnyDate };

const summaryOf = (record: ProgressRecord, { goals }: GoalQuestion) => pentagoncalculateDailyData(record, goals);

export const getDailyPentagon = calculatedLoad(
  ({ email, date }: DateQuestion) => progressIn(email, pentagongetYesterdayStartandEndTime(date)),
  summaryOf,
);
export const getWeeklyPentagon = calculatedLoad(
  ({ email, date }: DateQuestion) => progressIn(email, pentagongetWeekStartandToDate(date)),
  summaryOf,
);
export const getMonthlyPentagonData = calculatedLoad(
  ({ email, date }: DateQuestion) => progressIn(email, pentagongetMonthToDate(date)),
  summaryOf,
);
export const getYearlyPentagonData = calculatedLoad(
  ({ email, year }: YearQuestion) => progressIn(email, yearWindow(year)),
  summaryOf,
);

export const getDailyKpiData = calculatedLoad(
  ({ email, date }: DateQuestion) => vitalsIn(email, pentagongetYesterdayStartandEndTime(date)),
  (vitals: VitalsRecord, { goals }) => calculateDailyKpi(vitals, goals, usesPounds()),
);
export const getWeeklyKpiData = calculatedLoad(
  ({ email, date }: DateQuestion) => vitalsIn(email, pentagongetWeekStartandToDate(date)),
  (vitals: VitalsRecord, { goals }) => calculateWeeklyKpi(vitals, goals, usesPounds()),
);
export const getMonthlyKpiData = calculatedLoad(
  ({ email, date }: DateQuestion) => vitalsIn(email, pentagongetMonthToDate(date)),
  (vitals: VitalsRecord, { date, goals }) => calculateMonthlyKpi(vitals, date, goals, usesPounds()),
);
export const getYearlyKpiData = calculatedLoad(
  ({ email, year }: YearQuestion) => EndpointTable.KPIYEAR + path(email, new Date(year).getFullYear()),
  (vitals: YearVitalsRecord, { year, goals }) => calculateYearlyyKpi(vitals, year, goals, usesPounds()),
);

interface DayQuestion extends Participant {
  date: AnyDate;
}

/** What was logged on a day; nothing when it can't be had, lest a lost connection look like an idle day. */
export async function getEODData({ email, date }: DayQuestion): Promise<ProgressRecord | undefined> {
  try {
    return await bodyOf(timeoutGetApiData(progressIn(email, pentagongetYesterdayStartandEndTime(date)), PATIENCE));
  } catch (error) {
    log(error);
    return undefined;
  }
}

/** A day's readings as they come: an empty list after a refusal, nothing without a reply. */
export async function getDailyCGMData({ email, date }: DayQuestion): Promise<VitalsRecord | [] | undefined> {
  try {
    const reply = await timeoutGetApiData(vitalsIn(email, pentagongetYesterdayStartandEndTime(date)), PATIENCE);
    return reply.status === 200 ? ((await reply.json()) as VitalsRecord) : [];
  } catch (error) {
    log(error);
    return undefined;
  }
}

/** The laboratory readings of a year, or nothing when they can't be had. */
export async function getYearlyHba1cAndLDLData(
  { email }: { email?: string },
  date: AnyDate,
): Promise<VitalsRecord | undefined> {
  try {
    return await bodyOf(timeoutGetApiData(vitalsIn(email ?? '', getYearToCurrentMomentTime(date)), PATIENCE));
  } catch (error) {
    log(error, 'get yearly progress tracker data Api Error');
    return undefined;
  }
}

/** The newest readings of one kind, newest first. */
export const getHealthDataBasedonCount = (email: string, count: number, kind: string) =>
  read(`${EndpointTable.KPIDWM}${path(email)}/-1/-1/${path(count, kind)}`);
