/** One value of a glucose sensor's memory: not yet in mg/dL, which only the server can work out. */
export interface SensorPoint {
  reading: number;
  /** UTC text. */
  time: string;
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
  values?: { trend: SensorPoint[]; history: SensorPoint[] };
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

/** The values of a ring with the times of their places, newest first. Records that are empty, or have no time, are left out. */
function pointsOf(
  dump: string,
  { index, start, records }: typeof trendRing,
  timeOf: (age: number) => number | undefined,
): SensorPoint[] {
  // The index names the oldest record.
  const oldest = byteAt(dump, index);
  return Array.from({ length: records }, (_, age) => {
    const record = (((oldest - 1 - age) % records) + records) % records;
    return { reading: wordAt(dump, start + record * RECORD), time: timeOf(age) };
  }).flatMap(({ reading, time }) =>
    reading > 0 && time !== undefined ? [{ reading, time: new Date(time).toISOString() }] : [],
  );
}

/**
 * Reads the memory of a glucose sensor, given as hexadecimal digits. With the start that an earlier read has
 * found, the same value gets the same time again, so that the server knows it and doesn't keep it twice.
 */
export function porcessSensorData(dump: string, now = Date.now(), knownStart = NaN): SensorScanResult {
  const minutesSinceStart = wordAt(dump, AGE);
  const trend = pointsOf(dump, trendRing, (age) => now - (age + 1) * MINUTE);
  const glucoseReading = trend[0]?.reading;
  if (Number.isNaN(minutesSinceStart) || glucoseReading === undefined) return { status: 'error' };

  const reckoned = Math.floor(now / MINUTE - minutesSinceStart) * MINUTE;
  const start = Math.abs(reckoned - knownStart) < SAME_SENSOR ? knownStart : reckoned;
  const settled = Math.floor((minutesSinceStart - UNSETTLED) / MINUTES_OF_QUARTER);
  const history = pointsOf(dump, historyRing, (age) =>
    age <= settled ? start + (settled - age) * QUARTER : undefined,
  );
  return {
    status: 'success',
    minutesSinceStart,
    glucoseReading,
    sensorStartTime: new Date(start).toISOString(),
    readAt: new Date(now).toISOString(),
    values: { trend, history },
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

interface GlucoseAdvice {
  line: string;
  more?: string;
}

const LOW =
  'If your sugar is lower than 80 mg/dL, please confirm with a glucometer. Have one of the following immediately - 3 glucose tablets or 120ml fruit juice or 1 tbsp. of sugar/Glucon-D. Please recheck after 15 minutes with your glucometer to ensure your sugar is above 80 mg/dL. Please contact your nearest hospital/emergency services if you continue to face discomfort.';
const HIGH =
  'If your sugar is higher than 180 mg/dL, please check it with a glucometer. Try having 2 glasses of water, a 15-minute walk, or check if you have missed your medications. Check again in 15 minutes.';

/** What a glucose value in mg/dL means for the person; nothing without a value. */
export function handleGlucoseText(value: number): GlucoseAdvice | undefined {
  if (!(value > 0)) return undefined;
  if (value <= 80) return { line: 'Looks like your glucose level is very low!', more: LOW };
  if (value <= 180) return { line: 'Looks like your glucose level is within range!' };
  if (value <= 300) return { line: 'Looks like your glucose level is high!', more: HIGH };
  return { line: 'Looks like your glucose level is very high!', more: HIGH };
}
