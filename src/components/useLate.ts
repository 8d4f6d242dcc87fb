import { useEffect, useState } from 'react';

/** Sooner than this nobody has made out what to tap. */
const GLANCE = 1500;

/**
 * Whether cards are so late that somebody may be about to tap what stands in their place. They must not push it
 * away then; they come where they belong when the page is next built.
 */
export function useLate(areThere: boolean): boolean {
  const [late, setLate] = useState(false);
  useEffect(() => {
    if (areThere) return;
    const timer = setTimeout(() => setLate(true), GLANCE);
    return () => clearTimeout(timer);
  }, [areThere]);
  return late;
}
