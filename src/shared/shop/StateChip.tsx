import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { getColorText } from '@/domain/shop/orderState';

/** Darker, to be read on white. */
const lettering = { '#4cc93d': '#217A17', '#ff7777': '#C02B2B' } as const;

/** The state of an order in a word. */
export function StateChip({ word }: { word: string }) {
  const colour = getColorText(word.toUpperCase());
  return (
    <View style={[styles.chip, { borderColor: colour }]}>
      <CustomText desc={word} p3 bold textColor={lettering[colour]} />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', paddingVertical: 3, paddingHorizontal: 10, borderRadius: 12, borderWidth: 1 },
});
