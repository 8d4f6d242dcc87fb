import type { BridgeResult, ScaleBridge } from '@/platform/scaleBridge';
import { bridgeWeighing, quenbyRecord, scaleUser } from './bridgeWeighing';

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

const alerted = jest.fn();
const begin = () => {
  const weighing = bridgeWeighing(bridge, alerted);
  return { weighing, end: weighing.start({}) };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

test('the final weight stays until the next start', () => {
  const { weighing, end } = begin();
  tell({ scan: '0', body_weight: 40 });
  tell({ scan: '1', body_weight: 71.2 });
  tell({ scan: '0', body_weight: 90 });
  tell({ scan: '-1' });
  expect(weighing.get()).toEqual({ result: { scan: '1', body_weight: 71.2 }, finished: true, failed: false });
  end();
  weighing.start({});
  expect(weighing.get()).toEqual({ result: {}, finished: false, failed: false });
});

test('seven seconds of silence while it measures are a failure, but not on a page that was left', () => {
  const { weighing } = begin();
  jest.advanceTimersByTime(60_000);
  tell({ scan: '0', body_weight: 40 });
  jest.advanceTimersByTime(6000);
  tell({ scan: '0', body_weight: 60 });
  jest.advanceTimersByTime(6000);
  expect(weighing.get().failed).toBe(false);
  jest.advanceTimersByTime(1000);
  expect(weighing.get().failed).toBe(true);

  const left = begin();
  tell({ scan: '0' });
  left.end();
  jest.advanceTimersByTime(10_000);
  expect(left.weighing.get().failed).toBe(false);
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
  bridge.quenbyDeviceScan.mockImplementationOnce(scan);
  const { weighing } = begin();
  await Promise.resolve()
    .then(() => undefined)
    .then(() => undefined);
  expect(weighing.get().failed).toBe(true);
});

test('a missing permission is told once', () => {
  begin();
  tell({ status: -1 });
  tell({ status: -1 });
  expect(alerted).toHaveBeenCalledTimes(1);
});

test('what the scale is told of somebody who is hardly known, and what is saved of a weight alone', () => {
  expect(scaleUser({ id: 'a', age: 0, gender: 'Male' })).toEqual({
    age: 'Not available',
    height: 'Not available',
    gender: 'male',
    dateofbirth: '01-06-1990',
    userId: 'a',
  });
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
