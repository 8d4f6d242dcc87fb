import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import type { AmountLine } from '@/domain/shop/prices';

/** What an order costs, line by line. */
export const Amounts = ({ lines }: { lines: readonly AmountLine[] }) => (
  <View style={styles.lines}>
    {lines.map(({ label, amount, total = false }) => (
      <View key={label} accessible accessibilityLabel={`${label} ${amount}`} style={styles.line}>
        <CustomText
          desc={label}
          h5
          bold={total}
          regular={!total}
          textColor={colorSchemes.blackTwo}
          style={styles.label}
        />
        <CustomText desc={amount} h5 bold={total} regular={!total} textColor={colorSchemes.blackTwo} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  lines: { gap: 10, paddingTop: 16, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
});
