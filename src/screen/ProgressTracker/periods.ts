import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { getMonthToDate, getWeekStartandToDate, getYesterdayStartandEndTime } from '@/domain/dateWindows';
import type { DaySummary } from '@/domain/daySummary';
import {
  getDailyProgressTrackerData,
  getMonthlyProgressTrackerData,
  getWeeklyProgressTrackerData,
} from '@/services/requests/progress';
import { storeDailyProgressData, storeMonthlyProgressData, storeWeeklyProgressData } from '@/store/actions';
import { periodKey } from '@/shared/progress/figuresOf';
import type { Period } from './periodCards';

type Window = readonly [start: number, end: number];

function windowLabel([start, end]: Window) {
  const first = format(start, 'EEE, d MMM');
  return isSameDay(start, end) ? first : `${first} - ${format(end, 'EEE, d MMM')}`;
}

/** What tells the three periods apart. */
export const periods = {
  DAILY: {
    letter: 'D',
    title: 'Yesterday',
    load: getDailyProgressTrackerData,
    store: storeDailyProgressData,
    label: () => format(getYesterdayStartandEndTime()[0], 'EEE, d MMM yyyy'),
  },
  WEEKLY: {
    letter: 'W',
    title: 'Present Week to Date',
    load: getWeeklyProgressTrackerData,
    store: storeWeeklyProgressData,
    label: () => windowLabel(getWeekStartandToDate()),
  },
  MONTHLY: {
    letter: 'M',
    title: 'Present Month to Date',
    load: getMonthlyProgressTrackerData,
    store: storeMonthlyProgressData,
    label: () => windowLabel(getMonthToDate()),
  },
} as const;

/** The name under which somebody's figures of yesterday are remembered. */
export const yesterdayKey = (email: string) => periodKey(email, 'DAILY', new Date(getYesterdayStartandEndTime()[0]));

export const periodNames = Object.keys(periods) as Period[];

/** A loaded period with the dates it belongs to, so that figures never stand under other dates. */
export interface LoadedPeriod {
  label: string;
  summary: DaySummary;
}
