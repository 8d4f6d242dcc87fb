import { useEffect, useEffectEvent, useState } from 'react';
import { useRecovery } from './useRecovery';

/**
 * Code that a browser fetches when it is first needed. What was fetched before is there at once, and what got lost
 * on the way is fetched again when a lost connection is back, or when somebody tries again.
 */
export function useFetched<Part>(known: Part | undefined, fetch: () => Promise<Part>) {
  const [part, setPart] = useState(() => known);
  const [failed, setFailed] = useState(false);
  const load = () =>
    fetch().then(
      (fetched) => setPart(() => fetched),
      () => setFailed(true),
    );
  const begin = useEffectEvent(() => void (part === undefined && load()));
  useEffect(() => begin(), []);
  useRecovery(failed && part === undefined, load);
  return { part, failed, load };
}
