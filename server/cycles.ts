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

/** How many cycles are told ahead. */
const AHEAD = 3;

const daysBetween = (from: string, to: string) => Math.round((Date.parse(to) - Date.parse(from)) / 86_400_000);

/** The noted cycles and the coming ones, with the selected date's between its past and its future. */
export function cyclesOf({ profile, cycles }: Person, selectedDate: string): PeriodTrackerRecord {
  const { periods, cycleLength, periodLasts } = cycles;
  const cycle = (start: string, length: number, facts: Omit<PeriodCycle, 'periodStartDate'>) => {
    const ovulationDate = daysLater(start, length - 14);
    return {
      periodStartDate: start,
      periodEndDate: daysLater(start, periodLasts - 1),
      cycleLength: length,
      periodLasts,
      ovulationDate,
      fertileWindowStartDate: daysLater(ovulationDate, -5),
      fertileWindowEndDate: daysLater(ovulationDate, 1),
      isActualPeriodStartDate: false,
      isActualPeriodEndDate: false,
      isActualCycleLength: false,
      ...facts,
    };
  };
  const noted = periods.map(({ start, end }, place) => {
    const next = periods[place + 1]?.start;
    return cycle(start, next ? daysBetween(start, next) : cycleLength, {
      isActualPeriodStartDate: true,
      isActualCycleLength: next !== undefined,
      ...(end && { periodEndDate: end, isActualPeriodEndDate: true }),
    });
  });
  const last = periods.at(-1)?.start;
  const expected = last
    ? Array.from({ length: AHEAD }, (_, place) => cycle(daysLater(last, cycleLength * (place + 1)), cycleLength, {}))
    : [];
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
