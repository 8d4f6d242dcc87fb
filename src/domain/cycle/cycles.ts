import { format } from 'date-fns/format';
import type { PeriodCycle, PeriodDayLog, PeriodTrackerRecord } from '../records/cycles';

// Days are texts, "2026-03-05", and are compared as such: that holds in every time zone.

type Cycle = PeriodCycle | null | undefined;

/** The calendar day of a time, by the phone's own clock. */
export const isoDate = (time: Date | number) => format(time, 'yyyy-MM-dd');

const DAY = 86_400_000;

export const getDaysDiffDays = (from: string, to: string) => Math.floor((Date.parse(to) - Date.parse(from)) / DAY);

const lies = (day: string, from: string | null | undefined, to: string | null | undefined) =>
  Boolean(from && to && from <= day && day <= to);

/** Both ends count. */
export const isPeriodDay = (day: string, cycle: Cycle) => lies(day, cycle?.periodStartDate, cycle?.periodEndDate);

/** Whether a period of the list goes on before and after the day. */
export const isPastPeriodDay = (day: string, cycles: readonly PeriodCycle[] | null | undefined) =>
  (cycles ?? []).some(
    (cycle) => isPeriodDay(day, cycle) && day !== cycle.periodStartDate && day !== cycle.periodEndDate,
  );

/** An ovulation comes so many days before the next period; a shorter cycle has none. */
export const AFTER_OVULATION = 14;

/** Without the ovulation that a cycle is too short for, as where a start was marked twice. */
export const plausibleCycle = (cycle: PeriodCycle): PeriodCycle =>
  (cycle.cycleLength ?? Infinity) > AFTER_OVULATION
    ? cycle
    : { ...cycle, ovulationDate: null, fertileWindowStartDate: null, fertileWindowEndDate: null };

export const inFertileWindow = (day: string, cycle: Cycle) =>
  lies(day, cycle?.fertileWindowStartDate, cycle?.fertileWindowEndDate);

export const isOvulationDay = (day: string, cycle: Cycle) => cycle?.ovulationDate === day;

/** Neither the day on which the cycle starts nor that of the next start counts. */
export function checkIfDateIsINCurrentCycle({ periodStartDate, cycleLength }: PeriodCycle, day: string) {
  if (!periodStartDate || !cycleLength) return false;
  const gone = getDaysDiffDays(periodStartDate, day);
  return gone > 0 && gone < cycleLength;
}

/** Whether sexual activity was noted on the day. */
export const checkIfInRangeData = (logs: readonly PeriodDayLog[], day: string) =>
  logs.some(({ selectedDate, intimacy }) => intimacy === true && selectedDate === day);

/**
 * Groups all cycles around the running one: the latest that the person marked and that no other has
 * followed. The server groups them around the day that it was asked for.
 */
export function formatPeriodTrackerData(cycles: PeriodTrackerRecord): PeriodTrackerRecord {
  const { pastPeriodCycles, currentPeriodCycle, futurePeriodCycles } = cycles;
  if (!pastPeriodCycles || !futurePeriodCycles) {
    return { ...cycles, pastPeriodCycles: [], currentPeriodCycle: undefined, futurePeriodCycles: [] };
  }
  const all = [...pastPeriodCycles, currentPeriodCycle, ...futurePeriodCycles];
  const open = all.filter((cycle) => cycle?.isActualPeriodStartDate === true && cycle.isActualCycleLength === false);
  const running = open.at(-1) ?? all[0] ?? null;
  const start = running?.periodStartDate;
  const startingWhere = (fits: (other: string, start: string) => boolean) =>
    all.filter((cycle): cycle is PeriodCycle =>
      Boolean(start && cycle?.periodStartDate && fits(cycle.periodStartDate, start)),
    );
  return {
    ...cycles,
    pastPeriodCycles: startingWhere((other, own) => other < own),
    currentPeriodCycle: running,
    futurePeriodCycles: startingWhere((other, own) => other > own),
  };
}

export type DayClass = 'period' | 'predicted' | 'ovulation' | 'fertile' | 'intimate' | 'today' | 'selected';

export interface DayFacts {
  /** Regrouped around the running cycle; empty until they are there. */
  markedDates: PeriodTrackerRecord;
  dateWiseHealthRange?: readonly PeriodDayLog[];
  selectedDate: string;
  today: string;
}

/** What a day is in a strip or a month of days. The day of ovulation isn't called fertile beside that. */
export function dayClasses(day: string, facts: DayFacts): DayClass[] {
  const { pastPeriodCycles, currentPeriodCycle, futurePeriodCycles } = facts.markedDates;
  const begun = [...(pastPeriodCycles ?? []), currentPeriodCycle];
  const expected = futurePeriodCycles ?? [];
  const all = [...begun, ...expected];
  const ovulation = all.some((cycle) => isOvulationDay(day, cycle));
  const classes: Record<DayClass, boolean> = {
    period: begun.some((cycle) => isPeriodDay(day, cycle)),
    predicted: expected.some((cycle) => isPeriodDay(day, cycle)),
    ovulation,
    fertile: !ovulation && all.some((cycle) => inFertileWindow(day, cycle)),
    intimate: checkIfInRangeData(facts.dateWiseHealthRange ?? [], day),
    today: day === facts.today,
    selected: day === facts.selectedDate,
  };
  return (Object.keys(classes) as DayClass[]).filter((name) => classes[name]);
}

/** Whether a set of cycles has one that the person marked. */
export const hasMarkedCycle = ({ pastPeriodCycles, currentPeriodCycle, futurePeriodCycles }: PeriodTrackerRecord) =>
  [...(pastPeriodCycles ?? []), currentPeriodCycle, ...(futurePeriodCycles ?? [])].some(
    (cycle) => cycle?.isActualPeriodStartDate === true,
  );

export const createNumberArray = (from: number, to: number) =>
  Array.from({ length: Math.max(to - from + 1, 0) }, (_, place) => from + place);
