import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';
import { useAppNavigation } from '@/routes';

/**
 * The present time, looked up each time the clock has gone on by so many milliseconds, at its full
 * minutes for example, while the page is in front, and when the app is opened again. A new time is handed
 * on only when the text that tells what is shown at a time differs, so that nothing is drawn in vain.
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
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(
        () => {
          look();
          wait();
        },
        milliseconds - (Date.now() % milliseconds),
      );
    };
    wait();
    const end = navigation.addListener('focus', () => look());
    const opening = AppState.addEventListener('change', (state) => state === 'active' && look());
    return () => {
      clearTimeout(timer);
      end();
      opening.remove();
    };
  }, [milliseconds, navigation]);
  return now;
}

const MINUTE = 60_000;

/** A time of the present day; another one as soon as the next day begins, for pages that stay open over midnight. */
export const usePresentDay = () => useNow(MINUTE, (time) => time.toDateString());
