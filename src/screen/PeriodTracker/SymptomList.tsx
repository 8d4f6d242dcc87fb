import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { TextField } from '@/components/fields/TextField';
import { severities } from '@/domain/cycle/symptoms';
import type { SymptomEntry } from '@/domain/cycle/symptoms';
import { Colors } from '@/shared/cycle/colours';
import { CustomImage } from './getImages';
import { Chips } from './Chips';

interface SymptomListProps {
  entries: readonly SymptomEntry[];
  onChange: (entries: SymptomEntry[]) => void;
  /** The words of the entry "Others", where the list has one. */
  others?: string;
  /** Told nothing when "Others" is no longer ticked. */
  onOthers?: (text: string | null) => void;
}

/** Symptoms or moods to tick, each with its severity. */
export function SymptomList({ entries, onChange, others = '', onOthers }: SymptomListProps) {
  const change = (entry: SymptomEntry, changes: Partial<SymptomEntry>) =>
    onChange(entries.map((one) => (one === entry ? { ...one, ...changes } : one)));
  const tick = (entry: SymptomEntry) => {
    const ticked = !entry.isSeveritySelected;
    change(entry, { isSeveritySelected: ticked, selectedSeverity: null });
    if (entry.category === 'others' && !ticked) onOthers?.(null);
  };

  return entries.map((entry) => {
    const { text, image, isSeveritySelected, category, selectedSeverity, field } = entry;
    return (
      <View key={field} style={styles.entry}>
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel={text}
          aria-checked={isSeveritySelected}
          onPress={() => tick(entry)}
          style={styles.row}
        >
          <CustomImage source={image} size={40} />
          <CustomText desc={text} h5 semibold textColor={Colors.black} style={styles.text} />
          <CustomImage source={isSeveritySelected ? 'checkedCheckBox' : 'unCheckedImage'} size={26} />
        </Pressable>
        {isSeveritySelected && category !== 'others' && (
          <View style={styles.detail}>
            <CustomText desc="How severe is it?" p2 regular textColor={Colors.shutleGray} />
            <Chips
              label={`How severe is it? ${text}`}
              options={severities}
              chosen={selectedSeverity ? [selectedSeverity] : []}
              onChoose={(severity) => change(entry, { selectedSeverity: severity })}
            />
          </View>
        )}
        {isSeveritySelected && category === 'others' && (
          <TextField
            label="Others"
            labelHidden
            multiline
            placeholder="Please specify others"
            value={others}
            onChangeText={(typed) => onOthers?.(typed)}
          />
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  entry: { gap: 8, paddingBottom: 8, borderBottomWidth: 1, borderColor: Colors.gray200 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  detail: { gap: 8, paddingLeft: 52, paddingBottom: 6 },
});
