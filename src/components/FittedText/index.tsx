import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { TextProps } from 'react-native';

/** Smaller than this share of its size no text gets; it is cut instead. */
const LEAST = 0.7;

/** A text that gets smaller until it fits its lines, which browsers don't do by themselves. */
export function FittedText(props: TextProps) {
  const text = useRef<Text>(null);
  const { fontSize = 14 } = StyleSheet.flatten(props.style);
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement;
    const fit = () => {
      for (let size = fontSize; size >= fontSize * LEAST; size -= 0.5) {
        element.style.fontSize = `${size}px`;
        if (element.scrollWidth <= element.clientWidth && element.scrollHeight <= element.clientHeight) return;
      }
    };
    const box = new ResizeObserver(fit);
    box.observe(element);
    document.fonts.addEventListener('loadingdone', fit);
    return () => {
      box.disconnect();
      document.fonts.removeEventListener('loadingdone', fit);
    };
  });
  return <Text {...props} ref={text} />;
}
