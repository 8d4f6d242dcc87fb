import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { getMonthToDate, getWeekStartandToDate, getYesterdayStartandEndTime } from '@/domain/time/dateWindows';
import {
  getDailyProgressTrackerData,
  getMonthlyProgressTrackerData,
  getWeeklyProgressTrackerData,
} from '@/services/requests/progress';
import { storeDailyProgressData, storeMonthlyProgressData, storeWeeklyProgressData } from '@/store/actions';
import { periodKey } from '@/shared/progress/figuresOf';
import type { ProgressPeriod } from './periodCards';

type Window = readonly [start: number, end: number];

function windowLabel([start, end]: Window) {
  const first = format(start, 'EEE, d MMM');
  return isSameDay(start, end) ? first : `${first} - ${format(end, 'EEE, d MMM')}`;
}

/** What tells the three periods apart, and where the store keeps the figures of each. */
export const periods = {
  DAILY: {
    letter: 'D',
    title: 'Yesterday',
    load: getDailyProgressTrackerData,
    store: storeDailyProgressData,
    kept: 'DailyProgressTrackerData',
    key: (email: string) => periodKey(email, 'DAILY', new Date(getYesterdayStartandEndTime()[0])),
    label: () => format(getYesterdayStartandEndTime()[0], 'EEE, d MMM yyyy'),
  },
  WEEKLY: {
    letter: 'W',
    title: 'Present Week to Date',
    load: getWeeklyProgressTrackerData,
    store: storeWeeklyProgressData,
    kept: 'WeeklyProgressTrackerData',
    key: (email: string) => `${email}/${windowLabel(getWeekStartandToDate())}`,
    label: () => windowLabel(getWeekStartandToDate()),
  },
  MONTHLY: {
    letter: 'M',
    title: 'Present Month to Date',
    load: getMonthlyProgressTrackerData,
    store: storeMonthlyProgressData,
    kept: 'MonthlyProgressTrackerData',
    key: (email: string) => `${email}/${windowLabel(getMonthToDate())}`,
    label: () => windowLabel(getMonthToDate()),
  },
} as const;

export const periodNames = Object.keys(periods) as ProgressPeriod[];
