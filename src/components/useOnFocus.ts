import { useEffect, useEffectEvent } from 'react';
import { useAppNavigation } from '@/routes';

/** Does its work each time the screen comes to the front, the first time included. */
export function useOnFocus(work: () => unknown) {
  const navigation = useAppNavigation();
  const run = useEffectEvent(() => {
    work();
  });
  useEffect(() => navigation.addListener('focus', () => run()), [navigation]);
}
