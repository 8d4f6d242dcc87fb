/*
 * Holds one touch at a time, the newest. Getters answer through their callback at once from what
 * is held, and listeners hear of each touch as it is kept. Resetting puts the empty touch back
 * without telling the listeners.
 */
import type { NfcReader, Touch } from './types';

type TouchPart = Pick<
  NfcReader,
  | 'getlastBlockReadCount'
  | 'getHexString'
  | 'resetTagData'
  | 'getLaunchTouch'
  | 'onHexStringReceived'
  | 'onReadCountReceived'
>;

const BLOCK_DIGITS = 16;

/** Keeps the last touch of a sensor until somebody wants it, and tells of each new one. */
export function keptTouches(launchTouch: () => boolean): TouchPart & { keep: (dump: string, touch?: Touch) => void } {
  const none: Touch & { hexString: string } = { hexString: '', readAt: 0 };
  let last = none;
  let toldLaunch = false;
  const dumpListeners = new Set<Parameters<NfcReader['onHexStringReceived']>[0]>();
  const countListeners = new Set<Parameters<NfcReader['onReadCountReceived']>[0]>();
  // Only full blocks count: 40 digits give 2, the empty touch 0.
  const blocks = () => Math.floor(last.hexString.length / BLOCK_DIGITS);
  return {
    keep(dump, touch = { readAt: Date.now() }) {
      // Stored before anyone is told, since blocks() counts from last and a listener may ask a
      // getter.
      last = { ...touch, hexString: dump };
      countListeners.forEach((listener) => listener({ readcount: blocks() }));
      dumpListeners.forEach((listener) => listener(last));
    },
    getlastBlockReadCount: (callback) => callback(blocks()),
    getHexString: (callback) => callback(last.hexString, last),
    resetTagData() {
      last = none;
    },
    getLaunchTouch(callback) {
      // From the second call on the answer is false, and launchTouch isn't asked again.
      callback(!toldLaunch && launchTouch());
      toldLaunch = true;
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
}
