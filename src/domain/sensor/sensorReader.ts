import { AGE, porcessSensorData, statusAfter } from './sensorDump';
import type { SensorScanResult } from './sensorDump';

/** Sends one raw frame to the sensor; the reply begins with its flags. */
export type Exchange = (frame: readonly number[]) => Promise<number[]>;

const HIGH_RATE = 0x02;
const MAKER = 0x07;
const STATUS = [HIGH_RATE, 0xa1, MAKER];
const ACTIVATE = [HIGH_RATE, 0xa0, MAKER];
const readBlock = (block: number) => [HIGH_RATE, 0x20, block];

export const FIRST_BLOCK = 3;
export const BLOCKS = 38;
const BLOCK_BYTES = 8;
const DUMP_DIGITS = 640;

/** Two digits for each byte, as the sensor's memory is written down. */
export const byteToHex = (bytes: readonly number[]) =>
  bytes.map((byte) => (((byte % 256) + 256) % 256).toString(16).toUpperCase().padStart(2, '0')).join('');

const saysError = ([flags = 0]: readonly number[]) => (flags & 1) === 1;

async function isStarted(exchange: Exchange): Promise<boolean> {
  const reply = await exchange(STATUS);
  if (saysError(reply)) throw new Error('The sensor does not say how it is.');
  return reply[5] !== 0 || reply[6] !== 0;
}

/** Reads the sensor's memory, block after block. `onBlock` hears how many have come. */
export async function readMemory(exchange: Exchange, onBlock?: (count: number) => void): Promise<string> {
  let dump = '';
  for (let place = 0; place < BLOCKS; place += 1) {
    const reply = await exchange(readBlock(FIRST_BLOCK + place));
    if (saysError(reply) || reply.length !== BLOCK_BYTES + 1) throw new Error('A part of the memory is missing.');
    dump += byteToHex(reply.slice(1));
    onBlock?.(place + 1);
  }
  return dump.padEnd(DUMP_DIGITS, '0');
}

/**
 * One complete read of a glucose sensor: a new one is started, a running one tells its values. Starting
 * takes a parameter of the maker's; without it a new sensor can't be used.
 */
export async function readSensor(
  exchange: Exchange,
  activation: readonly number[] | undefined,
  now = Date.now(),
  knownStart?: number,
): Promise<SensorScanResult> {
  if (!(await isStarted(exchange))) {
    if (!activation) return { status: 'error' };
    await exchange([...ACTIVATE, ...activation]);
    return { status: (await isStarted(exchange)) ? 'activated' : 'expired' };
  }
  const dump = await readMemory(exchange);
  const minutes = Number.parseInt(dump.slice(AGE + 2, AGE + 4) + dump.slice(AGE, AGE + 2), 16);
  const status = statusAfter(minutes);
  return status === 'success' ? porcessSensorData(dump, now, knownStart) : { status, minutesSinceStart: minutes };
}
