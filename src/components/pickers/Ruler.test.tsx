import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { ScaleEnum, ScaleMeter } from './ScaleMeter';
import { ScaleEnumB, ScaleMeterBlack } from './ScaleMeterBlack';

const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');

beforeEach(() => {
  jest.useFakeTimers();
  scrollTo.mockClear();
});
afterEach(() => jest.useRealTimers());

const slidTo = () => scrollTo.mock.calls.map(([target]) => (target as { x: number }).x);

test.each([
  ['the usual value', { scaleType: ScaleEnumB.weight }, [350]],
  ['the value of its owner', { scaleType: ScaleEnumB.height, secondTime: true, heightIndex: 70 }, [460]],
  [
    'its first tick for a value beyond the scale',
    { scaleType: ScaleEnumB.height, secondTime: true, heightIndex: 200 },
    [],
  ],
])('a ruler slides to %s', (_, props, offsets) => {
  render(<ScaleMeterBlack {...props} />);
  act(() => jest.advanceTimersByTime(10));
  expect(slidTo()).toEqual(offsets);
});

test('each new centre tick is reported once', () => {
  const report = jest.fn();
  render(<ScaleMeterBlack scaleType={ScaleEnumB.height} onScroll={report} />);
  for (const x of [3, 456, 459, 471]) {
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { x, y: 0 } } });
  }
  expect(report.mock.calls).toEqual([['5.10'], ['5.11']]);
});

test('a clock follows its owner within the day alone', () => {
  const clock = (at: number) => (
    <ScaleMeter scaleType={ScaleEnum.sugar} initTime={70} currentScroll={at} currentScrollColor="teal" />
  );
  render(clock(70));
  act(() => jest.advanceTimersByTime(200));
  screen.rerender(clock(125));
  screen.rerender(clock(231));
  screen.rerender(clock(-1));
  expect(slidTo()).toEqual([700, 1250]);
});
