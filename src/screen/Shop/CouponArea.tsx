import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { TextField } from '@/components/fields/TextField';
import { colorSchemes } from '@/components/theme';
import type { Cart } from './useCart';

/** Takes one coupon for the order, or takes it off again. */
export function CouponArea({ coupon, offered = true }: { coupon: Cart['coupon']; offered?: boolean }) {
  const { applied, lost, typed, opened } = coupon;
  if (!opened) {
    return offered ? <Button label="Have a coupon code?" kind="link" onPress={coupon.onOpen} /> : null;
  }
  return (
    <View style={styles.area}>
      <View style={styles.row}>
        <View style={styles.field}>
          {/* With the field that was typed into, the keyboard goes, which stands over the sums. */}
          <TextField
            key={applied}
            label="Coupon code"
            labelHidden
            icon="gift-outline"
            placeholder="Enter coupon code"
            autoCapitalize="characters"
            autoCorrect={false}
            editable={!applied && !coupon.exchanging}
            value={applied ?? typed}
            onChangeText={coupon.onType}
          />
        </View>
        <Button
          label={applied ? 'Remove' : 'Apply'}
          step={applied ? 'remove' : 'apply'}
          kind="outlined"
          onPress={coupon.exchange}
          style={styles.button}
        />
      </View>
      {applied && <CustomText desc="Coupon applied successfully!" p2 semibold textColor="#1E7F4F" />}
      {lost !== undefined && (
        <CustomText desc={`${lost} can't be used for this.`} p2 semibold textColor={colorSchemes.greyBlack} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { flex: 1 },
  button: { paddingHorizontal: 16 },
});
