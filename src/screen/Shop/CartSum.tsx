import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import type { AmountLine } from '@/domain/shop/cartAmounts';

const Line = ({ label, amount, total }: AmountLine) => (
  <View accessible accessibilityLabel={`${label} ${amount}`} style={styles.line}>
    <CustomText desc={label} h5 bold={total} regular={!total} textColor={colorSchemes.blackTwo} style={styles.label} />
    <CustomText desc={amount} h5 bold={total} regular={!total} textColor={colorSchemes.blackTwo} />
  </View>
);

/** The sum of the cart. It stands above the button that charges it, in view however small the phone is. */
export function CartSum({ lines }: { lines: readonly AmountLine[] }) {
  const sum = lines.find(({ total }) => total);
  return (
    sum && (
      <View style={styles.sum}>
        <Line {...sum} />
      </View>
    )
  );
}

/** What makes up the sum of the cart, line by line. */
export const CartAmounts = ({ lines }: { lines: readonly AmountLine[] }) => (
  <View style={styles.lines}>{lines.map((line) => !line.total && <Line key={line.label} {...line} />)}</View>
);

const styles = StyleSheet.create({
  lines: { gap: 10, paddingTop: 16, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
  sum: { paddingTop: 10, borderTopWidth: 1, borderColor: colorSchemes.lightGray },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1 },
});
