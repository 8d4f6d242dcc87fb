import { simulated } from '../simulated';
import type { Collected, HealthPlatform } from './types';

export type * from './types';

let collected: Collected | undefined;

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

/** What the address says of the platform ("?health=missing"); without it the phone has measured a few days. */
const state = () => simulated('health');

async function measured(): Promise<Collected> {
  if (collected) return collected;
  if (state() === 'empty') return {};
  const { fewDays } = await import('./simulatedDays');
  return fewDays(new Date());
}

export const healthPlatform: HealthPlatform = {
  availability: async () => {
    const said = state();
    return said === 'missing' || said === 'outdated' ? said : 'available';
  },
  askForAccess: async () => {
    if (state() === 'refused') throw new Error('The person has refused.');
  },
  readRecords: async (kind, startTime, endTime) => within((await measured()).records?.[kind], startTime, endTime),
  readSamples: async (kind, startTime, endTime) => within((await measured()).samples?.[kind], startTime, endTime),
};
