import { Platform } from 'react-native';
import BleManager from 'react-native-ble-manager';
import { bluetooth } from './index.native';

const listeners: Record<string, (event: object) => void> = {};

jest.mock('react-native-ble-manager', () => {
  const listen = (name: string) => (listener: (event: object) => void) => {
    listeners[name] = listener;
    return { remove: () => delete listeners[name] };
  };
  return {
    __esModule: true,
    BleState: {
      Unknown: 'unknown',
      Resetting: 'resetting',
      TurningOn: 'turning_on',
      Unauthorized: 'unauthorized',
      On: 'on',
    },
    default: {
      start: jest.fn(async () => undefined),
      checkState: jest.fn(),
      startNotification: jest.fn(async () => undefined),
      onDidUpdateState: listen('state'),
      onDiscoverPeripheral: listen('discovered'),
      onStopScan: listen('stopped'),
      onDisconnectPeripheral: listen('disconnected'),
      onDidUpdateValueForCharacteristic: listen('value'),
    },
  };
});

afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', '181B', '2A9C', '2a9c'],
  [
    'android',
    '0000181b-0000-1000-8000-00805f9b34fb',
    '00002a9c-0000-1000-8000-00805f9b34fb',
    '00002a9c-0000-1000-8000-00805f9b34fb',
  ],
] as const)(
  'on %s a characteristic has its own name, there and back',
  async (system, service, characteristic, told) => {
    jest.replaceProperty(Platform, 'OS', system);
    await bluetooth.startNotification('scale', '181b', '2a9c');
    expect(BleManager.startNotification).toHaveBeenLastCalledWith('scale', service, characteristic);
    const valueChanged = jest.fn();
    const end = bluetooth.listen({ valueChanged });
    listeners.value?.({ peripheral: 'scale', characteristic: told, value: [1] });
    expect(valueChanged).toHaveBeenCalledWith('scale', '2a9c', [1]);
    end();
    expect(listeners).toEqual({});
  },
);

test('the state is known once an iPhone has its answer; the phone is started once', async () => {
  jest
    .mocked(BleManager.checkState)
    .mockResolvedValueOnce('unknown' as never)
    .mockResolvedValueOnce('off' as never);
  const state = bluetooth.state();
  await new Promise((resolve) => setTimeout(resolve, 5));
  listeners.state?.({ state: 'unauthorized' });
  expect(await state).toBe('refused');
  expect(await bluetooth.state()).toBe('off');
  expect(BleManager.start).toHaveBeenCalledTimes(1);
});

test('a device goes by the name that it advertises', () => {
  const discovered = jest.fn();
  bluetooth.listen({ discovered });
  listeners.discovered?.({
    id: 'a',
    name: 'old',
    rssi: -50,
    advertising: { localName: 'SICTECH_BLE', isConnectable: true },
  });
  expect(discovered).toHaveBeenCalledWith({ id: 'a', name: 'SICTECH_BLE', rssi: -50, isConnectable: true });
});
