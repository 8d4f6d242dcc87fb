import { useEffect, useEffectEvent } from 'react';
import { onConnectivityChange } from '@/platform/connectivity';

/** Tries again by itself what has failed, as soon as a lost connection is back. */
export function useRecovery(failed: boolean, again: () => unknown) {
  const recover = useEffectEvent((connected: boolean) => {
    if (connected && failed) again();
  });
  useEffect(() => onConnectivityChange((connected) => recover(connected)), []);
}
