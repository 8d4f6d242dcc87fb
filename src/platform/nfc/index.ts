import { platformKind } from '../device';
import { simulated } from '../simulated';
import { simulatedExchange, simulatedMemory } from './simulatedSensor';
import { keptTouches } from './touches';
import { ScanEnded } from './types';
import type { NfcReader } from './types';

export { ScanEnded };
export type * from './types';

/** The system's sheet on an iPhone gives up by itself. */
const PATIENCE = 10_000;

/** Not remembered: a touch opens the page once. */
const opensPage = () =>
  typeof location !== 'undefined' && new URLSearchParams(location.search).get('nfc') === 'touched';

const touches = keptTouches(opensPage);

/** A browser has no reader: this is a sensor that touched a simulated one. */
export const simulateSensorRead = (dump = simulatedMemory()) => touches.keep(dump);

if (typeof window !== 'undefined') {
  window.addEventListener?.('sensorread', (event) =>
    simulateSensorRead((event as CustomEvent<string>).detail || undefined),
  );
  // The touch that opened the page has read the sensor that the address names.
  if (opensPage() && simulated('sensor') !== undefined) simulateSensorRead();
}

let end: (() => void) | undefined;

/** The address can ask for a reader ("?nfc"), to see what phones with one show. */
export const nfcReader: NfcReader = {
  ...touches,
  activation: [],
  start: async () => simulated('nfc') !== undefined,
  isEnabled: async () => simulated('nfc') !== 'off',
  openSettings: async () => undefined,
  async scan(_prompt, work) {
    const ended = new Promise<never>((_, reject) => {
      end = () => reject(new ScanEnded());
    });
    const patience = platformKind() === 'ios' ? setTimeout(() => end?.(), PATIENCE) : undefined;
    const sensor = simulated('sensor') === undefined ? ended : work(simulatedExchange, { id: 'E007A00000000001' });
    try {
      return await Promise.race([sensor, ended]);
    } finally {
      clearTimeout(patience);
      end = undefined;
    }
  },
  endScan: async () => end?.(),
  launchTag: async () => undefined,
  onTag: () => () => undefined,
};

/** Whether the phone can read glucose sensors. */
export const nfcSupported = () => nfcReader.start();
