import { useEffectEvent, useLayoutEffect } from 'react';
import { onBack } from '@/platform/backButton';
import { useAppNavigation } from '@/routes';
import { isCovered } from './popups/layers';

/**
 * Lets a page decide what back does while it is in front, for the phone's key and the browser's
 * button alike. Where it hands back false, the app goes back as everywhere.
 */
export function useBack(decide: () => boolean | void) {
  const navigation = useAppNavigation();
  // A page that opens under an alert would else be asked before it.
  const press = useEffectEvent(() => !isCovered() && navigation.isFocused() && decide() !== false);
  // Before the page is seen: whoever presses at once must not leave it.
  useLayoutEffect(() => onBack(() => press()), []);
}
