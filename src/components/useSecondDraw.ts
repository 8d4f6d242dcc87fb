import { startTransition, useEffect, useState } from 'react';

/**
 * False while a page is drawn for the first time, and true right after that. What takes long to
 * draw and isn't seen at once waits for it, so that the page comes sooner.
 */
export function useSecondDraw(): boolean {
  const [second, setSecond] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => startTransition(() => setSecond(true)));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);
  return second;
}
