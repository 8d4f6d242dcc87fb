import { watchPosition } from '@/platform/position';
import type { Position } from '@/platform/position';
import { locateCity } from './locateCity';

jest.mock('@/platform/position', () => ({ watchPosition: jest.fn() }));

const place = (city: string) => ({
  results: [
    {
      types: ['administrative_area_level_2'],
      address_components: [{ types: ['administrative_area_level_2'], long_name: city }],
    },
    {
      types: ['administrative_area_level_1'],
      address_components: [{ types: ['administrative_area_level_1'], long_name: 'Tamil Nadu' }],
    },
  ],
});

let moveTo: (position: Position) => void;
const replies: ((city: string | undefined) => void)[] = [];
const endWatch = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  endWatch.mockClear();
  replies.length = 0;
  jest.mocked(watchPosition).mockImplementation((_, onPosition) => {
    moveTo = onPosition;
    return endWatch;
  });
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      () =>
        new Promise((resolve) =>
          replies.push((city) => resolve(new Response(JSON.stringify(city ? place(city) : {}), { status: 200 }))),
        ),
    );
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const position = { latitude: 13.08, longitude: 80.27 };
const settle = () => jest.advanceTimersByTimeAsync(1);

test('the first city found ends the search; a reply that comes later is dropped', async () => {
  const onFound = jest.fn();
  locateCity({ onFound, onDelay: jest.fn() });
  moveTo(position);
  moveTo(position);
  await settle();
  replies[1]?.('Chennai');
  await settle();
  replies[0]?.('Vellore');
  await settle();
  expect(onFound.mock.calls).toEqual([[expect.objectContaining({ cityName: 'Chennai' }), '13.08', '80.27']]);
  expect(endWatch).toHaveBeenCalled();
});

test('a city chosen by hand is not replaced by one found afterwards', async () => {
  const onFound = jest.fn();
  const end = locateCity({ onFound, onDelay: jest.fn() });
  moveTo(position);
  await settle();
  end();
  replies[0]?.('Chennai');
  await settle();
  expect(onFound).not.toHaveBeenCalled();
});

test('after two seconds, or a place without a name, the person can choose while the search goes on', async () => {
  const onFound = jest.fn();
  const onDelay = jest.fn();
  locateCity({ onFound, onDelay });
  await jest.advanceTimersByTimeAsync(2000);
  expect(onDelay).toHaveBeenCalledTimes(1);
  moveTo(position);
  await settle();
  replies[0]?.(undefined);
  await settle();
  expect(onDelay).toHaveBeenCalledTimes(2);
  moveTo(position);
  await settle();
  replies[1]?.('Chennai');
  await settle();
  expect(onFound).toHaveBeenCalledTimes(1);
});
