import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { useAppNavigation } from '@/routes';

/** Whoever chooses a photo or looks up a code is back sooner. */
const AWAY = 60_000;

/** Does its work when the app is opened again after a while and the page is still in front. */
export function useOnReturn(work: () => unknown) {
  const navigation = useAppNavigation();
  const run = useEffectEvent(() => {
    if (navigation.isFocused()) work();
  });
  useEffect(() => {
    let left: number | undefined;
    const watch = AppState.addEventListener('change', (state) => {
      if (state !== 'active') {
        left ??= Date.now();
        return;
      }
      if (left !== undefined && Date.now() - left >= AWAY) run();
      left = undefined;
    });
    return () => watch.remove();
  }, []);
}
