/*
 * Checks the phone's side of the scale bridge, first without the native module and then with a
 * mocked one that sends a result in each system's form.
 */
import { NativeModules, Platform } from 'react-native';
import { scaleBridge } from './index.native';

let tell: (event: object) => void = () => undefined;

jest.mock('react-native/Libraries/EventEmitter/NativeEventEmitter', () => ({
  __esModule: true,
  default: class {
    /**
     * Keeps the listener, so that the test can play the native side by calling `tell`.
     */
    addListener(_: string, listener: typeof tell) {
      tell = listener;
      return { remove: () => undefined };
    }
  },
}));

afterEach(() => jest.restoreAllMocks());

test('a build without the part says so', () => {
  expect(scaleBridge.isThere()).toBe(false);
  expect(() => scaleBridge.quenbyDeviceScan({})).toThrow();
});

test.each([
  ['android', { resultData: '{"scan":"1","body_weight":70}' }],
  ['ios', { scan: '1', body_weight: 70 }],
] as const)('on %s a result is read as it comes', (system, event) => {
  jest.replaceProperty(Platform, 'OS', system);
  NativeModules.TavoFitBridgeModule = { quenbyDeviceScan: jest.fn(), stopQuenbyDeviceScan: jest.fn() };
  const listener = jest.fn();
  scaleBridge.onResult(listener);
  tell(event);
  // Text that breaks off can't be parsed and must be dropped without a throw, leaving one call.
  if (system === 'android') tell({ resultData: '{"scan":' });
  expect(listener.mock.calls).toEqual([[{ scan: '1', body_weight: 70 }]]);
  delete NativeModules.TavoFitBridgeModule;
});
