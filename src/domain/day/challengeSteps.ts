import { isSameDay } from 'date-fns/isSameDay';
import { instantOf, type AnyDate } from '../time/dateWindows';
import { timeText } from '../time/timeText';

export interface StepTargets {
  /** "2026-03-05" */
  challangeDays?: string[] | null;
  /** One for each of the days. */
  dailyStepTarget?: number[] | null;
  /** Of every other day. */
  dailyStepMinCount?: number;
}

/** The steps of one day, all its records together. */
export interface StepDayRecord {
  date: AnyDate;
  stepsTaken: string | number;
}

const dateOf = (date: AnyDate) => timeText(date, 'yyyy-MM-dd');
const countOf = ({ stepsTaken }: StepDayRecord) => Number.parseInt(String(stepsTaken), 10);

function targetOn(date: string, { challangeDays, dailyStepTarget, dailyStepMinCount = 0 }: StepTargets): number {
  return dailyStepTarget?.[(challangeDays ?? []).indexOf(date)] ?? dailyStepMinCount;
}

type StepStatus = 'failed' | 'inProgress' | 'reached';

/** How a challenge goes by its days. Today can't fail yet, and a day without a count never does. */
export function stepStatus(days: readonly StepDayRecord[], targets: StepTargets, now = new Date()): StepStatus {
  const hasFailed = days.some(
    (day) => !isSameDay(instantOf(day.date), now) && countOf(day) < targetOn(dateOf(day.date), targets),
  );
  if (hasFailed) return 'failed';
  return targets.challangeDays?.includes(dateOf(now)) ? 'inProgress' : 'reached';
}

/** One day in words, and which mark stands beside it. */
export function judgedDay(day: StepDayRecord, targets: StepTargets, now = new Date()) {
  const count = countOf(day);
  const isToday = isSameDay(instantOf(day.date), now);
  if (count && count >= targetOn(dateOf(day.date), targets)) return { text: 'Completed!', mark: 'done' } as const;
  return {
    text: count && isToday ? 'Steps in Progress' : 'Steps Incomplete',
    mark: isToday ? 'running' : 'missed',
  } as const;
}
