import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { AppStateStatus } from 'react-native';
import { useCountdown } from './useCountdown';

jest.useFakeTimers();

let leaveOrReturn: (state: AppStateStatus) => void = () => undefined;
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  leaveOrReturn = listener as typeof leaveOrReturn;
  return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
});

const pass = (seconds: number) => act(() => void jest.advanceTimersByTime(seconds * 1000));
const go = (state: AppStateStatus) => act(() => leaveOrReturn(state));

test('it waits while the app is left, and goes on by itself only if nobody has paused it', () => {
  const { result } = renderHook(() => useCountdown({ from: 30 }));
  pass(2);
  go('background');
  pass(60);
  expect(result.current.left).toBe(28);
  go('active');
  pass(1);
  expect(result.current.left).toBe(27);

  act(() => result.current.pause());
  go('background');
  go('active');
  pass(5);
  expect(result.current).toMatchObject({ left: 27, running: false });
});

test('it tells its end once, and nothing is left to go on with', () => {
  const onEnd = jest.fn();
  const { result } = renderHook(() => useCountdown({ from: 3, onEnd }));
  pass(10);
  act(() => result.current.resume());
  pass(10);
  expect(result.current).toMatchObject({ left: 0, running: false });
  expect(onEnd).toHaveBeenCalledTimes(1);
});
