/*
 * Runs the reader against a simulated sensor that answers from a memory made by `memoryOf` and
 * keeps the frames it was sent. The tests can so check which frames go out, in what order, and
 * what status or values come back.
 */
import { memoryOf } from './sensorMemory';
import { byteToHex, readSensor } from './sensorReader';
import type { Exchange } from './sensorReader';

const now = Date.parse('2026-06-01T10:00:00Z');

/** A sensor with this memory; `change` disturbs a reply. */
function sensor(minutes: number | 'new' | 'dead', change = (_block: number, reply: number[]) => reply) {
  // An unstarted sensor gets an age of 0, which doesn't matter here: a read that finds it
  // unstarted ends without asking for its blocks.
  const memory = memoryOf(typeof minutes === 'number' ? minutes : 0, 100);
  const frames: string[] = [];
  let started = typeof minutes === 'number';
  const exchange: Exchange = async (frame) => {
    frames.push(byteToHex(frame));
    const [, command, block = 0] = frame;
    // "dead" accepts the command but stays unstarted, which shows when the reader asks for the
    // state a second time.
    if (command === 0xa0) started = minutes === 'new';
    if (command === 0xa0) return [0];
    if (command === 0xa1) return started ? [0, 0, 0, 0, 0, 0, 1] : [0, 0, 0, 0, 0, 0, 0];
    // Block 3 holds the first 16 digits, so block 20 answers with the 16 from digit 272 on.
    const digits = memory.slice((block - 3) * 16, (block - 2) * 16);
    return change(block, [0, ...(digits.match(/../g) ?? []).map((pair) => Number.parseInt(pair, 16))]);
  };
  return { exchange, frames };
}

test('a running sensor is asked for its state and its 38 blocks', async () => {
  const { exchange, frames } = sensor(5000);
  const scan = await readSensor(exchange, undefined, now);
  expect(frames).toHaveLength(39);
  // The last block is 3 + 37 = 40, which is 0x28.
  expect([frames[0], frames[1], frames.at(-1)]).toEqual(['02A107', '022003', '022028']);
  // 850 is 100 mg/dL times the 8.5 of `memoryOf`, whose wave is 0 at age 0.
  expect(scan).toMatchObject({ status: 'success', minutesSinceStart: 5000, glucoseReading: 850 });
  expect(scan.values?.trend).toHaveLength(16);
});

test.each([
  [59, 'notStarted'],
  [60, 'success'],
  [20_639, 'success'],
  [20_640, 'expired'],
])('a sensor worn for %i minutes: %s', async (minutes, status) => {
  expect((await readSensor(sensor(minutes).exchange, undefined, now)).status).toBe(status);
});

test('a new sensor is started with the parameter, and without one it is left alone', async () => {
  const fresh = sensor('new');
  expect(await readSensor(fresh.exchange, [1, 2, 3, 4])).toEqual({ status: 'activated' });
  expect(fresh.frames).toEqual(['02A107', '02A00701020304', '02A107']);
  expect(await readSensor(sensor('dead').exchange, [1, 2, 3, 4])).toEqual({ status: 'expired' });
  const untouched = sensor('new');
  expect(await readSensor(untouched.exchange, undefined)).toEqual({ status: 'error' });
  expect(untouched.frames).toEqual(['02A107']);
});

test.each([
  ['an error', (reply: number[]) => [1, ...reply.slice(1)]],
  ['a part of a block', (reply: number[]) => reply.slice(0, 5)],
  ['nothing but its flags', () => [0]],
])('a block answered with %s is no glucose', async (_, change) => {
  // Just the 18th block read is disturbed. If a short one were accepted, the digits behind it
  // would move to wrong places and be read as other values.
  const { exchange } = sensor(5000, (block, reply) => (block === 20 ? change(reply) : reply));
  await expect(readSensor(exchange, undefined, now)).rejects.toThrow();
});

// −1 is the signed form of 255, so both give "FF".
test('bytes are written with two digits, negative ones too', () => {
  expect(byteToHex([0, 15, 255, -1])).toBe('000FFFFF');
});
