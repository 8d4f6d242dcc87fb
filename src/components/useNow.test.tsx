import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { OpenScreenContext } from '@/routes';
import type { AppNavigation } from '@/routes';
import { useNow } from './useNow';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-12-23T10:59:57') }));
afterEach(() => jest.useRealTimers());

test('the page is drawn again only when the hour that it shows has changed, and never beneath another page', () => {
  const draws = jest.fn();
  let inFront = true;
  let focus = () => {};
  const navigation = {
    isFocused: () => inFront,
    addListener: (_event: string, listener: () => void) => {
      focus = listener;
      return () => undefined;
    },
  } as unknown as AppNavigation;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <OpenScreenContext value={{ navigation }}>{children}</OpenScreenContext>
  );
  const { result } = renderHook(
    () => {
      draws();
      return useNow(60_000, (time) => String(time.getHours()));
    },
    { wrapper },
  );
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

  pass(2999);
  expect(draws).toHaveBeenCalledTimes(1);
  pass(1);
  expect(result.current.getHours()).toBe(11);
  expect(draws).toHaveBeenCalledTimes(2);

  inFront = false;
  pass(60 * 60_000);
  expect(draws).toHaveBeenCalledTimes(2);
  inFront = true;
  act(() => focus());
  expect(result.current.getHours()).toBe(12);
});
