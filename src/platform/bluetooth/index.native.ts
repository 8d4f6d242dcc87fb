import { Platform } from 'react-native';
import BleManager, { BleState } from 'react-native-ble-manager';
import type { Peripheral as FoundPeripheral } from 'react-native-ble-manager';
import type { BluetoothCentral, BluetoothState, Peripheral } from './types';

export type * from './types';

const LONG = /^0000([\da-f]{4})-0000-1000-8000-00805f9b34fb$/;

/** iPhones use the short form of an id, Android the long one. */
const formOf = (code: string) =>
  Platform.OS === 'ios' ? code.toUpperCase() : `0000${code}-0000-1000-8000-00805f9b34fb`;
const codeIn = (id: string) => id.toLowerCase().replace(LONG, '$1');

const described = ({ id, name, rssi, advertising }: FoundPeripheral): Peripheral => ({
  id,
  name: advertising?.localName ?? name ?? undefined,
  rssi,
  isConnectable: Boolean(advertising?.isConnectable),
});

let started: Promise<void> | undefined;
const start = () =>
  (started ??= BleManager.start({ showAlert: false }).catch((error: unknown) => {
    started = undefined;
    throw error;
  }));

/** While an iPhone asks the person, its state isn't known. */
const passing: readonly BleState[] = [BleState.Unknown, BleState.Resetting, BleState.TurningOn];

const knownState = () =>
  new Promise<BleState>((resolve, reject) => {
    const settle = (state: BleState) => {
      if (passing.includes(state)) return;
      subscription.remove();
      resolve(state);
    };
    const subscription = BleManager.onDidUpdateState(({ state }) => settle(state));
    BleManager.checkState().then(settle, reject);
  });

export const bluetooth: BluetoothCentral = {
  start,
  async state(): Promise<BluetoothState> {
    await start();
    const state = await knownState();
    if (state === BleState.Unauthorized) return 'refused';
    return state === BleState.On ? 'on' : 'off';
  },
  enable: () => BleManager.enableBluetooth(),
  async scan(seconds) {
    await start();
    await BleManager.scan({ serviceUUIDs: [], seconds, allowDuplicates: true });
  },
  stopScan: () => BleManager.stopScan(),
  connect: (id) => BleManager.connect(id),
  disconnect: (id) => BleManager.disconnect(id),
  connected: async () => (await BleManager.getConnectedPeripherals([])).map(described),
  async retrieveServices(id) {
    await BleManager.retrieveServices(id);
  },
  startNotification: (id, service, characteristic) =>
    BleManager.startNotification(id, formOf(service), formOf(characteristic)),
  read: (id, service, characteristic) => BleManager.read(id, formOf(service), formOf(characteristic)),
  listen({ discovered, scanStopped, disconnected, valueChanged }) {
    const subscriptions = [
      BleManager.onDiscoverPeripheral((found) => discovered?.(described(found))),
      BleManager.onStopScan(() => scanStopped?.()),
      BleManager.onDisconnectPeripheral(({ peripheral }) => disconnected?.(peripheral)),
      BleManager.onDidUpdateValueForCharacteristic(({ peripheral, characteristic, value }) =>
        valueChanged?.(peripheral, codeIn(characteristic), value),
      ),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
