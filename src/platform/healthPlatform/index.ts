import type { Collected, HealthPlatform } from './types';

export type * from './types';

let collected: Collected = {};

/** A browser has no health platform: this is what a simulated one has collected. */
export function simulateHealthPlatform(data: Collected) {
  collected = data;
}

interface Timed {
  time?: string;
  startTime?: string;
  startDate?: string;
  endTime?: string;
}

/** The readings that lie in a window of time. */
function within<Reading extends Timed>(readings: Reading[] = [], startTime: string, endTime: string) {
  return readings.filter((reading) => {
    const time = Date.parse(reading.time ?? reading.startTime ?? reading.startDate ?? reading.endTime ?? '');
    return time >= Date.parse(startTime) && time <= Date.parse(endTime);
  });
}

export const healthPlatform: HealthPlatform = {
  askForAccess: async () => undefined,
  readRecords: async (kind, startTime, endTime) => within(collected.records?.[kind], startTime, endTime),
  readSamples: async (kind, startTime, endTime) => within(collected.samples?.[kind], startTime, endTime),
};
