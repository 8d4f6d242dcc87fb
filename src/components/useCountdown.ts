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
  const [clock, setClock] = useState({ left: from, running: from > 0, turn: 0 });
  const [away, setAway] = useState(false);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => setAway(state !== 'active'));
    return () => subscription.remove();
  }, []);

  const end = useEffectEvent(() => onEnd?.());
  /** Counts by itself: on a busy phone several seconds can pass before the page is drawn again. */
  const count = useEffectEvent(() => {
    let { left } = clock;
    const timer = setInterval(() => {
      left -= 1;
      setClock((now) => ({ ...now, left, running: now.running && left > 0 }));
      if (left > 0) return;
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  });
  const ticking = clock.running && !away && !waits;
  useEffect(() => (ticking ? count() : undefined), [ticking, clock.turn]);

  return {
    left: clock.left,
    running: clock.running,
    start(seconds) {
      setClock(({ turn }) => ({ left: seconds, running: seconds > 0, turn: turn + 1 }));
      if (seconds <= 0) onEnd?.();
    },
    pause: () => setClock((now) => ({ ...now, running: false })),
    resume: () => setClock((now) => ({ ...now, running: now.left > 0 })),
  };
}
