/*
 * Draws the options of a question as a wrapping group of radio buttons. It keeps no choice itself:
 * `isChosen` is asked for each option on every render, and a tap only reports the option through
 * `onChoose`, so the mark stays once the owner has taken the choice over.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useIsSmallPhone } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import type { AssessmentOption } from '@/services/records';

interface OptionButtonsProps {
  /**
   * Null or undefined gives an empty group, not an error.
   */
  options: readonly AssessmentOption[] | null | undefined;
  isChosen: (option: AssessmentOption) => boolean;
  onChoose: (option: AssessmentOption) => void;
  /** Two stand beside one another; "other" takes a row of its own. */
  inPairs?: boolean;
  /** For pages that are used at arm's length. */
  large?: boolean;
}

/**
 * The alias is turned into a string first, so a number or null can't break the comparison. "Other"
 * and "OTHER" match, "others" doesn't.
 */
const takesRow = ({ alias }: AssessmentOption) => String(alias).toLowerCase() === 'other';

/** The answers of a question, one of which a tap gives. */
export function OptionButtons({ options, isChosen, onChoose, inPairs = false, large = false }: OptionButtonsProps) {
  const isSmall = useIsSmallPhone();
  return (
    <View accessibilityRole="radiogroup" style={[styles.options, isSmall && styles.close]}>
      {(options ?? []).map((option, place) => {
        // More than one option can be marked if the owner's test says so; nothing here limits it
        // to one.
        const chosen = isChosen(option);
        return (
          <Pressable
            key={`${option.alias} ${place}`}
            accessibilityRole="radio"
            accessibilityLabel={option.options}
            aria-checked={chosen}
            onPress={() => onChoose(option)}
            style={({ pressed }) => [
              styles.option,
              large && !isSmall && styles.large,
              inPairs && !takesRow(option) ? styles.half : styles.whole,
              (chosen || pressed) && styles.chosen,
            ]}
          >
            <CustomText desc={option.options} h3={large} h5={!large} semibold center textColor={colorSchemes.white} />
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * Two halves of 48% leave 4% of the row, which `space-between` puts in the middle. Wider halves
 * would wrap one below the other from just over 50%.
 */
const styles = StyleSheet.create({
  options: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 12,
  },
  close: { rowGap: 8 },
  option: {
    minHeight: 52,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.boxbgcolor,
  },
  large: { minHeight: 60 },
  half: { width: '48%' },
  whole: { width: '100%' },
  chosen: { backgroundColor: '#666DC7' },
});
