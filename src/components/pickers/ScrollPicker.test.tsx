/*
 * Drives the wheels with synthetic drag, fling and accessibility events and checks which item is
 * reported, how often, and where the list is sent. Fake timers stand in for the short waits inside
 * the wheel, so each test decides whether a release has had time to settle. No real scrolling
 * takes place: every offset is handed over in an event, and with rows of 50 it maps directly to an
 * item index.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, StyleSheet } from 'react-native';
import { FoodScrollPicker, ScrollPicker } from './ScrollPicker';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const items = ['a', 'b', 'c', 'd', 'e'];
const scroller = () => screen.UNSAFE_getByType(ScrollView);
const at = (y: number) => ({ nativeEvent: { contentOffset: { y } } });

/**
 * A drag that ends without a fling. The wheel waits 10 ms for a fling to begin, so advancing 20 ms
 * lets it settle; the act wrapper applies the state change that follows.
 */
function release(offset: number) {
  fireEvent(scroller(), 'scrollBeginDrag');
  fireEvent(scroller(), 'scrollEndDrag', at(offset));
  act(() => jest.advanceTimersByTime(20));
}

// The wheel takes floor(offset / 50 + 0.5): 124 gives floor(2.98) = 2, while 125 gives exactly 3,
// so a half rounds up. 9999 gives 200, which is limited to the last index, 4.
test.each([
  [124, 'c', 2],
  [125, 'd', 3],
  [150, 'd', 3],
  [9999, 'e', 4],
])('a release at %s reports %s', (offset, value, index) => {
  const report = jest.fn();
  render(<ScrollPicker dataSource={items} itemHeight={50} onValueChange={report} />);
  release(offset);
  expect(report.mock.calls).toEqual([[value, index]]);
  // This second release rests exactly on the item already chosen, so it must add no report.
  release(index * 50);
  expect(report).toHaveBeenCalledTimes(1);
});

test('a fling reports once, where it stops', () => {
  const report = jest.fn();
  render(<ScrollPicker dataSource={items} itemHeight={50} onValueChange={report} />);
  fireEvent(scroller(), 'scrollBeginDrag');
  fireEvent(scroller(), 'scrollEndDrag', at(50));
  fireEvent(scroller(), 'momentumScrollBegin');
  // The wait of 10 ms is long over, but the start of the fling has cancelled it; otherwise the
  // release at 50 would have reported "b".
  act(() => jest.advanceTimersByTime(50));
  expect(report).not.toHaveBeenCalled();
  // The resting offset counts, not that of the release: floor(151 / 50 + 0.5) = 3.
  fireEvent(scroller(), 'momentumScrollEnd', at(151));
  expect(report.mock.calls).toEqual([['d', 3]]);
});

test('the start is shown without a report, and nothing follows after leaving', () => {
  const report = jest.fn();
  render(<ScrollPicker accessibilityLabel="Letter" dataSource={items} selectedIndex={4} onValueChange={report} />);
  expect(screen.getByLabelText('Letter')).toHaveAccessibilityValue({ text: 'e' });
  fireEvent(scroller(), 'scrollBeginDrag');
  fireEvent(scroller(), 'scrollEndDrag', at(0));
  // The release is still waiting to settle here. Unmounting clears that timer, so running all
  // timers afterwards must not report "a".
  screen.unmount();
  act(() => jest.runAllTimers());
  expect(report).not.toHaveBeenCalled();
});

test('a screen reader moves the wheel item by item and not beyond its ends', () => {
  const report = jest.fn();
  render(<ScrollPicker accessibilityLabel="Letter" dataSource={items} onValueChange={report} />);
  const move = (actionName: string) =>
    fireEvent(screen.getByLabelText('Letter'), 'accessibilityAction', { nativeEvent: { actionName } });
  // The first item is already chosen, so this step stays at 0 and reports nothing. Steps choose at
  // once, which is why no timer is advanced in this test.
  move('decrement');
  move('increment');
  move('increment');
  expect(report.mock.calls).toEqual([
    ['b', 1],
    ['c', 2],
  ]);
});

test('portions name their unit only where it is wished', () => {
  render(<FoodScrollPicker dataSource={[1.5]} quantity="Bowl" foodaddlist />);
  expect(screen.getByText('1.5 Bowl')).toBeTruthy();
  screen.rerender(<FoodScrollPicker dataSource={[1.5]} quantity="Bowl" />);
  expect(screen.getByText('1.5')).toBeTruthy();
});

test('on a coloured ground the chosen item is large and the others fade', () => {
  render(<ScrollPicker dataSource={items} borderColor="white" />);
  const look = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  // Without a `selectedIndex` the first item is the chosen one. The two sizes depend on
  // `borderColor`; without it both items would be 16.
  expect(look('a')).toMatchObject({ color: 'white', fontSize: 38, opacity: 1 });
  expect(look('b')).toMatchObject({ color: 'white', fontSize: 22, opacity: 0.3 });
});

test('a step that comes before the wheel has gone to its start is not undone', () => {
  render(<ScrollPicker accessibilityLabel="Letter" dataSource={items} itemHeight={50} selectedIndex={2} />);
  const { scrollTo } = scroller().instance as ScrollView;
  // The jump to the start, 2 * 50 = 100, still waits on its timer. The step has to cancel it, or
  // the last scroll would go to 100 and not to 3 * 50 = 150.
  fireEvent(screen.getByLabelText('Letter'), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  act(() => jest.runAllTimers());
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 150, animated: false });
});
