import { useEffect, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

/** Whether the focus lies on nothing, or on what the page in front covers. */
function isLost({ activeElement }: Document) {
  return activeElement === document.body || Boolean(activeElement?.closest('[aria-hidden="true"]'));
}

/** Moves the focus once the page in front is drawn, unless a field of that has taken it. */
function takeFocus(find: () => Element | null) {
  const frame = requestAnimationFrame(() => {
    if (isLost(document)) (find() as HTMLElement | null)?.focus({ preventScroll: true });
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
      left.current = document.activeElement;
    };
  }, [inFront]);
}
