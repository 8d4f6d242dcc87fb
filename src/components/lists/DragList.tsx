import { useEffect, useRef, useState } from 'react';
import type { ReactElement } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { Icon } from '../Icon';

interface DragListProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** What a screen reader calls a row. */
  nameOf: (item: Item) => string;
  rowHeight: number;
  renderRow: (item: Item) => ReactElement;
  onReorder: (items: Item[]) => void;
  /** Told when a row is taken and let go, so that the page stays: an iPhone's would scroll along with the finger. */
  onHold: (holds: boolean) => void;
}

/** Keeps a browser from marking text and from scrolling the page away. */
const hold = { userSelect: 'none', touchAction: 'none' } as ViewStyle;

function moved<Item>(items: readonly Item[], from: number, to: number): Item[] {
  const others = items.filter((_, place) => place !== from);
  return [...others.slice(0, to), ...items.slice(from, from + 1), ...others.slice(to)];
}

/** Rows that are put in order by hand: they follow the finger or the mouse, or move by their own two keys. */
export function DragList<Item>({ items, keyOf, nameOf, rowHeight, renderRow, onReorder, onHold }: DragListProps<Item>) {
  const [held, setHeld] = useState<{ from: number; by: number }>();
  const start = useRef(0);
  const last = items.length - 1;
  const to = held && Math.min(Math.max(held.from + Math.round(held.by / rowHeight), 0), last);

  const isHeld = held !== undefined;
  useEffect(() => {
    if (!isHeld) return;
    onHold(true);
    return () => onHold(false);
  }, [isHeld, onHold]);

  const shiftOf = (index: number) => {
    if (!held || to === undefined) return 0;
    if (index === held.from) return held.by;
    if (index > held.from && index <= to) return -rowHeight;
    return index < held.from && index >= to ? rowHeight : 0;
  };
  const drop = () => {
    setHeld(undefined);
    if (held && to !== undefined && to !== held.from) onReorder(moved(items, held.from, to));
  };
  const step = (from: number, by: number) => {
    const target = from + by;
    if (target >= 0 && target <= last) onReorder(moved(items, from, target));
  };

  return items.map((item, index) => (
    <Animated.View
      key={keyOf(item)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent: { pageY } }) => {
        start.current = pageY;
        setHeld({ from: index, by: 0 });
        // Else a page that scrolls takes the finger over on an Android phone.
        return true;
      }}
      onResponderMove={({ nativeEvent: { pageY } }) => setHeld({ from: index, by: pageY - start.current })}
      onResponderRelease={drop}
      onResponderTerminate={() => setHeld(undefined)}
      style={[
        styles.row,
        hold,
        { height: rowHeight, zIndex: held?.from === index ? 1 : 0, transform: [{ translateY: shiftOf(index) }] },
      ]}
    >
      <View style={styles.content}>{renderRow(item)}</View>
      <View
        // No button: a press on it begins to drag the row, as anywhere else.
        accessible
        focusable
        accessibilityRole="adjustable"
        accessibilityLabel={`${nameOf(item)}, place ${index + 1} of ${items.length}`}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => step(index, nativeEvent.actionName === 'increment' ? -1 : 1)}
        {...(Platform.OS === 'web' && {
          tabIndex: 0,
          'aria-valuenow': index + 1,
          onKeyDown: (event: { key: string; preventDefault: () => void }) => {
            const by = { ArrowUp: -1, ArrowDown: 1 }[event.key];
            if (by === undefined) return;
            event.preventDefault();
            step(index, by);
          },
        })}
        style={styles.handle}
      >
        <Icon name="menu" size={22} />
      </View>
    </Animated.View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  content: { flex: 1 },
  handle: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
