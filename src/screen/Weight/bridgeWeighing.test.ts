/*
 * Plays the maker's bridge and the Bluetooth state to check how bridgeWeighing turns results into
 * a state. begin starts a weighing, which registers its listener as tell, and each test then calls
 * tell as the scale would. Timers are fake, so silence is measured by advancing the clock.
 */
import type { BluetoothCentral } from '@/platform/bluetooth';
import type { BridgeResult, ScaleBridge } from '@/platform/scaleBridge';
import { bridgeWeighing, quenbyRecord, scaleUser } from './bridgeWeighing';

/**
 * Has no value until a weighing has started. After the weighing ends it does nothing, as nobody
 * listens any more.
 */
let tell: (result: BridgeResult) => void;
const bridge = {
  isThere: () => true,
  quenbyDeviceScan: jest.fn<unknown, []>(),
  stopQuenbyDeviceScan: jest.fn(),
  onResult: (listener: typeof tell) => {
    tell = listener;
    return () => {
      tell = () => undefined;
    };
  },
} satisfies ScaleBridge;

const central = { state: jest.fn<ReturnType<BluetoothCentral['state']>, []>(async () => 'on') };
const alerted = jest.fn();
const begin = () => {
  const weighing = bridgeWeighing(bridge, central, alerted);
  return { weighing, end: weighing.start({}) };
};

// This must come before a weighing starts, or its silence timer would run on the real clock.
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

test('the final weight stays until the next start', async () => {
  const { weighing, end } = begin();
  tell({ scan: '0', body_weight: 40 });
  tell({ scan: '0' });
  expect(weighing.get().begun).toBe(true);
  // Finished but without a weight, this result doesn't lock the state: the 52.7 that follows is
  // still taken and finished goes back to false.
  tell({ scan: '1' });
  tell({ scan: '0', body_weight: 52.7 });
  expect(weighing.get().finished).toBe(false);
  tell({ scan: '1', body_weight: 71.2 });
  // Somebody else stepping on after the final 71.2 must change nothing.
  tell({ scan: '0', body_weight: 90 });
  tell({ scan: '-1' });
  await jest.advanceTimersByTimeAsync(0);
  expect(weighing.get()).toMatchObject({ result: { scan: '1', body_weight: 71.2 }, finished: true });
  end();
  weighing.start({});
  // toEqual treats an undefined failure like a missing one.
  expect(weighing.get()).toEqual({ result: {}, begun: false, finished: false });
});

test('seven seconds of silence while it measures are a failure, but not on a page that was left', async () => {
  const { weighing } = begin();
  // A minute passes without any result, and no failure may come of it: the silence is timed only
  // after a result with scan "0".
  jest.advanceTimersByTime(60_000);
  tell({ scan: '0', body_weight: 40 });
  jest.advanceTimersByTime(6000);
  // This restarts the seven seconds. Counted from the first result, the failure would come one
  // second into the next wait instead of after 6000 + 1000.
  tell({ scan: '0', body_weight: 60 });
  await jest.advanceTimersByTimeAsync(6000);
  expect(weighing.get().failure).toBeUndefined();
  await jest.advanceTimersByTimeAsync(1000);
  expect(weighing.get().failure).toBe('unknown');

  const left = begin();
  tell({ scan: '0' });
  left.end();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(left.weighing.get().failure).toBeUndefined();
  // Only the page that was left has stopped the scan; the first weighing was never ended.
  expect(bridge.stopQuenbyDeviceScan).toHaveBeenCalledTimes(1);
});

test.each<[string, () => unknown]>([
  [
    'throws',
    () => {
      throw new Error('No scale');
    },
  ],
  ['refuses', () => Promise.reject(new Error('No scale'))],
])('a bridge that %s is a failure', async (_, scan) => {
  // Once is enough, since start calls the scan a single time. A throw and a rejection both have to
  // arrive as the same failure.
  bridge.quenbyDeviceScan.mockImplementationOnce(scan);
  const { weighing } = begin();
  await jest.advanceTimersByTimeAsync(0);
  expect(weighing.get().failure).toBe('unknown');
});

test('Bluetooth that is off is named, also when the scale says nothing', async () => {
  central.state.mockResolvedValue('off');
  const { weighing } = begin();
  await jest.advanceTimersByTimeAsync(0);
  expect(weighing.get().failure).toBe('off');
  // clearAllMocks forgets the calls but keeps the implementation, so "off" would otherwise last
  // into the next tests.
  central.state.mockResolvedValue('on');
});

test('a missing permission is told once', () => {
  begin();
  tell({ status: -1 });
  tell({ status: -1 });
  expect(alerted).toHaveBeenCalledTimes(1);
});

// An age of 0 counts as unknown.
test('what the scale is told of somebody who is hardly known, and what is saved of a weight alone', () => {
  expect(scaleUser({ id: 'a', age: 0, gender: 'Male' })).toEqual({
    age: 'Not available',
    height: 'Not available',
    gender: 'male',
    dateofbirth: '01-06-1990',
    userId: 'a',
  });
  // Going through JSON drops the undefined figures and keeps the nulls, as in a request body.
  expect(JSON.parse(JSON.stringify(quenbyRecord('a', { body_weight: 70 })))).toEqual({
    participantId: 'a',
    deviceName: 'smart scale',
    weightInKg: 70,
    basicMetabolism: null,
    weightControl: null,
    maximumWeightCapacity: null,
    metabolicAge: null,
  });
});
