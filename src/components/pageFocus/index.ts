import { useEffect, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

/** What had the focus last on a page itself: a popup takes it away, and may lead on to another page. */
let lastOnPage: Element | null = null;
document.addEventListener('focusin', ({ target }) => {
  if (target instanceof Element && !target.closest('[aria-modal]')) lastOnPage = target;
});

/** Whether the focus would lie on nothing there, or on what the page in front covers. */
const isLostAt = (element: Element | null) => !element || element.matches('body, [aria-hidden="true"] *');

/** Moves the focus once the page in front is drawn, unless a field of that has taken it. */
function takeFocus(find: () => Element | null) {
  const frame = requestAnimationFrame(() => {
    const element = find();
    if (isLostAt(document.activeElement) && !isLostAt(element)) (element as HTMLElement).focus({ preventScroll: true });
  });
  return () => cancelAnimationFrame(frame);
}

/** For a page's title, which takes the focus when the page opens. */
export function useTitleFocus() {
  const title = useRef<Text>(null);
  useEffect(
    () =>
      takeFocus(() => {
        const element = title.current as unknown as HTMLElement | null;
        if (element) element.tabIndex = -1;
        return element;
      }),
    [],
  );
  return title;
}

/** Gives the focus back to what had it when somebody went on from a page. */
export function useKeptFocus(inFront: boolean) {
  const left = useRef<Element>(null);
  useLayoutEffect(() => {
    if (!inFront) return;
    const stop = left.current ? takeFocus(() => left.current) : undefined;
    return () => {
      stop?.();
      left.current = lastOnPage;
    };
  }, [inFront]);
}
