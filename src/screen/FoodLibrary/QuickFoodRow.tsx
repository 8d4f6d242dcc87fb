import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { FoodScrollPicker } from '@/components/ScrollPicker';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';
import { wheelPickerDataIntType, wheelPickerDataStrType } from '@/domain/units';
import type { DishRecord } from '@/services/records';

interface QuickFoodRowProps {
  dish: DishRecord;
  /** What is logged of it. */
  quantity: number | null;
  /** Whether the usual number of pieces is shown beside the size. */
  withCount: boolean;
  onOpen: () => void;
  onAdd: () => Promise<void>;
  onQuantity: (quantity: number) => Promise<void>;
}

/** A dish that one tap logs; once it is logged, its quantity can be changed or taken away. */
export function QuickFoodRow({ dish, quantity, withCount, onOpen, onAdd, onQuantity }: QuickFoodRowProps) {
  const [add, adding] = useSingleRun(onAdd);
  const [remove, removing] = useSingleRun(() => onQuantity(0));
  const { dishVariation: name = '', sizes } = dish;
  const size = sizes?.[0];
  const [run, icon, label] =
    quantity === null
      ? ([add, 'plus', `Add ${name}`] as const)
      : ([remove, 'delete-outline', `Delete ${name}`] as const);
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
        <FoodScrollPicker
          accessibilityLabel={`Quantity of ${name}`}
          dataSource={wheelPickerDataStrType}
          selectedIndex={Math.max(wheelPickerDataStrType.indexOf(String(quantity)), 0)}
          foodaddlist
          quantity={size?.name}
          itemHeight={26}
          wrapperHeight={65}
          scrollerWidth={110}
          wrapperBackground="transparent"
          onValueChange={(_, place) => void onQuantity(wheelPickerDataIntType[place] ?? 1)}
        />
      )}
      <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={run} style={styles.control}>
        {adding || removing ? (
          <Spinner size="small" colour={colorSchemes.white} />
        ) : (
          <Icon name={icon} colour={colorSchemes.white} />
        )}
      </Pressable>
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
  control: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.brownishGrey,
  },
});
