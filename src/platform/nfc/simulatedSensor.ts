import { AGE, historyRing, RECORD, trendRing } from '@/domain/sensorDump';
import type { Exchange } from '@/domain/sensorReader';
import { FIRST_BLOCK } from '@/domain/sensorReader';
import { simulated } from '../simulated';

const DIGITS = 640;
const PAUSE = 20;
/** What the local server takes for one mg/dL. */
const RAW = 8.5;

const word = (value: number) => [value % 256, Math.floor(value / 256) % 256];
const hex = (bytes: readonly number[]) => bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('');

/** When the sensor on the simulated arm was started, in epoch milliseconds; nothing for a new one. */
let startedAt: number | undefined;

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

/** Minutes since the start of the sensor that the address names ("?sensor=5000"). */
function minutesWorn(): number | undefined {
  const wanted = simulated('sensor');
  if (wanted === 'new') return startedAt === undefined ? undefined : Math.floor((Date.now() - startedAt) / 60_000);
  return Number.parseInt(wanted ?? '', 10) || 5000;
}

export const simulatedMemory = () => memoryOf(minutesWorn() ?? 0, Number(simulated('glucose') ?? 112));

/** Answers frames as a sensor does. */
export const simulatedExchange: Exchange = async ([, command = 0, ...data]) => {
  await new Promise((resolve) => setTimeout(resolve, PAUSE));
  if (command === 0xa1) return minutesWorn() === undefined ? [0, 0, 0, 0, 0, 0, 0] : [0, 0, 0, 0, 0, 1, 0];
  if (command === 0xa0) {
    startedAt = Date.now();
    return [0];
  }
  const block = (data[0] ?? 0) - FIRST_BLOCK;
  if (simulated('sensor') === 'lost' && block > 10) throw new Error('The sensor is out of reach.');
  const digits = simulatedMemory().slice(block * 16, block * 16 + 16);
  return [0, ...(digits.match(/../g) ?? []).map((pair) => Number.parseInt(pair, 16))];
};
