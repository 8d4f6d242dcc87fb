import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { clearNotices, currentNotices } from '@/services/notices';
import { store } from '@/store';
import { useDay } from './useDay';

const [monday, tuesday] = [new Date(2026, 2, 2), new Date(2026, 2, 3)];

/** Requests that wait until the test answers them, by a part of their address. */
const waiting = new Map<string, (answer: Response | Error) => void>();

beforeEach(() => {
  waiting.clear();
  clearNotices();
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (address) =>
        new Promise((resolve, reject) =>
          waiting.set(String(address), (answer) => (answer instanceof Error ? reject(answer) : resolve(answer))),
        ),
    );
});
afterEach(() => jest.restoreAllMocks());

const answer = (part: string, body: object | Error) =>
  act(async () => {
    for (const [address, settle] of waiting) {
      if (address.includes(part)) settle(body instanceof Error ? body : new Response(JSON.stringify(body)));
    }
    await new Promise((resolve) => setTimeout(resolve, 5));
  });

const open = () =>
  renderHook(() => useDay(monday), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  }).result;

const load = (day: ReturnType<typeof open>, date: Date) =>
  act(async () => {
    void day.current.load(date);
    await new Promise((resolve) => setTimeout(resolve, 5));
  });

test('a slow reply for the day before never stands under the new one', async () => {
  const day = open();
  await load(day, monday);
  await load(day, tuesday);
  await answer(String(monday.getTime()), { steps: [{ stepsTaken: 1 }] });
  expect(day.current).toMatchObject({ date: tuesday, loading: true });
  expect(day.current.record).toBeUndefined();
  await answer(String(tuesday.getTime()), { steps: [{ stepsTaken: 2 }] });
  expect(day.current.record).toEqual({ steps: [{ stepsTaken: 2 }] });
});

test('doses and record come each on their own', async () => {
  const day = open();
  await load(day, monday);
  await answer('/rxRegime/', [{ drugName: 'Metformin' }]);
  await answer('/progress/', new TypeError('Failed to fetch'));
  expect(day.current).toMatchObject({ doses: [{ drugName: 'Metformin' }], loading: false });
  expect(day.current.record).toBeUndefined();
  expect(currentNotices()).toMatchObject([{ text: 'Error fetching Data' }]);
});

test('a day on which nothing was logged counts as loaded', async () => {
  const day = open();
  await load(day, monday);
  await answer('/progress/', {});
  expect(day.current.record).toEqual({});
  expect(currentNotices()).toEqual([]);
});

test('whoever saves waits for a slow look at the day no longer than five seconds', async () => {
  const day = open();
  await load(day, monday);
  await answer('/progress/', { steps: [{ stepsTaken: 1 }] });
  jest.useFakeTimers();
  const looked = day.current.look();
  jest.advanceTimersByTime(5000);
  jest.useRealTimers();
  expect(await looked).toEqual({ steps: [{ stepsTaken: 1 }] });
  // By now something else may have been saved.
  await answer('/progress/', { steps: [{ stepsTaken: 2 }] });
  expect(day.current.record).toEqual({ steps: [{ stepsTaken: 1 }] });
});
