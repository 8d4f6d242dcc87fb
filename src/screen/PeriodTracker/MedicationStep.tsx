import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { SearchField } from '@/components/fields/SearchField';
import { Spinner } from '@/components/Spinner';
import { getMedication } from '@/services/requests/medications';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';
import { useMedicineSearch } from '@/shared/medicines/useMedicineSearch';

interface MedicationStepProps {
  text: string;
  onText: (text: string) => void;
  /** Names, in the order in which they were chosen. */
  chosen: readonly string[];
  onToggle: (name: string) => void;
}

/** Medicines to search and choose; before anything is typed, the server's suggestions. */
export function MedicationStep({ text, onText, chosen, onToggle }: MedicationStepProps) {
  const { medicines, nothingFound, searching } = useMedicineSearch(text, getMedication, {
    suggests: true,
    silent: true,
  });
  const names = [...new Set(medicines.flatMap(({ drugName }) => drugName ?? []))];
  return (
    <>
      <SearchField value={text} onChangeText={onText} />
      {searching && <Spinner size="small" />}
      {nothingFound && <CustomText desc="No medicine was found." p2 regular center textColor={Colors.shutleGray} />}
      <View>
        {names.map((name) => {
          const isChosen = chosen.includes(name);
          return (
            <Pressable
              key={name}
              accessibilityRole="checkbox"
              accessibilityLabel={name}
              aria-checked={isChosen}
              onPress={() => onToggle(name)}
              style={styles.row}
            >
              <CustomText desc={name} h5 regular textColor={Colors.black} style={styles.name} />
              <CustomImage source={isChosen ? 'checkedCheckBox' : 'addPlusImage'} size={26} />
            </Pressable>
          );
        })}
      </View>
      {chosen.length > 0 && (
        <View style={styles.chosen}>
          {chosen.map((name) => (
            <View key={name} style={styles.row}>
              <CustomText desc={name} h5 semibold textColor={Colors.newThemeBlue} style={styles.name} />
              <IconButton
                icon="delete-outline"
                label={`Remove ${name}`}
                colour={Colors.shadeOfCyan}
                onPress={() => onToggle(name)}
              />
            </View>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    borderBottomWidth: 1,
    borderColor: Colors.gray200,
  },
  name: { flex: 1 },
  chosen: { borderRadius: 12, backgroundColor: Colors.lavendarMist },
});
