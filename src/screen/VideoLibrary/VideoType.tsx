import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { Picture } from '@/components/Picture';
import { cardShadow, colorSchemes } from '@/components/theme';
import { domainFacts, filmsOfType } from '@/domain/library';
import type { LibraryType } from '@/domain/library';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { FilmPlaceholder } from '@/shared/media/FilmCard';
import { LibraryPage } from '@/shared/media/LibraryPage';
import { useAppSelector } from '@/store';
import { SearchControl } from './SearchControl';
import { typePicture } from './typePictures';
import { useUnfilteredSearch } from './useSearch';

const landedEvents: Partial<Record<string, string>> = {
  yoga: 'Classes_of_Asanas_screen_landed',
  isometric: 'Types_of_Isometrics_screen_landed',
  pcos: 'Types_of_Pcos_screen_landed',
};

/** The types of one library as tiles with the number of their films. */
export default function VideoType() {
  const navigation = useAppNavigation();
  const search = useUnfilteredSearch();
  const { domain = 'pcos' } = useRouteParameters('VideoType');
  const { title, types, word, typesWord, hasPages } = domainFacts(domain);
  const library = useAppSelector((state) => state.videoLibrary.videoLibraryData);

  const landed = useEffectEvent(() => {
    const event = landedEvents[domain];
    if (event) captureEvent(event);
  });
  useEffect(() => landed(), []);

  const tile = ({ index, name }: LibraryType) => {
    const count = filmsOfType(library, domain, name).length;
    const open = () => {
      if (count === 0) showToast('Coming soon!');
      else navigation.navigate('VideoList', { videoType: { index, name, domain } });
    };
    return (
      <Pressable
        key={name}
        accessibilityRole="button"
        accessibilityLabel={`${name}, ${count} ${word.toLowerCase()}`}
        onPress={open}
        style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      >
        <Picture address={typePicture(domain, name)} style={styles.picture}>
          <FilmPlaceholder domain={domain} size={72} />
        </Picture>
        <CustomText desc={name} p1 bold center textColor={colorSchemes.blackTwo} />
        <CustomText desc={`${count} ${word.toLowerCase()}`} p3 regular center textColor={colorSchemes.warmGrey} />
      </Pressable>
    );
  };

  return (
    <LibraryPage
      title={title}
      subtitle={typesWord && `${types.length} ${typesWord}`}
      onBack={navigation.goBack}
      right={hasPages && <SearchControl onPress={search} />}
    >
      <ScrollView contentContainerStyle={styles.grid}>{types.map(tile)}</ScrollView>
    </LibraryPage>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 18, paddingVertical: 20 },
  tile: {
    width: '42%',
    marginLeft: '5.3%',
    paddingBottom: 12,
    gap: 2,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: colorSchemes.white,
    ...cardShadow,
  },
  picture: { height: 104, marginBottom: 8 },
  pressed: { opacity: 0.8 },
});
