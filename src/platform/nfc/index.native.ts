import { NativeEventEmitter, NativeModules } from 'react-native';
import type { NativeModule } from 'react-native';
import type { NfcReader } from './types';

export type * from './types';

type SensorModule = NativeModule &
  Pick<NfcReader, 'getlastBlockReadCount' | 'getHexString' | 'resetTagData' | 'getLaunchTouch'>;

/** Platform code that only some builds have; without it no sensor is ever read. */
const reader = NativeModules.NFCModule as SensorModule | undefined;
const events = reader && new NativeEventEmitter(reader);

function listen<Event>(name: string, listener: (event: Event) => void): () => void {
  const subscription = events?.addListener(name, listener);
  return () => subscription?.remove();
}

export const simulateSensorRead = (_dump: string) => {};

export const nfcReader: NfcReader = {
  getlastBlockReadCount: (callback) => (reader ? reader.getlastBlockReadCount(callback) : callback(0)),
  getHexString: (callback) => (reader ? reader.getHexString(callback) : callback('')),
  resetTagData: () => reader?.resetTagData(),
  getLaunchTouch: (callback) => (reader ? reader.getLaunchTouch(callback) : callback(false)),
  onHexStringReceived: (listener) => listen('HexStringReceived', listener),
  onReadCountReceived: (listener) => listen('readCountReceived', listener),
};
