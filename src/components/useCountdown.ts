import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

export interface Countdown {
  /** Seconds that are left. */
  left: number;
  running: boolean;
  /** Begins anew; a countdown from 0 is over at once. */
  start: (seconds: number) => void;
  pause: () => void;
  resume: () => void;
}

/**
 * Counts seconds down to 0. It waits while the app is left or the page says so, and then goes on
 * by itself; what a person has paused stays paused.
 */
export function useCountdown({
  from = 0,
  waits = false,
  onEnd,
}: { from?: number; waits?: boolean; onEnd?: () => void } = {}): Countdown {
  const [clock, setClock] = useState({ left: from, running: from > 0 });
  const [away, setAway] = useState(false);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => setAway(state !== 'active'));
    return () => subscription.remove();
  }, []);

  const tick = useEffectEvent(() => {
    const left = Math.max(0, clock.left - 1);
    setClock({ left, running: left > 0 });
    if (left === 0) onEnd?.();
  });
  const ticking = clock.running && !away && !waits;
  useEffect(() => {
    if (!ticking) return;
    const timer = setInterval(() => tick(), 1000);
    return () => clearInterval(timer);
  }, [ticking]);

  return {
    ...clock,
    start(seconds) {
      setClock({ left: seconds, running: seconds > 0 });
      if (seconds <= 0) onEnd?.();
    },
    pause: () => setClock((now) => ({ ...now, running: false })),
    resume: () => setClock((now) => ({ ...now, running: now.left > 0 })),
  };
}
