import { useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '../appWindow';
import { CustomText } from '../CustomText';
import { DragArea } from '../DragArea';
import { colorSchemes } from '../theme';

interface SwipedTabsProps<Name extends string> {
  names: readonly Name[];
  chosen: Name;
  onChoose: (name: Name) => void;
  /** Fills the chosen name's place in place of a line below it. */
  pills?: boolean;
  /** The page of the chosen tab. */
  children: ReactNode;
}

const CHANGED_BY = 60;

const colours = { chosen: colorSchemes.appThemeblue, other: colorSchemes.greyBlack };
const filledColours = { chosen: colorSchemes.white, other: colorSchemes.black };

/** A row of tabs above a page; a tap on a name or a swipe across the page changes it. */
export function SwipedTabs<Name extends string>({
  names,
  chosen,
  onChoose,
  pills = false,
  children,
}: SwipedTabsProps<Name>) {
  const { width } = useAppWindow();
  const [offset] = useState(() => new Animated.Value(0));
  const index = names.indexOf(chosen);

  const settle = () =>
    Animated.timing(offset, { toValue: 0, duration: 180, useNativeDriver: Platform.OS !== 'web' }).start();
  const choose = (name: Name) => {
    if (name === chosen) return;
    offset.setValue(names.indexOf(name) > index ? width / 3 : -width / 3);
    settle();
    onChoose(name);
  };
  const letGo = (by: number, flung: boolean) => {
    const next = names[index - Math.sign(by)];
    if (next !== undefined && (flung || Math.abs(by) > CHANGED_BY)) choose(next);
    else settle();
  };

  return (
    <View style={styles.box}>
      <View accessibilityRole="tablist" style={[styles.names, pills && styles.pills]}>
        {names.map((name) => (
          <Pressable
            key={name}
            accessibilityRole="tab"
            accessibilityLabel={name}
            aria-selected={name === chosen}
            onPress={() => choose(name)}
            style={[styles.name, name === chosen && (pills ? styles.filled : styles.chosen)]}
          >
            <CustomText
              desc={name}
              p1
              bold
              center
              numberOfLines={1}
              textColor={(pills ? filledColours : colours)[name === chosen ? 'chosen' : 'other']}
            />
          </Pressable>
        ))}
      </View>
      <DragArea axis="x" onMove={(by) => offset.setValue(by / 3)} onEnd={letGo} style={styles.page}>
        <Animated.View style={[styles.page, { transform: [{ translateX: offset }] }]}>{children}</Animated.View>
      </DragArea>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, overflow: 'hidden' },
  names: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colorSchemes.lightGray },
  name: {
    flex: 1,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 3,
    borderColor: 'transparent',
  },
  chosen: { borderColor: colorSchemes.appThemeblue },
  pills: { borderBottomWidth: 0, paddingHorizontal: 16, paddingTop: 14 },
  filled: { borderBottomWidth: 0, borderRadius: 24, backgroundColor: colorSchemes.appButtonTheme },
  page: { flex: 1 },
});
