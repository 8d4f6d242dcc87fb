import type { SensorScanResult } from '@/domain/sensor/sensorDump';
import { storage } from '@/platform/storage';

const START = 'sensorStart';

/** When the sensor began, as the first read has found: later ones then give the same value the same time. */
export const sensorStart = {
  async known(): Promise<number | undefined> {
    const start = await storage.getItem(START).catch(() => null);
    return start === null ? undefined : Date.parse(start);
  },
  keep: ({ sensorStartTime = '' }: SensorScanResult) => storage.setItem(START, sensorStartTime).catch(() => undefined),
};
