import { AFTER_OVULATION } from '@/domain/cycle/cycles';
import type { PeriodCycle, PeriodTrackerRecord } from '@/services/records';
import { daysLater } from './days';
import type { Person } from './people';

/** What a participant noted of the own cycle. Dates are "YYYY-MM-DD". */
export interface NotedCycles {
  /** In the order in which they began. */
  periods: { start: string; end?: string }[];
  cycleLength: number;
  periodLasts: number;
}

export const noCycles = (): NotedCycles => ({ periods: [], cycleLength: 28, periodLasts: 5 });

const YEAR = 365;

const daysBetween = (from: string, to: string) => Math.round((Date.parse(to) - Date.parse(from)) / 86_400_000);

/** The last day of a period, as far as it is known or can be expected. */
function endOf({ periods, periodLasts }: NotedCycles, place: number): string {
  const { start = '', end } = periods[place] ?? {};
  const next = periods[place + 1]?.start;
  const expected = daysLater(start, periodLasts - 1);
  return end ?? (next && next <= expected ? daysLater(next, -1) : expected);
}

/** The start of the noted period that goes on over a day on which it didn't begin. */
export const periodOver = (cycles: NotedCycles, day: string) =>
  cycles.periods.find(({ start }, place) => start < day && day <= endOf(cycles, place))?.start;

/** Notes the start of a period. Where the bleeding would last until the next one, that one began on this day. */
export function beginPeriod({ periods, periodLasts }: NotedCycles, start: string) {
  const next = periods.find((one) => one.start >= start);
  if (next && next.start <= daysLater(start, periodLasts)) next.start = start;
  else periods.push({ start });
  periods.sort((one, other) => one.start.localeCompare(other.start));
}

/**
 * The noted cycles and the coming ones, with the selected date's between its past and its future. They
 * are told for a year ahead, and always one beyond the selected date.
 */
export function cyclesOf({ profile, cycles }: Person, selectedDate: string, today: string): PeriodTrackerRecord {
  const { periods, cycleLength, periodLasts } = cycles;
  const cycle = (start: string, length: number, facts: Omit<PeriodCycle, 'periodStartDate'>) => {
    const ovulation = length - AFTER_OVULATION;
    return {
      periodStartDate: start,
      periodEndDate: daysLater(start, periodLasts - 1),
      cycleLength: length,
      periodLasts,
      ovulationDate: ovulation > 0 ? daysLater(start, ovulation) : null,
      fertileWindowStartDate: ovulation > 0 ? daysLater(start, Math.max(ovulation - 5, 0)) : null,
      fertileWindowEndDate: ovulation > 0 ? daysLater(start, ovulation + 1) : null,
      isActualPeriodStartDate: false,
      isActualPeriodEndDate: false,
      isActualCycleLength: false,
      ...facts,
    };
  };
  const noted = periods.map(({ start, end }, place) => {
    const next = periods[place + 1]?.start;
    return cycle(start, next ? daysBetween(start, next) : cycleLength, {
      periodEndDate: endOf(cycles, place),
      isActualPeriodStartDate: true,
      isActualPeriodEndDate: end !== undefined,
      isActualCycleLength: next !== undefined,
    });
  });

  const expected: ReturnType<typeof cycle>[] = [];
  const yearAhead = daysLater(today, YEAR);
  const until = selectedDate > yearAhead ? selectedDate : yearAhead;
  let latest = periods.at(-1)?.start;
  while (latest && latest <= until) {
    latest = daysLater(latest, cycleLength);
    expected.push(cycle(latest, cycleLength, {}));
  }

  const all = [...noted, ...expected];
  const running = all.findLastIndex(({ periodStartDate }) => periodStartDate <= selectedDate);
  return {
    participantId: profile.id,
    selectedDate,
    pastPeriodCycles: all.slice(0, Math.max(running, 0)),
    currentPeriodCycle: all[running] ?? null,
    futurePeriodCycles: all.slice(running + 1),
  };
}
