import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { isSameDay } from 'date-fns/isSameDay';
import { isSameWeek } from 'date-fns/isSameWeek';
import { startOfDay } from 'date-fns/startOfDay';
import { calculateDailyData, checkSources, sleepDataGroup } from './daySummary';
import type { DaySummary } from './daySummary';
import { keptAt } from './dayMarks';
import type { DayMark } from './dayMarks';
import type { PlanGoals } from './planGoals';
import { DATA_SOURCES } from './sources';
import type { ProgressRecord } from '../records/progress';

/** The device that the participant wants each kind of figure from; empty counts as typed in by hand. */
interface PreferredSources {
  sleep: string;
  fitness: string;
}

const readAs = (source: string) => source.trim() || 'manual';

/** Whether the participant may type this figure, or a linked device delivers it. */
export const isTypedByHand = (source: string) => readAs(source).toLowerCase() === 'manual';

interface SummarisedDay {
  summary: DaySummary;
  sleepLogged: boolean;
  bedTime: Date;
  wakeTime: Date;
  stepsLogged: boolean;
  steps: number;
  foodLogged: boolean;
  calories: number;
}

/** What the end-of-day summary shows of a day's record before the participant changes anything. */
export function summariseDay(
  record: ProgressRecord,
  day: Date,
  sources: PreferredSources,
  goals: PlanGoals,
): SummarisedDay {
  const summary = calculateDailyData(record, goals);
  const has = (list: unknown[] | null | undefined) => (list ?? []).length > 0;
  const [night] = has(record.sleepData) ? sleepDataGroup(record.sleepData ?? []) : [];
  const sleepLogged = night !== undefined && checkSources(readAs(sources.sleep), summary.sleepSource);
  const stepsLogged = has(record.steps) && checkSources(readAs(sources.fitness), summary.stepsSource);
  const midnight = startOfDay(day);
  const at = (date: Date, hour: number) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), hour);
  return {
    summary,
    sleepLogged,
    bedTime: sleepLogged ? new Date(night.sleepTime) : at(addDays(midnight, -1), 23),
    wakeTime: sleepLogged ? new Date(night.wakeupTime) : at(midnight, 7),
    stepsLogged,
    steps: stepsLogged ? summary.StepsWalked : 0,
    foodLogged: summary.consumedDietCal > 0,
    calories: summary.consumedDietCal,
  };
}

export type EndOfDaySection = 'sleep' | 'steps' | 'selfmedication' | 'selftest';

/** What the server is told of a day; it takes over the section named by `type`. */
export interface EndOfDayRecord {
  id: number;
  email: string;
  time: string;
  medication: DayMark[];
  test: DayMark[];
  stepsTaken: number;
  calories: number;
  day: string;
  /** True for a day outside the present week, Monday to Sunday. */
  previous: boolean;
  sleepData: { bedTime: string; wakeupTime: string };
  name: string;
  token: string;
  type: EndOfDaySection;
}

type Typed = Pick<EndOfDayRecord, 'email' | 'medication' | 'test' | 'stepsTaken' | 'calories' | 'token' | 'type'> & {
  bedTime: Date;
  wakeTime: Date;
  person: { firstName?: string | null; middleName?: string | null; lastName?: string | null };
};

export function endOfDayRecord(
  day: Date,
  { bedTime, wakeTime, person, ...typed }: Typed,
  now = new Date(),
): EndOfDayRecord {
  return {
    id: Math.floor(Math.random() * 999_999) + 1,
    email: typed.email,
    time: (isSameDay(day, now) ? now : startOfDay(day)).toISOString(),
    medication: typed.medication,
    test: typed.test,
    stepsTaken: typed.stepsTaken,
    calories: typed.calories,
    day: format(day, 'EEEE'),
    previous: !isSameWeek(day, now, { weekStartsOn: 1 }),
    sleepData: { bedTime: bedTime.toISOString(), wakeupTime: wakeTime.toISOString() },
    name: `${person.firstName || 'Tavo User'}${person.middleName ?? ''} ${person.lastName ?? ''}`,
    token: typed.token,
    type: typed.type,
  };
}

/** A day's record with a section that was saved since it came. */
export function withSaved(record: ProgressRecord, sent: EndOfDayRecord): ProgressRecord {
  const { sleepData, time, stepsTaken, medication, test } = sent;
  const src = DATA_SOURCES.MANUAL;
  const isDone = ({ status }: DayMark) => status === 'Taken';
  switch (sent.type) {
    case 'sleep':
      return { ...record, sleepData: [{ sleepTime: sleepData.bedTime, wakeupTime: sleepData.wakeupTime, src }] };
    case 'steps':
      return { ...record, steps: [{ time, stepsTaken, src }] };
    case 'selfmedication':
      return {
        ...record,
        medication: medication.map((mark) => ({ ...mark, time: keptAt(mark), adherence: isDone(mark) })),
      };
    case 'selftest':
      return {
        ...record,
        tests: test.map((mark) => ({
          ...mark,
          testType: mark.testType ?? undefined,
          date: keptAt(mark),
          status: isDone(mark),
        })),
      };
  }
}

const DAY = 24 * 60 * 60 * 1000;

/** Why a night can't be saved as typed for the day on which it ended; empty when it can. */
export function sleepProblem(bedTime: Date, wakeTime: Date, now = new Date(), day = now): string {
  if (wakeTime <= bedTime) return 'The wake up time must be later than the sleep time.';
  if (wakeTime > now) return "The wake up time can't be in the future.";
  if (!isSameDay(wakeTime, day)) return `The wake up time must be on ${format(day, 'EEEE, d MMMM')}.`;
  if (wakeTime.getTime() - bedTime.getTime() >= DAY) return 'A night must be shorter than a day.';
  return '';
}
