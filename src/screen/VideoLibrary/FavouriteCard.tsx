import { Pressable, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Icon } from '@/components/Icon';
import { Picture } from '@/components/Picture';
import { cardShadow, colorSchemes } from '@/components/theme';
import { useAppNavigation } from '@/routes';
import { showToast } from '@/services/notices';
import type { VideoLibraryItem } from '@/services/records';
import { FilmPlaceholder } from './FilmCard';
import { useAppDispatch } from '@/store';
import { deleteFavVideoLibraryData } from '@/store/actions';

/** A favourite film; its heart takes it from the list as soon as it is touched. */
export function FavouriteCard({ film }: { film: VideoLibraryItem }) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const name = film.name ?? film.fitness?.name ?? '';
  const remove = () => {
    dispatch(deleteFavVideoLibraryData(film));
    showToast(`${name} is removed from Favourites list`);
  };
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name}
        onPress={() => navigation.navigate('VideoDetail', { videoDetail: film })}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Picture address={film.thumbnail ?? film.fitness?.thumbnail} style={styles.picture}>
          <FilmPlaceholder domain={film.fitness?.domainClass} size={72} />
        </Picture>
        <View style={styles.name}>
          <CustomText desc={name} p1 bold numberOfLines={2} textColor={colorSchemes.blackTwo} />
        </View>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Remove ${name} from your favourites`}
        // A browser tells of a touch only once it has lasted a while; a shorter one is a press.
        onPressIn={remove}
        onPress={remove}
        style={styles.heart}
      >
        <Icon name="heart" size={24} colour={colorSchemes.wateronTwo} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '47%',
    flexGrow: 1,
    maxWidth: '48%',
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  picture: { height: 100 },
  name: { minHeight: 44, padding: 10 },
  pressed: { opacity: 0.8 },
  heart: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
});
