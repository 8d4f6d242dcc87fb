/*
 * Draws a bought device with its picture, texts and price, and offers its invoice and its
 * tracking. Either address may still be missing from the order, so both handlers look it up when
 * pressed and show a message if there is none. The invoice is opened from here, while the tracking
 * address is handed to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { LinkedText } from '@/components/LinkedText';
import { Picture } from '@/components/Picture';
import { cardShadow, colorSchemes } from '@/components/theme';
import { openWebPage } from '@/platform/addresses';
import { settings } from '@/platform/settings';
import { showToast } from '@/services/notices';

import type { DeviceOrder } from '@/services/records';

interface DeviceOrderCardProps {
  /**
   * Holds the product and the order's own data side by side. Both are read as possibly missing, so
   * an incomplete record still draws a card, with empty texts and a bare "₹".
   */
  order: DeviceOrder;
  /** Stands below the description. */
  date?: string;
  /**
   * Called with a trimmed address that is not blank. Without one, the card shows its own message
   * and this is not called.
   */
  onTrack: (address: string) => unknown;
}

/**
 * Uses `||` and not `??`, so that an address of only spaces, trimmed to an empty text, also counts
 * as missing.
 */
const filled = (address: string | null | undefined) => address?.trim() || undefined;

/** A device that was bought, with its invoice and its way to the buyer. */
export function DeviceOrderCard({ order: { products, order }, date, onTrack }: DeviceOrderCardProps) {
  // `order` here is the inner record taken out of the prop of the same name, not the prop itself.
  const invoice = () => {
    const address = filled(order?.invoiceUrl);
    return address ? openWebPage(address) : showToast('Please try again later');
  };
  const track = () => {
    const address = filled(order?.trackUrl);
    if (address) return onTrack(address);
    showToast('Your order has been confirmed. You will be able to track it soon. Please check again later. Thank you!');
  };
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Picture address={products?.images?.[0] ?? settings.devicePictureUrl} style={styles.picture} />
        <View style={styles.texts}>
          <CustomText desc={products?.title ?? ''} h5 bold textColor={colorSchemes.black} />
          <LinkedText desc={products?.description ?? ''} p2 regular textColor={colorSchemes.greyBlack} />
          {date !== undefined && <CustomText desc={date} p2 regular textColor={colorSchemes.greyBlack} />}
        </View>
        <CustomText desc={`₹${products?.price ?? ''}`} h5 bold textColor={colorSchemes.black} />
      </View>
      <View style={styles.controls}>
        <Button
          label="Download Invoice"
          icon="file-document-outline"
          kind="link"
          onPress={invoice}
          style={styles.control}
        />
        <Button label="Track Order" icon="map-marker" kind="link" onPress={track} style={styles.control} />
      </View>
    </View>
  );
}

/**
 * The texts fill the room between picture and price, and the two controls wrap onto a second line
 * where the width is short.
 */
const styles = StyleSheet.create({
  card: { padding: 16, gap: 8, borderRadius: 18, backgroundColor: colorSchemes.white, ...cardShadow },
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  picture: { width: 50, height: 50, borderRadius: 25 },
  control: { paddingHorizontal: 4 },
  controls: { columnGap: 12, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
});
