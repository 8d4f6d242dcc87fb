/*
 * Draws one pressable for each name and marks the chosen one by a coloured line or a filled pill.
 * It holds no state: a tap only calls `onChoose`, and the look changes once the owner passes
 * another `chosen`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { spokenRoles } from '@/platform/spokenRoles';
import { CustomText } from '../CustomText';
import { colorSchemes } from '../theme';

export interface TabsProps<Name extends string> {
  /**
   * Each name is at once the key, the label and the value handed to `onChoose`, so no name may
   * occur twice.
   */
  names: readonly Name[];
  chosen: Name;
  /**
   * Also called for a tap on the name that is chosen already.
   */
  onChoose: (name: Name) => void;
  /** Of the chosen name and the line below it. */
  colour?: string;
  /** Fills the chosen name's place in place of a line below it. */
  pills?: boolean;
}

/** Names side by side, one of them chosen. */
export const TabRow = <Name extends string>({
  names,
  chosen,
  onChoose,
  colour = colorSchemes.appThemeblue,
  pills = false,
}: TabsProps<Name>) => (
  <View accessibilityRole="tablist" style={[styles.tabs, pills && styles.pills]}>
    {names.map((name) => {
      const isChosen = name === chosen;
      // For the names that aren't chosen. With pills the chosen name is white on its filling, and
      // `colour` has no effect.
      const other = pills ? colorSchemes.black : colorSchemes.greyBlack;
      return (
        <Pressable
          key={name}
          accessibilityRole={spokenRoles.tab}
          accessibilityLabel={name}
          aria-selected={isChosen}
          onPress={() => onChoose(name)}
          style={[styles.tab, pills && styles.pill, isChosen && (pills ? styles.filled : { borderColor: colour })]}
        >
          <CustomText
            desc={name}
            p1
            bold
            center
            numberOfLines={1}
            textColor={!isChosen ? other : pills ? colorSchemes.white : colour}
          />
        </Pressable>
      );
    })}
  </View>
);

/**
 * Each tab without pills has a line of 3, transparent until it is chosen, so choosing one doesn't
 * shift the names.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colorSchemes.lightGray },
  tab: {
    flex: 1,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 3,
    borderColor: 'transparent',
  },
  pills: { borderBottomWidth: 0, paddingHorizontal: 16, paddingTop: 14 },
  pill: { borderBottomWidth: 0, borderRadius: 24 },
  filled: { backgroundColor: colorSchemes.appButtonTheme },
});
