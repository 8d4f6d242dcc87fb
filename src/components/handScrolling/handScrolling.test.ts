import { renderHook } from '@testing-library/react-native';
import type { RefObject } from 'react';
import type { ScrollView, View } from 'react-native';
import type { HandScrolling } from './types';

const { useHandScrolling } = jest.requireActual<{ useHandScrolling: (scrolling: HandScrolling) => void }>('./index.ts');

const LENGTH = 500;

/** As much of a scrolling element as the hand needs. */
class Scroller extends EventTarget {
  scrollTop = 0;
  setPointerCapture = () => {};
  getScrollableNode = () => this;
  getBoundingClientRect = () => ({ top: 0, height: 150, left: 0, width: 100 });
  scrollTo = ({ y }: { y: number }) => {
    this.scrollTop = Math.min(Math.max(y, 0), LENGTH);
    this.dispatchEvent(new Event('scroll'));
  };
}

const refTo = <Element>(element: object) => ({ current: element }) as RefObject<Element | null>;

function openWheel() {
  const [scroller, frame] = [new Scroller(), new EventTarget()];
  const [onSteps, onRest, onRelease] = [jest.fn(), jest.fn(), jest.fn()];
  const hook = renderHook(() =>
    useHandScrolling({
      scroller: refTo<ScrollView>(scroller),
      frame: refTo<View>(frame),
      axis: 'vertical',
      step: 50,
      onSteps,
      onRest,
      onRelease,
    }),
  );
  const send = (target: EventTarget, kind: string, details: object) => {
    const event = Object.assign(new Event(kind, { cancelable: true }), details);
    target.dispatchEvent(event);
    return event.defaultPrevented;
  };
  const mouse = (kind: string, clientY: number) =>
    send(scroller, kind, { pointerType: 'mouse', button: 0, pointerId: 1, clientY });
  return { scroller, frame, onSteps, onRest, onRelease, hook, send, mouse };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a notch of the mouse wheel moves one item, and the page scrolls on at the end of the list', () => {
  const { scroller, send } = openWheel();
  expect(send(scroller, 'wheel', { deltaX: 0, deltaY: 100 })).toBe(true);
  expect(scroller.scrollTop).toBe(50);
  scroller.scrollTop = LENGTH;
  expect(send(scroller, 'wheel', { deltaX: 0, deltaY: 100 })).toBe(false);
});

test('the mouse drags the list, and rest is told once the mouse has let go', () => {
  const { scroller, mouse, onRest, onRelease } = openWheel();
  mouse('pointerdown', 100);
  mouse('pointermove', 30);
  jest.advanceTimersByTime(1000);
  expect(scroller.scrollTop).toBe(70);
  expect(onRest).not.toHaveBeenCalled();
  mouse('pointerup', 30);
  jest.advanceTimersByTime(1000);
  expect(onRelease).toHaveBeenCalledTimes(1);
  expect(onRest.mock.calls).toEqual([[70]]);
});

test('a click brings the item under the mouse into the middle', () => {
  const { scroller, mouse } = openWheel();
  mouse('pointerdown', 125);
  mouse('pointerup', 125);
  expect(scroller.scrollTop).toBe(50);
});

test('arrows and Home and End move through the list; other keys are left alone', () => {
  const { frame, send, onSteps, hook } = openWheel();
  const taken = ['ArrowDown', 'ArrowUp', 'End', 'Home', 'Tab'].map((key) => send(frame, 'keydown', { key }));
  expect(taken).toEqual([true, true, true, true, false]);
  expect(onSteps.mock.calls.flat()).toEqual([1, -1, Infinity, -Infinity]);
  hook.unmount();
  send(frame, 'keydown', { key: 'ArrowDown' });
  expect(onSteps).toHaveBeenCalledTimes(4);
});
