import { Pressable, StyleSheet, View } from 'react-native';
import { DietLp } from '@/assets/pictures/dietLp';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import { YogaPose } from '@/assets/pictures/yogaPose';
import { CustomText } from '@/components/CustomText';
import { Picture } from '@/components/Picture';
import { cardShadow, colorSchemes } from '@/components/theme';
import { levelOf } from '@/domain/media/library';
import type { Level } from '@/domain/media/library';
import type { VideoLibraryItem } from '@/services/records';
import { LevelLine } from './Level';

/** What stands in the place of a film's picture until that is there. */
export function FilmPlaceholder({ domain, size }: { domain?: string; size: number }) {
  const Drawing = { yoga: YogaPose, recipe: DietLp }[domain?.toLowerCase() ?? ''] ?? FitnessLp;
  return <Drawing size={size} />;
}

interface FilmCardProps {
  film: VideoLibraryItem;
  /** Whose picture stands in for the film's own. */
  domain?: string;
  /** Where the level isn't read as everywhere; null for none. */
  level?: Level | null;
  onPress: () => void;
}

/** A film in a list of the library: picture, name and level. All cards are equally high. */
export function FilmCard({ film: { fitness }, domain, level = levelOf(fitness?.level), onPress }: FilmCardProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[fitness?.name, fitness?.level].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Picture address={fitness?.thumbnail} style={styles.picture}>
        <FilmPlaceholder domain={domain ?? fitness?.domainClass} size={56} />
      </Picture>
      <View style={styles.words}>
        <CustomText desc={fitness?.name} h5 bold numberOfLines={2} textColor={colorSchemes.blackTwo} />
        <LevelLine text={fitness?.level} level={level} />
      </View>
    </Pressable>
  );
}

/** The room that a card takes in a list. */
export const FILM_CARD_HEIGHT = 106;

const styles = StyleSheet.create({
  card: {
    height: FILM_CARD_HEIGHT - 12,
    marginHorizontal: 16,
    marginBottom: 12,
    padding: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    borderRadius: 18,
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  pressed: { backgroundColor: colorSchemes.iceBlue },
  picture: { width: 80, height: 70, borderRadius: 12 },
  words: { flex: 1, gap: 4 },
});
