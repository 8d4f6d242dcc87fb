import { memoryOf } from '@/domain/sensor/sensorMemory';
import type { Exchange } from '@/domain/sensor/sensorReader';
import { FIRST_BLOCK } from '@/domain/sensor/sensorReader';
import { simulated } from '../simulated';

const PAUSE = 20;

/** When the sensor on the simulated arm was started, in epoch milliseconds; nothing for a new one. */
let startedAt: number | undefined;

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
