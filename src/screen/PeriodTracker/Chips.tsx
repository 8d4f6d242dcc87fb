import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Colors } from '@/shared/cycle/colours';

interface ChipsProps<Value extends string> {
  /** What is asked, for a screen reader. */
  label: string;
  options: readonly (readonly [value: Value, text: string])[];
  chosen: readonly string[];
  /** As many as apply, in place of one. */
  several?: boolean;
  onChoose: (value: Value) => void;
}

/** Short answers in a row. */
export const Chips = <Value extends string>({ label, options, chosen, several, onChoose }: ChipsProps<Value>) => (
  <View accessibilityRole={several ? undefined : 'radiogroup'} accessibilityLabel={label} style={styles.chips}>
    {options.map(([value, text]) => {
      const isChosen = chosen.includes(value);
      return (
        <Pressable
          key={value}
          accessibilityRole={several ? 'checkbox' : 'radio'}
          accessibilityLabel={text}
          aria-checked={isChosen}
          onPress={() => onChoose(value)}
          style={[styles.chip, isChosen && styles.chosen]}
        >
          <CustomText desc={text} p2 semibold textColor={isChosen ? Colors.white : Colors.newThemeBlue} />
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: Colors.newThemeBlue,
    backgroundColor: Colors.white,
  },
  chosen: { backgroundColor: Colors.newThemeBlue },
});
