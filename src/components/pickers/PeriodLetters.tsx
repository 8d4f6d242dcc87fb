import { Pressable, StyleSheet, View } from 'react-native';
import { spokenRoles } from '@/platform/spokenRoles';
import { useAppSelector } from '@/store';
import { isIndigoEdition } from '@/store/selectors';
import { CustomText } from '../CustomText';
import { loadAnew } from '../loadAnew';
import { colorSchemes } from '../theme';

interface PeriodLettersProps<Name extends string> {
  /** The letter, and what a screen reader says in its place. */
  periods: readonly { name: Name; letter: string; title: string }[];
  chosen: Name;
  onChoose: (name: Name) => void;
}

/** The letters in a page's header that choose a day, a week, a month or a year. */
export function PeriodLetters<Name extends string>({ periods, chosen, onChoose }: PeriodLettersProps<Name>) {
  const indigo = useAppSelector(isIndigoEdition);
  return (
    <View accessibilityRole="tablist" style={[styles.letters, indigo && styles.indigoLetters]}>
      {periods.map(({ name, letter, title }) => {
        const selected = name === chosen;
        return (
          <Pressable
            key={name}
            accessibilityRole={spokenRoles.tab}
            accessibilityLabel={title}
            aria-selected={selected}
            onPress={() => {
              onChoose(name);
              if (selected) loadAnew();
            }}
            style={[styles.letter, selected && (indigo ? styles.indigoSelected : styles.selected)]}
          >
            <CustomText
              desc={letter}
              h5
              bold
              textColor={selected && indigo ? colorSchemes.indigo : colorSchemes.white}
            />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  letters: {
    flexDirection: 'row',
    maxWidth: '100%',
    padding: 4,
    borderRadius: 26,
    backgroundColor: 'rgba(45,199,203,0.3)',
  },
  indigoLetters: { backgroundColor: 'rgba(102, 126, 193,0.3)' },
  letter: { width: 44, height: 44, flexShrink: 1, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: colorSchemes.boxbgcolor },
  indigoSelected: { backgroundColor: colorSchemes.white },
});
