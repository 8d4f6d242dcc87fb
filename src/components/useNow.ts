import { useEffect, useEffectEvent, useState } from 'react';
import { useAppNavigation } from '@/routes';

/**
 * The present time, looked up every so many milliseconds while the page is in front. A new time is
 * handed on only when the text that tells what is shown at a time differs, so that nothing is drawn in vain.
 */
export function useNow(milliseconds: number, shownAt: (time: Date) => string = String): Date {
  const navigation = useAppNavigation();
  const [now, setNow] = useState(() => new Date());
  const shown = shownAt(now);
  const look = useEffectEvent(() => {
    const next = new Date();
    if (navigation.isFocused() && shownAt(next) !== shown) setNow(next);
  });
  useEffect(() => {
    const clock = setInterval(() => look(), milliseconds);
    const end = navigation.addListener('focus', () => look());
    return () => {
      clearInterval(clock);
      end();
    };
  }, [milliseconds, navigation]);
  return now;
}
