import { useRef } from 'react';
import type {
  LayoutChangeEvent,
  LayoutRectangle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native';

/** For a page with a list whose parts open: scrolls on until all of an opened part is in view, or at least from its title on. */
export function useOpenedInView() {
  const page = useRef<ScrollView>(null);
  const seen = useRef({ offset: 0, height: 0, list: 0 });
  return {
    page,
    pageEvents: {
      scrollEventThrottle: 16,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => void (seen.current.height = nativeEvent.layout.height),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        void (seen.current.offset = nativeEvent.contentOffset.y),
    },
    /** For the list, which stands right in the page. */
    onListLayout: ({ nativeEvent }: LayoutChangeEvent) => void (seen.current.list = nativeEvent.layout.y),
    /** For what has opened; its place is the one in the list. */
    bringIntoView: ({ y, height }: LayoutRectangle, animated = true) => {
      const { offset, height: room, list } = seen.current;
      const end = list + y + height - room;
      if (end > offset) page.current?.scrollTo({ y: Math.min(end, list + y), animated });
    },
  };
}
