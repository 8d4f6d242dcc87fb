/*
 * Offers answers to tap, as a box of ticked rows or as a pair of tiles for yes and no. Neither
 * keeps the choice itself: a tap is reported to the owner, and the tick or the filled tile changes
 * once the owner passes the new choice back.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useIsSmallPhone } from '../appWindow';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import { cardShadow, colorSchemes } from '../theme';
import { Tick } from '../fields/Tick';

interface ChoicesProps {
  /**
   * The key identifies a row and is what a tap reports, so keys must be unique; the text is what
   * is shown and read out.
   */
  options: readonly { key: string; text: string }[];
  /**
   * Holds keys, not texts. A key that matches no option simply ticks nothing.
   */
  chosen: readonly string[];
  /** One answer, or as many as apply. */
  several?: boolean;
  /** Stands in a box of its owner, in place of one in the talk. */
  wide?: boolean;
  /** The box around it is only as high as rows of one line. */
  dense?: boolean;
  /**
   * Gets the tapped key even when that row is already ticked. Whether this adds, replaces or
   * removes an answer is up to the owner, since several changes just the role that a screen reader
   * hears.
   */
  onChoose: (key: string) => void;
}

/** How high a row is, while its text has room in one line. */
export const useRowHeight = () => (useIsSmallPhone() ? 44 : 52);

/** A box of rows to tick. */
export function Choices({ options, chosen, several = false, wide = false, dense = false, onChoose }: ChoicesProps) {
  // A minimum, not a fixed height, so text that wraps makes its row grow. The padding of spaced
  // rows counts within it: the tick of 26 with 6 above and below needs 38, which still fits in 44.
  const minHeight = useRowHeight();
  return (
    <View style={wide ? styles.wide : styles.box}>
      {options.map(({ key, text }) => {
        const checked = chosen.includes(key);
        return (
          <Pressable
            key={key}
            accessibilityRole={several ? 'checkbox' : 'radio'}
            accessibilityLabel={text}
            aria-checked={checked}
            onPress={() => onChoose(key)}
            style={[styles.row, { minHeight }, !dense && styles.spaced]}
          >
            <CustomText
              desc={text}
              h5
              regular={!checked}
              semibold={checked}
              textColor={colorSchemes.black}
              style={styles.text}
            />
            <Tick on={checked} size={26} />
          </Pressable>
        );
      })}
    </View>
  );
}

/** The two answers to a plain question. */
export function YesNo({ chosen, onChoose }: { chosen?: 'Yes' | 'No'; onChoose: (answer: 'Yes' | 'No') => void }) {
  return (
    <View style={styles.pair}>
      {(['Yes', 'No'] as const).map((answer) => {
        // While chosen is undefined neither tile matches, so an open question shows both unfilled.
        const checked = answer === chosen;
        return (
          <Pressable
            key={answer}
            accessibilityRole="radio"
            accessibilityLabel={answer}
            aria-checked={checked}
            onPress={() => onChoose(answer)}
            style={[styles.tile, checked && styles.checked]}
          >
            <Icon
              name={answer === 'Yes' ? 'check' : 'close'}
              size={26}
              colour={checked ? colorSchemes.white : colorSchemes.appButtonTheme}
            />
            <CustomText desc={answer} h5 bold textColor={checked ? colorSchemes.white : colorSchemes.black} />
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The wide style has no background, shadow or left margin, because the owner's box provides the
 * surface.
 */
const styles = StyleSheet.create({
  box: { marginLeft: 32, borderRadius: 18, paddingHorizontal: 16, backgroundColor: colorSchemes.white, ...cardShadow },
  wide: { paddingHorizontal: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  spaced: { paddingVertical: 6 },
  text: { flex: 1 },
  pair: { flexDirection: 'row', gap: 14 },
  tile: {
    flex: 1,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  checked: { backgroundColor: colorSchemes.appButtonTheme },
});
