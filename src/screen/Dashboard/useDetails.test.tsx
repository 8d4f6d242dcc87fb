/*
 * Keeps useDetails open under a faked clock and counts its requests to the dashboard address: one
 * at first, a second after midnight, a third when the time zone changes.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/store';
import { addProfileDetails } from '@/store/actions';
import { useDetails } from './useDetails';

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a page left open asks for its cards again after midnight, and after a flight', async () => {
  // Months count from 0, so this is 4 March, 23:50. Nine minutes lead to 23:59, two more to 00:01.
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 23, 50) });
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json({ products: [] }));
  const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
  store.dispatch(addProfileDetails({ id: 'participant-asha' }));
  renderHook(() => useDetails(true), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  const asked = () => fetched.mock.calls.filter(([address]) => String(address).includes('/dashboard/')).length;
  await pass(9);
  expect(asked()).toBe(1);
  await pass(2);
  expect(asked()).toBe(2);
  // The offset is part of the key that the cards are loaded by, and the hook's minute clock picks
  // up the change.
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(300);
  await pass(1);
  expect(asked()).toBe(3);
});
