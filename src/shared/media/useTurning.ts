import { useEffect } from 'react';
import { allowTurning, lockUpright } from '@/platform/orientation';

/** Lets the phone be turned while a film is shown, and holds it upright afterwards. */
export function useTurning(shown: boolean) {
  useEffect(() => {
    if (!shown) return;
    allowTurning();
    return lockUpright;
  }, [shown]);
}
