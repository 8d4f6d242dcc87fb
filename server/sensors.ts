import { instantOf } from '@/domain/time/dateWindows';
import type { ConnectedDeviceRecord, SensorReadingBatch } from '@/services/records';
import type { Person } from './people';
import { measuredAt } from './readings';
import { keepInOrder } from './timeline';

const MINUTE = 60_000;
/** How long a glucose sensor lasts. */
const LIFE = 20_640 * MINUTE;

/** What a sensor's own value is in mg/dL. */
export const milligrams = (rawValue: number) => Math.round(rawValue / 8.5);

/** The glucose sensor that the person has registered last; 1 stands for a running one. */
export function sensorOf({ devices }: Person) {
  const sensor = devices.filter(({ deviceType }) => deviceType === 'TOLVIX').at(-1);
  if (!sensor) return null;
  const age = Date.now() - Date.parse(sensor.deviceActivationDate ?? '');
  return { ...sensor, deviceStatus: sensor.status === 1 && age < LIFE ? 1 : 0 };
}

export const registered = (device: ConnectedDeviceRecord): Person['devices'][number] => ({
  ...device,
  deviceActivationDate: device.deviceActivationDate ?? new Date().toISOString(),
  status: 1,
});

/** Where the glucose is going, from its change over a quarter of an hour. */
export function directionOf({ currentBloodGlucosevalue, history }: SensorReadingBatch): string {
  const before = history[0]?.rawValue ?? currentBloodGlucosevalue;
  const change = milligrams(currentBloodGlucosevalue) - milligrams(before);
  if (change >= 15) return 'RisingQuickly';
  if (change >= 6) return 'Rising';
  if (change > -6) return 'ChangingSlowly';
  return change > -15 ? 'Falling' : 'FallingQuickly';
}

/** Keeps what a sensor held. Two reads date the same quarter of an hour up to a minute apart. */
export function keepSensorReadings({ history }: Person, readings: SensorReadingBatch['history']) {
  const known = history.glucose.filter(({ src }) => src === 'nfc').map(({ time }) => instantOf(time));
  const dated = readings.map((reading) => ({ ...reading, time: measuredAt(reading.date) }));
  for (const { rawValue, testType, date, time } of dated) {
    if (known.some((other) => Math.abs(other - time) <= MINUTE)) continue;
    known.push(time);
    keepInOrder(history.glucose, { time: date, testType, reading: milligrams(rawValue), src: 'nfc' });
  }
}
