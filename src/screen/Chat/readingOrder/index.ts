import { useEffect, useRef } from 'react';
import type { RefObject } from 'react';

const AT_REST = 250;

const placeOf = (row: HTMLElement) => parseFloat(row.style.top);

/** Puts the rows around the messages into the order in which they stand below one another. */
function putInOrder(list: HTMLElement) {
  const rows = [...list.querySelectorAll('[role="article"]')].flatMap(({ parentElement }) => parentElement ?? []);
  const ordered = [...rows].sort((one, other) => placeOf(one) - placeOf(other));
  if (ordered.every((row, place) => row === rows[place])) return;
  // Whoever moves by keys stays where they are: a row that is moved loses the focus.
  const focused = ordered.findIndex((row) => row.contains(document.activeElement));
  ordered.forEach((row, place) => {
    if (place < focused) ordered[focused]?.before(row);
    else if (place > focused) row.parentElement?.append(row);
  });
}

/**
 * A browser reads a page aloud in the order of its document, in which a row that is used again for
 * another message keeps its place. Returns what the list calls after each drawing.
 */
export function useReadingOrder(list: RefObject<{ getNativeScrollRef(): unknown } | null>) {
  const clock = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(clock.current), []);
  return () => {
    clearTimeout(clock.current);
    clock.current = setTimeout(() => {
      const scroller = list.current?.getNativeScrollRef();
      if (scroller instanceof HTMLElement) putInOrder(scroller);
    }, AT_REST);
  };
}
