import { useRef, useState } from 'react';

/**
 * Lets one run of a control's work finish before the next can begin, so that a
 * second tap never sends the same request again.
 */
export function useSingleRun(work: () => unknown): [run: () => Promise<void>, running: boolean] {
  const busy = useRef(false);
  const [running, setRunning] = useState(false);
  const run = async () => {
    if (busy.current) return;
    const result = work();
    if (!(result instanceof Promise)) return;
    busy.current = true;
    setRunning(true);
    try {
      await result;
    } finally {
      busy.current = false;
      setRunning(false);
    }
  };
  return [run, running];
}
