/*
 * Lays out one tile for each type of a domain, with a picture and the number of films found for it
 * in the stored library. `domainFacts` supplies the words and types, and `filmsOfType` does the
 * counting during each render, so the numbers follow the store. A tile leads to the film list with
 * its index, name and domain, which that page uses for its first choice and scroll position.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Picture } from '@/components/Picture';
import { domainFacts, filmsOfType } from '@/domain/media/library';
import type { LibraryType } from '@/domain/media/library';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { FilmPlaceholder } from './FilmCard';
import { SheetPage } from '@/components/SheetPage';
import { Tile, tileGrid } from '@/shared/media/Tile';
import { useAppSelector } from '@/store';
import { SearchControl } from './SearchControl';
import { typePicture } from './typePictures';
import { useUnfilteredSearch } from './useSearch';

/**
 * A domain that is not listed here, such as recipe, reports no landing.
 */
const landedEvents: Partial<Record<string, string>> = {
  yoga: 'Classes_of_Asanas_screen_landed',
  isometric: 'Types_of_Isometrics_screen_landed',
  pcos: 'Types_of_Pcos_screen_landed',
};

/** The types of one library as tiles with the number of their films. */
export default function VideoType() {
  const navigation = useAppNavigation();
  // Search starts from here with the stored level, body and type filters emptied.
  const search = useUnfilteredSearch();
  const { domain = 'pcos' } = useRouteParameters('VideoType');
  const { title, types, word, typesWord, hasPages } = domainFacts(domain);
  const library = useAppSelector((state) => state.videoLibrary.videoLibraryData);

  // Reported once per mount, since the effect below has no dependencies; being an effect event, it
  // may still read `domain`.
  const landed = useEffectEvent(() => {
    const event = landedEvents[domain];
    if (event) captureEvent(event);
  });
  useEffect(() => landed(), []);

  // The count serves twice: as the detail line and as the gate in `open`. A type with 0 films
  // stays visible but answers a tap with a notice, so nobody lands on an empty list.
  const tile = ({ index, name }: LibraryType) => {
    const count = filmsOfType(library, domain, name).length;
    const open = () => {
      if (count === 0) showToast('Coming soon!');
      else navigation.navigate('VideoList', { videoType: { index, name, domain } });
    };
    return (
      <Tile
        key={name}
        name={name}
        detail={`${count} ${word.toLowerCase()}`}
        picture={
          <Picture address={typePicture(domain, name)} style={styles.picture}>
            <FilmPlaceholder domain={domain} size={72} />
          </Picture>
        }
        onPress={open}
      />
    );
  };

  return (
    <SheetPage
      title={title}
      subtitle={typesWord && `${types.length} ${typesWord}`}
      onBack={navigation.goBack}
      right={hasPages && <SearchControl onPress={search} />}
    >
      <ScrollView contentContainerStyle={tileGrid}>{types.map(tile)}</ScrollView>
    </SheetPage>
  );
}

const styles = StyleSheet.create({ picture: { height: 104, marginBottom: 8 } });
