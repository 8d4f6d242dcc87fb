import { useEffect, useEffectEvent } from 'react';
import type { RefObject } from 'react';
import type { ScrollView, View } from 'react-native';
import type { HandScrolling } from './types';

/** Without a scroll event for so long, a scale has come to rest. */
const REST_MILLISECONDS = 120;
/** A mouse wheel's notch is coarser than this, a trackpad's movement finer. */
const NOTCH = 40;
const CLICK_TOLERANCE = 4;

const keySteps: Record<string, number> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  PageUp: -10,
  PageDown: 10,
  Home: -Infinity,
  End: Infinity,
};

function listenToKeys(
  frame: RefObject<View | null>,
  vertical: boolean,
  stepped: (steps: number) => void,
  signal: AbortSignal,
) {
  // Items that stand below one another go on with the arrow down, a scale grows with the arrow up.
  const down = vertical ? 1 : -1;
  const box = frame.current as unknown as HTMLElement | null;
  box?.addEventListener(
    'keydown',
    (event) => {
      const { key } = event;
      const steps = key === 'ArrowDown' ? down : key === 'ArrowUp' ? -down : keySteps[key];
      if (steps === undefined) return;
      event.preventDefault();
      stepped(steps);
    },
    { signal },
  );
}

/** Lets the arrow keys go from item to item while the box has the keyboard. */
export function useKeySteps(frame: RefObject<View | null>, onSteps: (steps: number) => void) {
  const stepped = useEffectEvent(onSteps);
  useEffect(() => {
    const ended = new AbortController();
    listenToKeys(frame, false, (steps) => stepped(steps), ended.signal);
    return () => ended.abort();
  }, [frame]);
}

/**
 * Adds what a browser lacks for scales that scroll: dragging with the mouse, a click
 * on an item, one item for one notch of the mouse wheel, the keyboard, and word of when
 * all is at rest.
 */
export function useHandScrolling({
  frame,
  scroller,
  axis,
  step,
  enabled = true,
  onSteps,
  onGrasp,
  onRelease,
  onRest,
}: HandScrolling) {
  const grasped = useEffectEvent(() => onGrasp?.());
  const released = useEffectEvent(() => onRelease?.());
  const stepped = useEffectEvent((steps: number) => onSteps?.(steps));
  const rested = useEffectEvent((offset: number) => onRest?.(offset));

  useEffect(() => {
    const element = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element || !enabled) return;
    const vertical = axis === 'vertical';
    const offset = () => (vertical ? element.scrollTop : element.scrollLeft);
    const moveTo = (target: number, animated = false) =>
      scroller.current?.scrollTo({ [vertical ? 'y' : 'x']: target, animated });
    const ended = new AbortController();
    const on = <Kind extends keyof HTMLElementEventMap>(
      kind: Kind,
      listener: (event: HTMLElementEventMap[Kind]) => void,
      passive = true,
    ) => element.addEventListener(kind, listener, { signal: ended.signal, passive });

    let held = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const waitForRest = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (!held) rested(offset());
      }, REST_MILLISECONDS);
    };
    const hold = (holds: boolean) => {
      if (holds && !held) grasped();
      if (held && !holds) released();
      held = holds;
      waitForRest();
    };
    on('scroll', waitForRest);
    on('touchstart', () => hold(true));
    on('touchend', () => hold(false));
    on('touchcancel', () => hold(false));

    on(
      'wheel',
      (event) => {
        const turned = vertical ? event.deltaY : event.deltaX || event.deltaY;
        const before = offset();
        grasped();
        moveTo(before + (Math.abs(turned) >= NOTCH ? Math.sign(turned) * step : turned));
        if (offset() !== before) event.preventDefault();
      },
      false,
    );

    let start: { pointer: number; offset: number } | undefined;
    const pointerAt = (event: PointerEvent) => (vertical ? event.clientY : event.clientX);
    on('pointerdown', (event) => {
      if (event.pointerType !== 'mouse' || event.button !== 0) return;
      start = { pointer: pointerAt(event), offset: offset() };
      element.setPointerCapture(event.pointerId);
      hold(true);
    });
    on('pointermove', (event) => {
      if (start) moveTo(start.offset + start.pointer - pointerAt(event));
    });
    const letGo = (event: PointerEvent) => {
      if (!start) return;
      const clicked = Math.abs(pointerAt(event) - start.pointer) < CLICK_TOLERANCE;
      start = undefined;
      if (clicked) {
        const box = element.getBoundingClientRect();
        const middle = vertical ? box.top + box.height / 2 : box.left + box.width / 2;
        const items = Math.round((pointerAt(event) - middle) / step);
        moveTo(Math.round(offset() / step + items) * step, true);
      }
      hold(false);
    };
    on('pointerup', letGo);
    on('pointercancel', letGo);

    listenToKeys(frame, vertical, stepped, ended.signal);

    return () => {
      ended.abort();
      clearTimeout(timer);
    };
  }, [frame, scroller, axis, step, enabled]);
}

/** Lets the mouse drag what lies beside the screen into view. A click stays a click. */
export function useMouseDragging(scroller: RefObject<Pick<ScrollView, 'getScrollableNode'> | null>) {
  useEffect(() => {
    const element = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return;
    const ended = new AbortController();
    const { signal } = ended;
    let start: { pointer: number; offset: number } | undefined;
    let dragged = false;
    element.addEventListener(
      'pointerdown',
      (event) => {
        dragged = false;
        if (event.pointerType === 'mouse' && event.button === 0)
          start = { pointer: event.clientX, offset: element.scrollLeft };
      },
      { signal },
    );
    window.addEventListener(
      'pointermove',
      (event) => {
        if (!start) return;
        const moved = start.pointer - event.clientX;
        dragged ||= Math.abs(moved) >= CLICK_TOLERANCE;
        if (dragged) element.scrollLeft = start.offset + moved;
      },
      { signal },
    );
    window.addEventListener('pointerup', () => (start = undefined), { signal });
    window.addEventListener('pointercancel', () => (start = undefined), { signal });
    element.addEventListener('click', (event) => dragged && event.stopPropagation(), { signal, capture: true });
    return () => ended.abort();
  }, [scroller]);
}
