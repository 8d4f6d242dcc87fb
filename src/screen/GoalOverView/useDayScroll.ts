import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { useOnFocus } from '@/components/useOnFocus';
import { openingOffset, partInView, partOffsets } from '@/domain/time/dayParts';

const SETTLED = 1000;

/** Scrolls a day's chart to a quarter of the day: by itself to the present hour's or the latest reading's, soon after it shows. */
export function useDayScroll(readings: readonly { x: number }[]) {
  const { width } = useAppWindow();
  const scroller = useRef<ScrollView>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [part, setPart] = useState(0);

  const goTo = (chosen: number, offset: number = partOffsets[chosen] ?? 0) => {
    clearTimeout(timer.current);
    setPart(chosen);
    scroller.current?.scrollTo({ x: offset, animated: true });
  };
  const minutes = readings.map(({ x }) => x);
  const open = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      // The chart's code may still be on its way.
      if (!scroller.current) return open();
      const offset = openingOffset(new Date(), width, minutes);
      goTo(partInView(offset, Infinity), offset);
    }, SETTLED);
  };
  const begin = useEffectEvent(open);
  const latest = Math.max(...minutes);
  useEffect(() => {
    begin();
    return () => clearTimeout(timer.current);
  }, [latest]);
  useOnFocus(open);

  return {
    scroller,
    part,
    goTo: (chosen: number) => goTo(chosen),
    /** Marks the quarter that is in view. */
    onScroll: (offset: number, end: number) => {
      // Whoever scrolls isn't carried off any more.
      clearTimeout(timer.current);
      setPart(partInView(offset, end));
    },
  };
}
