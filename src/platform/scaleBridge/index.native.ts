import { NativeEventEmitter, NativeModules, Platform } from 'react-native';
import type { NativeModule } from 'react-native';
import type { BridgeResult, ScaleBridge } from './types';

export type * from './types';

type Bridge = NativeModule & Pick<ScaleBridge, 'quenbyDeviceScan' | 'stopQuenbyDeviceScan'>;

const bridge = () => NativeModules.TavoFitBridgeModule as Bridge | undefined;

/** Android sends the record as text. */
function resultIn(event: unknown): BridgeResult | undefined {
  if (Platform.OS !== 'android') return event as BridgeResult;
  try {
    const result: unknown = JSON.parse((event as { resultData: string }).resultData);
    return typeof result === 'object' && result !== null ? result : undefined;
  } catch {
    return undefined;
  }
}

export const scaleBridge: ScaleBridge = {
  isThere: () => Boolean(bridge()),
  quenbyDeviceScan(user) {
    const module = bridge();
    if (!module) throw new Error('This build has no part for the scale.');
    return module.quenbyDeviceScan(user);
  },
  stopQuenbyDeviceScan: () => bridge()?.stopQuenbyDeviceScan(),
  onResult(listener) {
    const subscription = new NativeEventEmitter(bridge()).addListener('BleResult', (event) => {
      const result = resultIn(event);
      if (result) listener(result);
    });
    return () => subscription.remove();
  },
};
