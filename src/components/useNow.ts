import { useEffect, useState } from 'react';

/** The present time, read again every so many milliseconds. */
export function useNow(milliseconds: number): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const clock = setInterval(() => setNow(new Date()), milliseconds);
    return () => clearInterval(clock);
  }, [milliseconds]);
  return now;
}
