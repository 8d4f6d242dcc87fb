import { act, renderHook } from '@testing-library/react-native';
import { useFoodSearch } from './useFoodSearch';

const meal = { userId: 'asha', category: 'Lunch', time: new Date(2026, 2, 13, 13) };
const pause = () => act(() => jest.advanceTimersByTimeAsync(1000));

test('what an earlier word has found never stands under the next one', async () => {
  jest.useFakeTimers();
  jest.spyOn(global, 'fetch').mockImplementation(async (address) => {
    const word = new URL(String(address), 'https://api.example').searchParams.get('key');
    return new Response(JSON.stringify([{ id: word, dishVariation: word }]));
  });
  const view = renderHook(({ text }: { text: string }) => useFoodSearch(meal, text, true), {
    initialProps: { text: 'rice' },
  });
  const found = () => view.result.current.results.map(({ id }) => id);
  await pause();
  expect(found()).toEqual(['rice']);
  for (const text of ['', 'dal']) {
    view.rerender({ text });
    expect(found()).toEqual([]);
  }
  expect(view.result.current.searching).toBe(true);
  await pause();
  expect(found()).toEqual(['dal']);
  jest.useRealTimers();
  jest.restoreAllMocks();
});
