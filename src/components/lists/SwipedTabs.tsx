/*
 * Joins a `TabRow` to a page that can be dragged sideways. Taps and swipes both end in `choose`,
 * which tells the owner; the owner then hands back the new `chosen` and the page that belongs to
 * it.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useAppWindow } from '../appWindow';
import { DragArea } from '../DragArea';
import { TabRow } from './TabRow';
import type { TabsProps } from './TabRow';

interface SwipedTabsProps<Name extends string> extends Omit<TabsProps<Name>, 'colour'> {
  /** The page of the chosen tab. */
  children: ReactNode;
}

const CHANGED_BY = 60;

/** A row of tabs above a page; a tap on a name or a swipe across the page changes it. */
export function SwipedTabs<Name extends string>({
  names,
  chosen,
  onChoose,
  pills = false,
  children,
}: SwipedTabsProps<Name>) {
  const { width } = useAppWindow();
  // Kept in state so that the same animated value lasts through all renders.
  const [offset] = useState(() => new Animated.Value(0));
  const index = names.indexOf(chosen);

  const settle = () =>
    Animated.timing(offset, { toValue: 0, duration: 180, useNativeDriver: Platform.OS !== 'web' }).start();
  // The new page starts a third of the width away, on the side where its tab lies, and slides to
  // its place.
  const choose = (name: Name) => {
    if (name === chosen) return;
    offset.setValue(names.indexOf(name) > index ? width / 3 : -width / 3);
    settle();
    onChoose(name);
  };
  const letGo = (by: number, flung: boolean) => {
    // A drag to the right has a positive `by` and leads to the tab before: from index 1, 80 leads
    // to index 0 and -80 to index 2. Past either end there is no name, and the page slides back.
    const next = names[index - Math.sign(by)];
    if (next !== undefined && (flung || Math.abs(by) > CHANGED_BY)) choose(next);
    else settle();
  };

  return (
    <View style={styles.box}>
      <TabRow names={names} chosen={chosen} onChoose={choose} pills={pills} />
      <DragArea axis="x" onMove={(by) => offset.setValue(by / 3)} onEnd={letGo} style={styles.page}>
        <Animated.View style={[styles.page, { transform: [{ translateX: offset }] }]}>{children}</Animated.View>
      </DragArea>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  page: { flex: 1 },
});
