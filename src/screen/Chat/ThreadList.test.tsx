import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';
import type { Ref } from 'react';
import { ScrollView } from 'react-native';
import type { ScrollViewProps } from 'react-native';
import { ThreadList } from './ThreadList';
import type { ThreadListHandle } from './ThreadList';

/** Where the thread was sent, one place after the other. */
let went: unknown[] = [];

function MockList({ ref, onLayout, onScroll }: ScrollViewProps & { ref: Ref<object> }) {
  useImperativeHandle(ref, () => ({
    scrollToEnd: () => went.push('end'),
    scrollToOffset: ({ offset }: { offset: number }) => went.push(offset),
    getAbsoluteLastScrollOffset: () => 1000,
  }));
  return <ScrollView testID="thread" onLayout={onLayout} onScroll={onScroll} />;
}

// Jest lifts this call above the imports and lets its factory use outside names only if they begin
// with "mock", in any case; hence the name MockList.
jest.mock('@shopify/flash-list', () => ({ FlashList: MockList }));

const thread = createRef<ThreadListHandle>();
const resize = (height: number) =>
  fireEvent(screen.getByTestId('thread'), 'layout', { nativeEvent: { layout: { height } } });
const scroll = (y: number) =>
  fireEvent(screen.getByTestId('thread'), 'scroll', {
    nativeEvent: { contentOffset: { y }, contentSize: { height: 1500 }, layoutMeasurement: { height: 500 } },
  });

beforeEach(() => {
  jest.useFakeTimers();
  went = [];
  render(<ThreadList ref={thread} messages={[]} waiting={new Set()} reader="asha" onReply={() => undefined} />);
  // The first layout grows from 0 to 500, so no room is lost and nothing is scrolled yet.
  resize(500);
});
afterEach(() => jest.useRealTimers());

test('what is sent while the thread gives way to a longer text stays in view', () => {
  // 1500 - 500 - 1000 leaves 0 below the window, which counts as the end.
  scroll(1000);
  resize(450);
  thread.current?.scrollToNewest();
  act(() => jest.advanceTimersByTime(1000));
  expect(went.at(-1)).toBe('end');
});

test('nobody who reads further up is pulled down by the keyboard', () => {
  scroll(1000);
  scroll(300);
  resize(200);
  act(() => jest.advanceTimersByTime(1000));
  // Going from 1000 to 300 leaves the end. The window then loses 300, so the foot is 300 + 300 =
  // 600, sought once at once and once after the delay.
  expect(went).toEqual([600, 600]);
});
