import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { TextProps } from 'react-native';

/** Smaller than this share of its size no text gets; it is cut instead. */
const LEAST = 0.7;
/** The same where a word would break. */
const LEAST_OF_A_WORD = 0.5;

/** A text that gets smaller until it fits its lines and no word is broken, which browsers don't do by themselves. */
export function FittedText(props: TextProps) {
  const text = useRef<Text>(null);
  const { fontSize = 14 } = StyleSheet.flatten(props.style);
  const least = props.numberOfLines === 1 ? LEAST : LEAST_OF_A_WORD;
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement;
    const shrink = () => {
      for (let size = fontSize; size >= fontSize * least; size -= 0.5) {
        element.style.fontSize = `${size}px`;
        if (element.scrollWidth > element.clientWidth) continue;
        if (element.scrollHeight <= element.clientHeight || size <= fontSize * LEAST) return;
      }
    };
    const fit = () => {
      // So a word that is too long shows, with the border also by less than a point.
      Object.assign(element.style, { overflowWrap: 'normal', borderRightWidth: '1px' });
      shrink();
      Object.assign(element.style, { overflowWrap: '', borderRightWidth: '' });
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
