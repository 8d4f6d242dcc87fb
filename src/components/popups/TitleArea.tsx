import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { ReactNode, RefObject } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppWindow } from '../appWindow';
import { useInFront } from '../useInFront';

type Area = RefObject<View | null>;

/** The titles of the pages in front, the newest last. */
let areas: readonly Area[] = [];
const listeners = new Set<() => void>();

function change(changed: readonly Area[]) {
  areas = changed;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

interface TitleAreaProps {
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What a page's header says. Toasts cover it, and none of the controls beside it. */
export function TitleArea({ style, children }: TitleAreaProps) {
  const view = useRef<View>(null);
  const inFront = useInFront();
  useEffect(() => {
    if (!inFront) return;
    change([...areas, view]);
    return () => change(areas.filter((area) => area !== view));
  }, [inFront]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}

/** On a page whose header has no such area, or has scrolled away, a back control may stand at the left. */
const usual = { left: 52, right: 52 };

/** How far the titles in front lie from the app's edges, measured once somebody needs to know. */
export function useTitleArea(needed: boolean) {
  const { width } = useAppWindow();
  const area = useSyncExternalStore(subscribe, () => areas.at(-1));
  const [found, setFound] = useState<{ area: Area; left: number; right: number }>();
  useEffect(() => {
    if (!needed || !area) return;
    area.current?.measure((left, _top, own, height, _pageX, pageY) => {
      const isInView = pageY + height > 0;
      setFound({ area, ...(isInView ? { left, right: width - left - own } : usual) });
    });
  }, [needed, area, width]);
  return found && found.area === area ? { left: found.left, right: found.right } : usual;
}
