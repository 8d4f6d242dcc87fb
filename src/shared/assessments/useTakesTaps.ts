import { useEffect, useState } from 'react';

/** A double tap takes no longer. */
const DOUBLE_TAP = 300;

/** Whether a page has stood long enough for a tap to be meant for it, and not for the page before. */
export function useTakesTaps(): boolean {
  const [takes, setTakes] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setTakes(true), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return takes;
}
