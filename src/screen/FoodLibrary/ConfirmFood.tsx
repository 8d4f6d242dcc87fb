import { StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { IconButton } from '@/components/IconButton';
import { LongList } from '@/components/lists/LongList';
import { colorSchemes } from '@/components/theme';
import type { FoodListItem } from '@/domain/food/foodItems';
import { QuantityWheel } from './QuantityWheel';

interface ConfirmFoodProps {
  selection: readonly FoodListItem[];
  onQuantity: (item: FoodListItem, quantity: number) => void;
  onDelete: (item: FoodListItem) => void;
}

/** The chosen dishes, each with a wheel for its quantity and a mark that takes it out again. */
export function ConfirmFood({ selection, onQuantity, onDelete }: ConfirmFoodProps) {
  return (
    <LongList
      items={selection}
      keyOf={({ dietObjectId }) => dietObjectId}
      contentContainerStyle={styles.list}
      renderRow={(item) => (
        <View style={styles.row}>
          <View style={styles.words}>
            <CustomText desc={item.dishVariation} h5 semibold numberOfLines={2} textColor={colorSchemes.black} />
            <View style={styles.detail}>
              <CustomText desc={`${item.count} ${item.size}`} p2 regular textColor={colorSchemes.greyBlack} />
              {Boolean(Number(item.caloryvalue)) && <Icon name="fire" size={16} colour={colorSchemes.orangeish} />}
              <CustomText
                desc={`${item.caloryvalue} ${item.caloryunit}`}
                p2
                regular
                textColor={colorSchemes.greyBlack}
              />
            </View>
          </View>
          <QuantityWheel
            label={`Quantity of ${item.dishVariation}`}
            quantity={item.selectedQuantity}
            onQuantity={(quantity) => onQuantity(item, quantity)}
            itemHeight={26}
            wrapperHeight={65}
            scrollerWidth={75}
            wrapperBackground="transparent"
          />
          <IconButton
            icon="delete-outline"
            label={`Delete ${item.dishVariation}`}
            colour={colorSchemes.topaz}
            onPress={() => onDelete(item)}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  list: { gap: 10, padding: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 84,
    paddingLeft: 16,
    paddingRight: 4,
    paddingVertical: 8,
    borderRadius: 16,
    backgroundColor: colorSchemes.whiteSix,
  },
  words: { flex: 1, gap: 4 },
  detail: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
});
