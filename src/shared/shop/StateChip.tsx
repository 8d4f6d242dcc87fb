import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';

/** The state of an order in a word: green while it runs, else red. */
export function StateChip({ word }: { word: string }) {
  const [border, text] = word === 'Active' ? ['#4cc93d', '#217A17'] : ['#ff7777', '#C02B2B'];
  return (
    <View style={[styles.chip, { borderColor: border }]}>
      <CustomText desc={word} p3 bold textColor={text} />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', paddingVertical: 3, paddingHorizontal: 10, borderRadius: 12, borderWidth: 1 },
});
