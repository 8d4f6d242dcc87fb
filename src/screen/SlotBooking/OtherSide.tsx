import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { colorSchemes } from '@/components/theme';
import { Thumbnail } from '@/components/Thumbnail';
import { otherSide, titleLine } from '@/domain/bookings/bookingItems';
import type { BookingItem } from '@/services/records';
import { useAppSelector } from '@/store';

/** Whom a booking is with. */
export function OtherSide({ item, withTitle = false }: { item: BookingItem; withTitle?: boolean }) {
  const role = useAppSelector((state) => state.product.profileDetails.role);
  const { name, picture } = otherSide(item, role);
  const title = titleLine(item.title);
  return (
    <View style={styles.block}>
      <Thumbnail source={picture} size={55} />
      <View style={styles.words}>
        <CustomText desc="Appointment with" p2 regular textColor={colorSchemes.greyBlack} />
        <CustomText desc={name} h4 bold numberOfLines={3} textColor={colorSchemes.black} />
        {withTitle && title !== '' && title !== name && (
          <CustomText desc={title} p2 regular textColor={colorSchemes.greyBlack} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, gap: 2 },
});
