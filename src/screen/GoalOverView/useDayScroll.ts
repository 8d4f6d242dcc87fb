import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { useOnFocus } from '@/components/useOnFocus';
import { partInView, partOffsets, partOfHour, presentOffset } from '@/domain/time/dayParts';

const SETTLED = 1000;

/** Scrolls a day's chart to a quarter of the day: by itself to the present hour's, soon after it shows. */
export function useDayScroll() {
  const { width } = useAppWindow();
  const scroller = useRef<ScrollView>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [part, setPart] = useState(0);

  const goTo = (chosen: number, offset: number = partOffsets[chosen] ?? 0) => {
    clearTimeout(timer.current);
    setPart(chosen);
    scroller.current?.scrollTo({ x: offset, animated: true });
  };
  const goToNow = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      const now = new Date();
      goTo(partOfHour(now.getHours()), presentOffset(now, width));
    }, SETTLED);
  };
  const begin = useEffectEvent(goToNow);
  useEffect(() => {
    begin();
    return () => clearTimeout(timer.current);
  }, []);
  useOnFocus(goToNow);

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
