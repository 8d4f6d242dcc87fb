import { zonedTime } from '../time/timeText';

/** One value of a glucose sensor's memory: not yet in mg/dL, which only the server can work out. */
interface SensorPoint {
  reading: number;
  /** UTC text. */
  time: string;
}

interface HistoryPoint extends SensorPoint {
  /** By the phone's clock: the quarter of an hour that lies so far back, and the same as `time`. */
  indianTime: string;
  indianTimeNewLogicBasedsensorStartTime: string;
}

export interface SensorScanResult {
  /** "activated" has just been started, "notStarted" still warms up. */
  status: 'success' | 'notStarted' | 'activated' | 'expired' | 'error';
  /** What the phone says of the tag; its id names the sensor. */
  info?: { id?: string };
  /** How long the sensor has been worn. */
  minutesSinceStart?: number;
  /** The newest value. */
  glucoseReading?: number;
  sensorStartTime?: string;
  /** When the sensor was read. */
  readAt?: string;
  /** Newest first: one value for each of the last minutes, and one for each quarter of an hour. */
  values?: {
    trend: SensorPoint[];
    history: HistoryPoint[];
    /** The oldest record of each ring. */
    currentIndex: number;
    historyIndex: number;
    /** By the phone's clock. */
    sensorStartTime: string;
  };
}

const MINUTE = 60_000;
const QUARTER = 15 * MINUTE;
/** The newest minutes are still being averaged in the sensor. */
const UNSETTLED = 19;
const MINUTES_OF_QUARTER = 15;
/** Two reads of one sensor disagree about its start by a minute or so; another sensor began days before or after. */
const SAME_SENSOR = 30 * MINUTE;

export const RECORD = 12;
/** Where the two rings of records stand in the dump, in digits. */
export const trendRing = { index: 4, start: 8, records: 16 };
export const historyRing = { index: 6, start: 200, records: 32 };
/** Where it stands how many minutes the sensor has been worn. */
export const AGE = 584;

const byteAt = (dump: string, digit: number) => Number.parseInt(dump.slice(digit, digit + 2), 16);
const wordAt = (dump: string, digit: number) => byteAt(dump, digit) + 256 * byteAt(dump, digit + 2);

/** The values of a ring as points of their places, newest first. Records that are empty, or have no point, are left out. */
function pointsOf<Point extends SensorPoint>(
  dump: string,
  { index, start, records }: typeof trendRing,
  pointOf: (reading: number, age: number) => Point | undefined,
): Point[] {
  // The index names the oldest record.
  const oldest = byteAt(dump, index);
  return Array.from({ length: records }, (_, age) => {
    const record = (((oldest - 1 - age) % records) + records) % records;
    const reading = wordAt(dump, start + record * RECORD);
    return reading > 0 ? pointOf(reading, age) : undefined;
  }).filter((point) => point !== undefined);
}

/**
 * Reads the memory of a glucose sensor, given as hexadecimal digits. With the start that an earlier read has
 * found, the same value gets the same time again, so that the server knows it and doesn't keep it twice.
 */
export function porcessSensorData(dump: string, now = Date.now(), knownStart = NaN): SensorScanResult {
  const minutesSinceStart = wordAt(dump, AGE);
  const trend = pointsOf(dump, trendRing, (reading, age) => ({
    reading,
    time: new Date(now - (age + 1) * MINUTE).toISOString(),
  }));
  const glucoseReading = trend[0]?.reading;
  if (Number.isNaN(minutesSinceStart) || glucoseReading === undefined) return { status: 'error' };

  const reckoned = Math.floor(now / MINUTE - minutesSinceStart) * MINUTE;
  const start = Math.abs(reckoned - knownStart) < SAME_SENSOR ? knownStart : reckoned;
  const settled = Math.floor((minutesSinceStart - UNSETTLED) / MINUTES_OF_QUARTER);
  const history = pointsOf(dump, historyRing, (reading, age): HistoryPoint | undefined => {
    const time = start + (settled - age) * QUARTER;
    return age > settled
      ? undefined
      : {
          reading,
          time: new Date(time).toISOString(),
          indianTime: zonedTime(Math.round(now / QUARTER - age - 1) * QUARTER),
          indianTimeNewLogicBasedsensorStartTime: zonedTime(time),
        };
  });
  return {
    status: 'success',
    minutesSinceStart,
    glucoseReading,
    sensorStartTime: new Date(start).toISOString(),
    readAt: new Date(now).toISOString(),
    values: {
      trend,
      history,
      currentIndex: byteAt(dump, trendRing.index),
      historyIndex: byteAt(dump, historyRing.index),
      sensorStartTime: zonedTime(start),
    },
  };
}

/** What a read of the sensor came to. */
export type SensorEvent =
  | { type: 'error'; data: number }
  /** Worn for so many minutes, too few for a value; `tag` names a sensor that this read has started. */
  | { type: 'initiated'; data: number; tag?: string }
  | { type: 'expired'; data: number }
  | { type: 'success'; data: SensorScanResult };

const WARM_UP = 60;
const LIFE = 20_640;

/** What a sensor that has been worn for so many minutes can do. */
export function statusAfter(minutes: number): 'notStarted' | 'success' | 'expired' {
  if (minutes < WARM_UP) return 'notStarted';
  return minutes < LIFE ? 'success' : 'expired';
}

/** Judges a complete read; nothing for one that says nothing about the sensor. */
export function judgeSensorDump(dump: string, now?: number, knownStart?: number): SensorEvent | undefined {
  const data = dump === '' ? undefined : porcessSensorData(dump, now, knownStart);
  const minutes = data?.minutesSinceStart ?? 0;
  if (!data || minutes <= 0) return undefined;
  const status = statusAfter(minutes);
  if (status === 'success') return { type: 'success', data };
  return { type: status === 'expired' ? 'expired' : 'initiated', data: minutes };
}

/** What a scan that the person has asked for came to. */
export function judgeScan(scan: SensorScanResult): SensorEvent {
  const minutes = scan.minutesSinceStart ?? 0;
  switch (scan.status) {
    case 'success':
      return { type: 'success', data: scan };
    case 'activated':
      return { type: 'initiated', data: 0, tag: scan.info?.id ?? '' };
    case 'notStarted':
      return { type: 'initiated', data: minutes };
    case 'expired':
      return { type: 'expired', data: minutes };
    case 'error':
      return { type: 'error', data: 0 };
  }
}

const BLOCKS = 40;

/** A read that broke off, by the number of memory blocks it got. */
export function judgeBlockCount(count: number | string): SensorEvent | undefined {
  const blocks = Math.trunc(Number(count));
  return blocks >= 1 && blocks < BLOCKS ? { type: 'error', data: blocks } : undefined;
}
