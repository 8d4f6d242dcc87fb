import { checkIfDateIsINCurrentCycle, getDaysDiffDays, isPastPeriodDay, isPeriodDay } from './cycles';
import type { PeriodCycle, PeriodTrackerRecord } from '../records/cycles';

/** The most days of bleeding that the set-up takes. */
export const LONGEST_PERIOD = 15;

/** The two rows with which a period's start and end are marked, and their switches. */
interface MarkingRows {
  startShown: boolean;
  startOn: boolean;
  endShown: boolean;
  endOn: boolean;
}

export const firstRows: MarkingRows = { startShown: true, startOn: false, endShown: true, endOn: false };

const startRow = (startOn: boolean) => ({ startShown: true, startOn, endShown: false });
const endRow = (endOn: boolean) => ({ startShown: false, endShown: true, endOn });

function changedRows(day: string, cycles: PeriodTrackerRecord, marked: PeriodTrackerRecord): Partial<MarkingRows> {
  const current = cycles.currentPeriodCycle;
  if (!current) return startRow(false);
  const { periodStartDate, periodEndDate, isActualPeriodStartDate: begun, isActualPeriodEndDate: ended } = current;
  const isStart = day === periodStartDate;
  const isEnd = day === periodEndDate;

  if (marked.pastPeriodCycles?.some((cycle) => cycle.periodStartDate === periodStartDate)) {
    if (isStart) return startRow(true);
    if (ended !== true) return endRow(false);
    return isEnd ? endRow(true) : startRow(false);
  }
  if (typeof begun !== 'boolean') return startRow(false);
  if (!begun) {
    const lastHasEnded = marked.currentPeriodCycle?.isActualPeriodEndDate === true;
    return lastHasEnded ? startRow(false) : { ...endRow(false), startOn: false };
  }
  if (typeof ended !== 'boolean') return {};
  const bleeds = isPeriodDay(day, current);
  if (!ended) return bleeds && isStart ? { ...startRow(true), endOn: false } : endRow(false);
  if (!bleeds) return { ...startRow(false), endOn: false };
  if (isStart) return startRow(true);
  return isEnd ? endRow(true) : { startShown: false, startOn: false, endShown: false };
}

/**
 * What can be marked on a day: the start of a period or the end of the last one; on a marked start or
 * end its switch is on. It goes by the cycles as the server groups them for the day, and by all cycles
 * around the running one.
 */
export const calculateToggle = (
  before: MarkingRows,
  day: string,
  cycles: PeriodTrackerRecord,
  marked: PeriodTrackerRecord,
): MarkingRows => ({ ...before, ...changedRows(day, cycles, marked) });

/** Nothing is marked on days to come, nor in the midst of a past period once the current one has ended. */
export const canMark = (day: string, today: string, cycles: PeriodTrackerRecord, marked: PeriodTrackerRecord) =>
  day <= today &&
  !(isPastPeriodDay(day, marked.pastPeriodCycles) && cycles.currentPeriodCycle?.isActualPeriodEndDate === true);

/** The period whose end can be marked on a day: in a cycle that is only expected, that of the running one. */
export function periodToEnd(cycles: PeriodTrackerRecord, marked: PeriodTrackerRecord): PeriodCycle | undefined {
  const current = cycles.currentPeriodCycle;
  return (current?.isActualPeriodStartDate === false ? marked.currentPeriodCycle : current) ?? undefined;
}

/** Whether a period can have gone on until a day. A later end was forgotten, and somebody has to say when it was. */
export const canEndOn = (day: string, period: PeriodCycle) =>
  checkIfDateIsINCurrentCycle(period, day) && getDaysDiffDays(period.periodStartDate ?? day, day) < LONGEST_PERIOD;
