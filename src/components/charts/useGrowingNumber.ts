/*
 * Eases a shown number towards its target frame by frame, starting from 0 on mount and later from
 * wherever it stands.
 */
import { useEffect, useRef, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** A number that moves to its new value within a moment, or at once for people who want less motion. */
export function useGrowingNumber(target: number, milliseconds = 600): number {
  const [shown, setShown] = useState(0);
  const current = useRef(0);

  useEffect(() => {
    let frame = 0;
    // The motion setting arrives through a promise that can't be cancelled, so this flag stops a
    // late answer from starting an outdated run.
    let ended = false;
    const show = (value: number) => {
      current.current = value;
      setShown(value);
    };
    const grow = () => {
      const from = current.current;
      const start = Date.now();
      const step = () => {
        const part = Math.min((Date.now() - start) / milliseconds, 1);
        // Fast first, then slower: from 0 to 80, half the time already shows 70.
        show(from + (target - from) * (1 - (1 - part) ** 3));
        if (part < 1) frame = requestAnimationFrame(step);
      };
      step();
    };
    AccessibilityInfo.isReduceMotionEnabled().then(
      (less) => !ended && (less ? show(target) : grow()),
      () => !ended && show(target),
    );
    return () => {
      ended = true;
      cancelAnimationFrame(frame);
    };
  }, [target, milliseconds]);

  return shown;
}
