/*
 * Lays a quantity wheel, a size wheel and a button for the size's picture in one row. Quantity and
 * size belong to the caller, which gets each turn through a callback and passes the new value back
 * in; only whether the picture popup is open is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { Picture } from '@/components/Picture';
import { PopupCard } from '@/components/popups/PopupCard';
import { FoodScrollPicker } from '@/components/pickers/ScrollPicker';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { QuantityWheel } from './QuantityWheel';

/** High enough for the items beside the chosen one to show that it turns. */
const wheelSize = { itemHeight: 34, wrapperHeight: 96 } as const;

interface PortionWheelsProps {
  quantityTitle: string;
  sizeTitle: string;
  /**
   * Need not be one of the numbers the wheel offers, since QuantityWheel adds a missing one to its
   * list.
   */
  quantity: number;
  onQuantity: (quantity: number) => void;
  /**
   * The joined names are the key of the size wheel, so a changed list mounts a new wheel that
   * starts at sizePlace, while a new array with the same names keeps the wheel.
   */
  sizes: readonly string[];
  /**
   * Index into sizes, not a name. It also picks the words for the picture, which are empty when
   * the index lies outside the list.
   */
  sizePlace: number;
  onSize: (place: number) => void;
  /** Address of a picture of the chosen size. */
  picture?: string;
}

/** How much of a dish: a wheel for the quantity, one for the size, and a picture of that size. */
export function PortionWheels({
  quantityTitle,
  sizeTitle,
  quantity,
  onQuantity,
  sizes,
  sizePlace,
  onSize,
  picture,
}: PortionWheelsProps) {
  // The picture takes 70% of the window: at a width of 400 it is 280 wide.
  const { width } = useAppWindow();
  const [showsPicture, setShowsPicture] = useState(false);
  return (
    <View style={styles.row}>
      <View style={styles.column}>
        <CustomText desc={quantityTitle} p2 semibold textColor={colorSchemes.greyBlack} />
        <QuantityWheel
          label={quantityTitle}
          quantity={quantity}
          onQuantity={onQuantity}
          {...wheelSize}
          scrollerWidth={80}
        />
      </View>
      <View style={styles.column}>
        <CustomText desc={sizeTitle} p2 semibold textColor={colorSchemes.greyBlack} />
        <FoodScrollPicker
          key={sizes.join()}
          accessibilityLabel={sizeTitle}
          dataSource={sizes}
          selectedIndex={sizePlace}
          {...wheelSize}
          scrollerWidth={120}
          onValueChange={(_, place) => onSize(place)}
        />
      </View>
      <IconButton
        icon="image-outline"
        label="Show this size"
        size={28}
        colour={colorSchemes.topaz}
        onPress={() => setShowsPicture(true)}
        style={styles.show}
      />
      <PopupCard visible={showsPicture} title="Measurement" onClose={() => setShowsPicture(false)}>
        <Picture
          address={picture}
          words={sizes[sizePlace] ?? ''}
          resizeMode="contain"
          style={[styles.picture, { width: width * 0.7 }]}
        >
          <Spinner size="small" />
        </Picture>
      </PopupCard>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  column: { alignItems: 'center', gap: 6 },
  show: { width: 52, height: 52, borderRadius: 26, backgroundColor: colorSchemes.lightPink },
  picture: { height: 110, borderRadius: 12, backgroundColor: colorSchemes.white },
});
