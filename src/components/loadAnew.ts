import { useEffect, useEffectEvent } from 'react';
import { useAppNavigation } from '@/routes';

const loads = new Set<() => void>();

/** Loads once more all that the page in front shows, as for somebody who taps what is chosen already. */
export const loadAnew = () => loads.forEach((load) => load());

/** Does its work when the page that it stands in is to load anew. */
export function useOnLoadAnew(work: () => unknown) {
  const navigation = useAppNavigation();
  const run = useEffectEvent(() => {
    if (navigation.isFocused()) work();
  });
  useEffect(() => {
    const load = () => run();
    loads.add(load);
    return () => void loads.delete(load);
  }, []);
}
