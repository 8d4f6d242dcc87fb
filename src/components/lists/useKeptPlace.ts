import { useEffect, useEffectEvent, useRef } from 'react';
import type { RefObject } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * Keeps a row at what it shows while its items become wider or narrower with the window.
 * Returns what the row must be given as `onScroll`.
 */
export function useKeptPlace<Item>(row: RefObject<FlatList<Item> | null>, itemWidth: number, first: number) {
  const place = useRef(first);
  const settle = useEffectEvent(() =>
    row.current?.scrollToOffset({ offset: place.current * itemWidth, animated: false }),
  );
  const drawn = useRef(itemWidth);
  useEffect(() => {
    if (drawn.current !== itemWidth) settle();
    drawn.current = itemWidth;
  }, [itemWidth]);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    place.current = nativeEvent.contentOffset.x / itemWidth;
  };
}
