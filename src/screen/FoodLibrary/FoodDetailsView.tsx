import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { ListRow } from '@/components/lists/ListRow';
import { Picture } from '@/components/Picture';
import { Popover } from '@/components/popups/Popover';
import { Spinner } from '@/components/Spinner';
import { colorSchemes } from '@/components/theme';
import { useSingleRun } from '@/components/useSingleRun';
import { loggedNutrients, portionText } from '@/domain/food/portions';
import { spokenRoles } from '@/platform/spokenRoles';
import type { EnteredFoodItem } from '@/services/records';
import { PictureLayer } from '@/shared/files/PictureLayer';

export interface FoodActions {
  onEdit: (food: EnteredFoodItem) => void;
  onDelete: (food: EnteredFoodItem) => Promise<void>;
  onFavourite: (food: EnteredFoodItem) => Promise<void>;
}

const badges: Partial<Record<string, string>> = {
  USER_SUGGESTED: 'Pending Verification',
  NUTRITIONIST_APPROVED: 'Pending Verification',
  REJECTED: 'Unlisted',
};

interface MarkProps {
  icon: IconName;
  label: string;
  colour?: string;
  busy?: boolean;
  pressed?: boolean;
  onPress: () => unknown;
}

const Mark = ({ icon, label, colour = colorSchemes.greyBlack, busy = false, pressed, onPress }: MarkProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    {...spokenRoles.chosen(pressed)}
    aria-busy={busy}
    disabled={busy}
    onPress={onPress}
    style={styles.mark}
  >
    {busy ? <Spinner size="small" /> : <Icon name={icon} colour={colour} />}
  </Pressable>
);

/** One logged food: what and how much it was, what it held, and what can be done with it. */
export function FoodDetailsView({ food, onEdit, onDelete, onFavourite }: { food: EnteredFoodItem } & FoodActions) {
  const { dietObject: dish, imageUrl } = food;
  const [showsMenu, setShowsMenu] = useState(false);
  const [showsPicture, setShowsPicture] = useState(false);
  const menu = useRef<View>(null);
  const [mark, marking] = useSingleRun(() => onFavourite(food));
  const [remove, removing] = useSingleRun(() => onDelete(food));
  const name = (dish ? dish.dishVariation : food.description) ?? '';
  const isFavourite = food.favourite === 1;
  const hasBadge = dish && dish.foodStatus !== '' && dish.foodStatus !== 'APPROVED';
  const choose = (work: () => unknown) => () => {
    setShowsMenu(false);
    work();
  };

  return (
    <View style={styles.food}>
      <View style={styles.row}>
        {!dish && imageUrl && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Show the photo of ${name}`}
            onPress={() => setShowsPicture(true)}
          >
            <Picture address={imageUrl} style={styles.thumbnail}>
              <Spinner size="small" />
            </Picture>
          </Pressable>
        )}
        <View style={styles.words}>
          <CustomText desc={name} h5 semibold numberOfLines={3} textColor={colorSchemes.black} />
          <CustomText desc={portionText(food)} p2 regular textColor={colorSchemes.greyBlack} />
          {hasBadge && (
            <View style={styles.badge}>
              <CustomText desc={badges[dish.foodStatus ?? ''] ?? ''} p3 semibold textColor={colorSchemes.white} />
            </View>
          )}
        </View>
        {dish && (
          <Mark
            icon={isFavourite ? 'heart' : 'heart-outline'}
            label={`Favourite: ${name}`}
            colour={colorSchemes.topaz}
            pressed={isFavourite}
            busy={marking}
            onPress={mark}
          />
        )}
        <View ref={menu} collapsable={false}>
          <Mark icon="dots-vertical" label={`More for ${name}`} busy={removing} onPress={() => setShowsMenu(true)} />
        </View>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {loggedNutrients(food).map(({ title, text }) => (
          <View key={title} style={styles.card}>
            <CustomText desc={title} p3 semibold textColor={colorSchemes.greyBlack} />
            <CustomText desc={text} p2 bold textColor={colorSchemes.black} />
          </View>
        ))}
      </ScrollView>
      <Popover visible={showsMenu} anchor={menu} side="below" width={180} onClose={() => setShowsMenu(false)}>
        <ListRow title="Edit" right={<Icon name="pencil-outline" />} onPress={choose(() => onEdit(food))} />
        <ListRow title="Delete" right={<Icon name="delete-outline" />} onPress={choose(remove)} />
      </Popover>
      <PictureLayer
        uri={showsPicture && imageUrl ? imageUrl : undefined}
        label={name}
        onClose={() => setShowsPicture(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  food: { gap: 8, paddingVertical: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  thumbnail: { width: 56, height: 56, borderRadius: 12, marginRight: 8 },
  words: { flex: 1, gap: 2 },
  badge: {
    alignSelf: 'flex-start',
    minHeight: 20,
    minWidth: 20,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: colorSchemes.brownishGrey,
  },
  mark: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  cards: { gap: 8 },
  card: {
    minWidth: 74,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: colorSchemes.iceBlue,
  },
});
