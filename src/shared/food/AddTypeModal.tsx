import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { mealClock, mealGroup, onDay } from '@/domain/mealChoice';
import type { MealGroup } from '@/domain/mealChoice';
import { SOMETHING_WENT_WRONG } from '@/services/connectionAlert';
import { showToast } from '@/services/notices';
import type { FoodCategory } from '@/services/records';
import { handleInvalidResponses } from '@/services/handleInvalidResponses';
import { useAppDispatch, useAppSelector } from '@/store';
import { addFoodType, getFoodCategoriesv2, setFoodTypeModal, storeFoodCategories } from '@/store/actions';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { PopupCard } from '@/components/PopupCard';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';

const icons: Record<MealGroup, IconName> = {
  breakfast: 'weather-sunny',
  lunch: 'food',
  dinner: 'weather-night',
  snack: 'food-apple-outline',
  water: 'cup-water',
  others: 'food',
  sup: 'moon-waning-crescent',
  beverage: 'glass-cocktail',
};

interface AddTypeModalProps {
  showTypeModal: boolean;
  /** Called without a reason when a meal was chosen, with "close" when the popup was dismissed. */
  handleModal: (reason?: 'close') => void;
  /** The day onto which the chosen meal's time is moved. */
  date?: Date;
}

/** The meals of a day to choose from, loaded when they appear. */
function Meals({ onChoose }: { onChoose: (category: FoodCategory) => void }) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.product.profileDetails?.id ?? '');
  const [categories, setCategories] = useState<FoodCategory[]>();
  const [loading, setLoading] = useState(true);

  const load = useEffectEvent(async (): Promise<FoodCategory[] | undefined> => {
    try {
      const reply = await getFoodCategoriesv2({ userId });
      if (reply.status === 200) {
        const list = (await reply.json()) as FoodCategory[];
        if (list.length > 0) dispatch(storeFoodCategories(list));
        return [...list].sort((one, other) => (one.time ?? '').localeCompare(other.time ?? ''));
      }
      if (reply.status) await handleInvalidResponses(reply);
      else showToast(SOMETHING_WENT_WRONG.trim());
    } catch {
      showToast(SOMETHING_WENT_WRONG.trim());
    }
    return undefined;
  });
  useEffect(() => {
    void load().then((list) => {
      setCategories(list);
      setLoading(false);
    });
  }, []);

  return (
    <ScrollView style={styles.list}>
      {categories?.map((category) => {
        const clock = mealClock(category.time);
        const text = `${category.category ?? ''}${clock && ` (${clock})`}`;
        return (
          <Pressable
            key={text}
            accessibilityRole="button"
            onPress={() => onChoose(category)}
            style={({ pressed }) => [styles.meal, pressed && styles.pressed]}
          >
            <View style={styles.picture}>
              <Icon name={icons[mealGroup(category.category ?? '')]} size={24} colour={colorSchemes.qvBlue} />
            </View>
            <CustomText desc={text} h5 semibold textColor={colorSchemes.black} style={styles.name} />
          </Pressable>
        );
      })}
      {categories?.length === 0 && (
        <CustomText desc="No categories" p1 regular center textColor={colorSchemes.greyBlack} />
      )}
      {loading && <Spinner />}
    </ScrollView>
  );
}

/** Asks which meal the next food entry belongs to. */
export function AddTypeModal({ showTypeModal, handleModal, date }: AddTypeModalProps) {
  const dispatch = useAppDispatch();

  const choose = ({ time = '', ...category }: FoodCategory) => {
    dispatch(setFoodTypeModal(false));
    dispatch(addFoodType({ ...category, time: date ? onDay(time, date) : time }));
    handleModal();
  };
  const dismiss = () => {
    dispatch(setFoodTypeModal(false));
    handleModal('close');
  };

  return (
    <PopupCard visible={showTypeModal} onTapOutside={dismiss} style={styles.card}>
      <CustomText accessibilityRole="header" desc="Select your meal" h4 bold center textColor={colorSchemes.black} />
      {showTypeModal && <Meals onChoose={choose} />}
    </PopupCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'stretch', maxHeight: '80%' },
  list: { flexGrow: 0 },
  meal: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 60 },
  pressed: { opacity: 0.6 },
  picture: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E4F3F6',
  },
  name: { flex: 1 },
});
