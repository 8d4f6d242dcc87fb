/*
 * Tests useLatestFigures with a fake clock at 23:50 and a fetch whose replies are released by
 * hand, so that each test chooses their order. The tests cover figures that stay during a reload,
 * a weight reply that comes too late, and the change of day.
 */
import { act, renderHook } from '@testing-library/react-native';
import { addMinutes } from 'date-fns/addMinutes';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/store';
import { useLatestFigures } from './useLatestFigures';

const lateEvening = new Date(2026, 2, 4, 23, 50);

/** Requests for a day's progress, answered when the test says so. */
let waiting: ((calories: number) => void)[] = [];

beforeEach(() => {
  waiting = [];
  jest.useFakeTimers({ now: lateEvening });
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (address) =>
      new Promise((resolve) => {
        // Requests for anything else, such as the weight, stay pending in the tests that keep this
        // mock.
        if (!String(address).includes('/progress/')) return;
        // The Response is made anew for each request, because a body can be read only once.
        waiting.push((calories) =>
          resolve(
            new Response(JSON.stringify({ calories: [{ time: lateEvening.getTime(), calories, src: 'manual' }] })),
          ),
        );
      }),
  );
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const open = () =>
  renderHook(() => useLatestFigures(true), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  }).result;

/**
 * The 100 ms of fake time let the promises and short timers set off by the work finish before act
 * returns.
 */
const settle = (work: () => unknown) =>
  act(async () => {
    work();
    await jest.advanceTimersByTimeAsync(100);
  });

test('figures that have come show until newer ones have come', async () => {
  const page = open();
  await settle(() => void page.current.load());
  // Moves the pending requests out of waiting, so that those of the second load gather there by
  // themselves.
  const earlier = waiting.splice(0);
  await settle(() => void page.current.load());
  await settle(() => earlier.forEach((answer) => answer(100)));
  // The earlier reply, 100, is shown although the newer request is still open, which is why
  // loading stays true.
  expect(page.current).toMatchObject({ loading: true, today: { consumedDietCal: 100 } });
  await settle(() => waiting.forEach((answer) => answer(900)));
  expect(page.current).toMatchObject({ loading: false, today: { consumedDietCal: 900 } });
});

test('a slow reply about an earlier weight does not replace the newer one', async () => {
  const weights: ((reading: number) => void)[] = [];
  // Takes the place of the mock from beforeEach; here only weight requests can be answered.
  jest.mocked(fetch).mockImplementation(
    (address) =>
      new Promise((resolve) => {
        if (!String(address).includes('BODY_WEIGHT')) return;
        weights.push((reading) => resolve(Response.json({ bodyWeightList: [{ reading }] })));
      }),
  );
  const page = open();
  await settle(() => void page.current.load());
  // The second request is answered first, with 71. The first one's 74 arrives afterwards and must
  // not replace it.
  await settle(() => weights[1]?.(71));
  await settle(() => weights[0]?.(74));
  expect(page.current.weights).toEqual([{ reading: 71 }]);
});

test('after midnight a page left open no longer shows the day before as today', async () => {
  const page = open();
  await settle(() => void page.current.load());
  await settle(() => waiting.forEach((answer) => answer(900)));
  expect(page.current.today).toMatchObject({ consumedDietCal: 900 });
  const { day } = page.current;
  // Twelve minutes after 23:50 it is 00:02 on 5 March, so the day key must have changed and the
  // new day has no figures yet.
  await act(() => jest.advanceTimersByTimeAsync(addMinutes(lateEvening, 12).getTime() - lateEvening.getTime()));
  expect(page.current.today).toBeUndefined();
  expect(page.current.day).not.toBe(day);

  // The new day's figures may be the same as those of the day before.
  waiting = [];
  await settle(() => void page.current.load());
  await settle(() => waiting.forEach((answer) => answer(900)));
  expect(page.current.today).toMatchObject({ consumedDietCal: 900 });
});
