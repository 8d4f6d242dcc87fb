/*
 * Checks which sensor reads are told again when the home page opens anew: a warming-up, expired or
 * broken-off read is forgotten, a successful one returns.
 */
import { act, renderHook } from '@testing-library/react-native';
import { memoryOf } from '@/domain/sensor/sensorMemory';
import { setPlatformKind } from '@/platform/device';
import { nfcReader, simulateSensorRead } from '@/platform/nfc';
import { useSensorReads } from './useSensorReads';

beforeEach(() => {
  jest.useFakeTimers();
  setPlatformKind('android');
});
afterEach(() => {
  // The reader outlives a single test, so a read left in it could reach the next.
  nfcReader.resetTagData();
  jest.useRealTimers();
});

/**
 * Longer than the 2000 ms that the hook waits before asking for the last read.
 */
const later = () => act(() => jest.advanceTimersByTimeAsync(3000));

test.each([
  ['of a sensor that warms up', memoryOf(45, 112), 'initiated', undefined],
  ['of an expired sensor', memoryOf(21_000, 112), 'expired', undefined],
  ['that broke off', '0'.repeat(12 * 16), 'error', undefined],
  ['with a value that is not saved yet', memoryOf(5000, 112), 'success', 'success'],
])('a touch %s, when the home page opens anew', async (_, dump, first, again) => {
  const page = renderHook(useSensorReads);
  await act(async () => simulateSensorRead(dump));
  await later();
  expect(page.result.current?.type).toBe(first);
  page.unmount();

  // No new touch follows, so this page can only show what the reader still holds.
  const next = renderHook(useSensorReads);
  await later();
  expect(next.result.current?.type).toBe(again);
});
