import { useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import type { Text } from 'react-native';

/** For a page's title, to which a screen reader is led when the page opens. */
export function useTitleFocus() {
  const title = useRef<Text>(null);
  useEffect(() => {
    if (title.current) AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
  }, []);
  return title;
}

/** A phone gives it back by itself. */
export const useKeptFocus = (_inFront: boolean) => undefined;
