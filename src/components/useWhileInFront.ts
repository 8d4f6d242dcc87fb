import { useEffect, useEffectEvent } from 'react';
import { useAppNavigation } from '@/routes';

/**
 * Does its work each time the screen comes to the front, and what that returns once it is covered or left. A screen
 * that goes away on a phone isn't told that it lost the focus.
 */
export function useWhileInFront(work: () => () => void) {
  const navigation = useAppNavigation();
  const begin = useEffectEvent(work);
  useEffect(() => {
    let end: (() => void) | undefined;
    const leave = () => {
      end?.();
      end = undefined;
    };
    const listeners = [
      navigation.addListener('focus', () => {
        leave();
        end = begin();
      }),
      navigation.addListener('blur', leave),
    ];
    return () => {
      listeners.forEach((stop) => stop());
      leave();
    };
  }, [navigation]);
}
