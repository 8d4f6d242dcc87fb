import { useEffect, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { DragArea } from '../DragArea';

interface SwipedRowProps {
  /** The way in which the row is pushed aside. */
  to: 'left' | 'right';
  /** Told of a swipe that went far enough. A row that its owner doesn't open then springs back. */
  onOpen: () => void;
  open?: boolean;
  onClose?: () => void;
  /** Where the row holds words that a mouse may mark. */
  byFinger?: boolean;
  /** Lies beneath the row's edge and shows while it is open; it must have a width of its own. */
  action?: ReactNode;
  children: ReactNode;
}

const OPENED_BY = 50;
/** How far the row opens. */
const WIDTH = 75;

function slide(offset: Animated.Value, toValue: number) {
  Animated.timing(offset, { toValue, duration: 180, useNativeDriver: Platform.OS !== 'web' }).start();
}

/** A browser also gives the focus back to what was tapped before a question. */
const isByKeys = ({ target }: { target: unknown }) =>
  Platform.OS !== 'web' || (target as Element).matches(':focus-visible');

/** A row that a swipe pushes aside: to do something at once, or to show what lies beneath its edge. */
export function SwipedRow({ to, onOpen, open = false, onClose, byFinger, action, children }: SwipedRowProps) {
  const direction = to === 'left' ? -1 : 1;
  const rest = open ? direction * WIDTH : 0;
  const [offset] = useState(() => new Animated.Value(rest));
  useEffect(() => slide(offset, rest), [offset, rest]);

  const follow = (by: number) => {
    const way = Math.min(Math.max(direction * (rest + by), 0), WIDTH * 1.3);
    offset.setValue(direction * way);
  };
  const letGo = (by: number) => {
    slide(offset, rest);
    if (!open && direction * by >= OPENED_BY) onOpen();
    if (open && direction * by < 0) onClose?.();
  };

  return (
    <View style={styles.row}>
      {action !== undefined && (
        // Who moves by keys or by a screen reader reaches the action without a swipe, and leaves it closed.
        <View
          onFocus={(event) => !open && isByKeys(event) && onOpen()}
          onBlur={() => open && onClose?.()}
          style={[styles.action, to === 'left' ? styles.right : styles.left]}
        >
          {action}
        </View>
      )}
      <Animated.View style={{ transform: [{ translateX: offset }] }}>
        <DragArea axis="x" byFinger={byFinger} onMove={follow} onEnd={letGo}>
          {children}
        </DragArea>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  action: { position: 'absolute', top: 0, bottom: 0 },
  left: { left: 0 },
  right: { right: 0 },
});
