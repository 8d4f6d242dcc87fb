import { AGE, historyRing, RECORD, trendRing } from './sensorDump';

const DIGITS = 640;
/** What the local server takes for one mg/dL. */
const RAW = 8.5;

const word = (value: number) => [value % 256, Math.floor(value / 256) % 256];
const hex = (bytes: readonly number[]) => bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('');

/** The memory of a sensor that has been worn for so many minutes, the present value last. */
export function memoryOf(minutes: number, milligrams: number): string {
  const digits = Array.from({ length: DIGITS }, () => '0');
  const write = (place: number, bytes: number[]) => digits.splice(place, bytes.length * 2, ...hex(bytes));
  const raw = (age: number) => Math.round((milligrams + 12 * Math.sin(age / 4)) * RAW);
  for (let age = 0; age < trendRing.records; age += 1) {
    write(trendRing.start + (trendRing.records - 1 - age) * RECORD, word(raw(age / 15)));
  }
  const quarters = Math.min(Math.floor(minutes / 15), historyRing.records);
  for (let age = 0; age < quarters; age += 1) {
    write(historyRing.start + (historyRing.records - 1 - age) * RECORD, word(raw(age + 1)));
  }
  write(AGE, word(minutes));
  return digits.join('');
}
