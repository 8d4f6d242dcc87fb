import type { Weighing } from '../records/progress';
import { groupByDate, hasWeight, sortByDate } from './weighings';

/** What a row of the history opens: a weighing and the one that it is compared with. */
export interface Comparison {
  weighing: Weighing;
  before?: Weighing;
}

export type HistoryRow =
  | { kind: 'day'; key: string; time: Weighing['time']; opens?: Comparison }
  | { kind: 'weighing'; key: string; weighing: Weighing; opens?: Comparison };

/**
 * The rows of a history, newest first. A day stands for its newest weighing and is compared with the
 * next older day; a single weighing is compared with the one just before it.
 */
export function historyRows(weighings: readonly Weighing[]): HistoryRow[] {
  const sorted = sortByDate([...weighings]);
  const weights = sorted.filter(hasWeight);
  const before = new Map(weights.map((weighing, place) => [weighing, weights[place + 1]]));
  const days = [...groupByDate(sorted)].map(([day, entries]) => ({ day, entries, newest: entries.find(hasWeight) }));
  const weighedDays = days.flatMap(({ newest }) => newest ?? []);
  const dayBefore = new Map(weighedDays.map((newest, place) => [newest, weighedDays[place + 1]]));

  return days.flatMap(({ day, entries, newest }): HistoryRow[] => {
    const older = newest && dayBefore.get(newest);
    return [
      { kind: 'day', key: day, time: entries[0]?.time, opens: older && { weighing: newest, before: older } },
      ...entries.map((weighing, place) => ({
        kind: 'weighing' as const,
        key: `${day} ${place}`,
        weighing,
        opens: hasWeight(weighing) ? { weighing, before: before.get(weighing) } : undefined,
      })),
    ];
  });
}
