import type { NfcReader } from './types';

export type * from './types';

const BLOCK_DIGITS = 16;

let lastRead = '';
const dumpListeners = new Set<(event: { hexString: string }) => void>();
const countListeners = new Set<(event: { readcount: number }) => void>();

const blocks = () => Math.floor(lastRead.length / BLOCK_DIGITS);

/** A browser has no reader: this is a sensor that touched a simulated one. */
export function simulateSensorRead(dump: string) {
  lastRead = dump;
  countListeners.forEach((listener) => listener({ readcount: blocks() }));
  dumpListeners.forEach((listener) => listener({ hexString: dump }));
}

if (typeof window !== 'undefined') {
  window.addEventListener?.('sensorread', (event) => simulateSensorRead((event as CustomEvent<string>).detail));
}

/** The address can say that a touch has opened the page ("?nfc=touched"). */
let launchTouch = typeof location !== 'undefined' && new URLSearchParams(location.search).get('nfc') === 'touched';

export const nfcReader: NfcReader = {
  getlastBlockReadCount: (callback) => callback(blocks()),
  getHexString: (callback) => callback(lastRead),
  resetTagData() {
    lastRead = '';
  },
  getLaunchTouch(callback) {
    callback(launchTouch);
    launchTouch = false;
  },
  onHexStringReceived(listener) {
    dumpListeners.add(listener);
    return () => dumpListeners.delete(listener);
  },
  onReadCountReceived(listener) {
    countListeners.add(listener);
    return () => countListeners.delete(listener);
  },
};
