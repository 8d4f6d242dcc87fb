/*
 * Shows one dish as a card with its name, its first size and a control that logs or removes it.
 * The quantity alone decides the form: null gives a plus button and no wheel, a number gives the
 * wheel and a delete button. Nothing is stored here, so the card changes only when the parent
 * passes a new quantity.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import type { DishRecord } from '@/services/records';
import { QuantityWheel } from './QuantityWheel';

interface QuickFoodRowProps {
  dish: DishRecord;
  /** What is logged of it. */
  quantity: number | null;
  /** Whether the usual number of pieces is shown beside the size. */
  withCount: boolean;
  onOpen: () => void;
  onAdd: () => Promise<void>;
  /**
   * Also serves removal: the delete button calls it with 0.
   */
  onQuantity: (quantity: number) => Promise<void>;
}

/** A dish that one tap logs; once it is logged, its quantity can be changed or taken away. */
export function QuickFoodRow({ dish, quantity, withCount, onOpen, onAdd, onQuantity }: QuickFoodRowProps) {
  const { dishVariation: name = '', sizes } = dish;
  // Only the first size is shown. With a count of 2, the name "piece" and 80 kcal the line reads
  // "2 piece • 80 kcal"; without withCount the number is left out. A dish without sizes has no
  // such line, but its wheel still gets an empty string as size, which QuantityWheel treats
  // differently from undefined.
  const size = sizes?.[0];
  return (
    <View style={styles.row}>
      <Pressable accessibilityRole="button" onPress={onOpen} style={styles.words}>
        <CustomText desc={name} h5 semibold numberOfLines={2} textColor={colorSchemes.black} />
        {size && (
          <CustomText
            desc={`${withCount ? (size.count ?? '') : ''} ${size.name ?? ''} • ${size.calories?.value ?? 0} ${size.calories?.unit ?? 'kcal'}`}
            p2
            regular
            textColor={colorSchemes.greyBlack}
          />
        )}
      </Pressable>
      {quantity !== null && (
        <QuantityWheel
          label={`Quantity of ${name}`}
          quantity={quantity}
          onQuantity={(next) => void onQuantity(next)}
          size={size?.name ?? ''}
          itemHeight={26}
          wrapperHeight={65}
          scrollerWidth={110}
          wrapperBackground="transparent"
        />
      )}
      <IconButton
        icon={quantity === null ? 'plus' : 'delete-outline'}
        label={`${quantity === null ? 'Add' : 'Delete'} ${name}`}
        step={quantity === null ? 'add' : 'delete'}
        colour={colorSchemes.white}
        onPress={quantity === null ? onAdd : () => onQuantity(0)}
        style={styles.control}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: 270,
    minHeight: 92,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 16,
    backgroundColor: colorSchemes.whiteSix,
  },
  words: { flex: 1, gap: 4 },
  control: { borderRadius: 22, backgroundColor: colorSchemes.brownishGrey },
});
