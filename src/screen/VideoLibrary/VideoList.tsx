/*
 * Shows the films of the chosen type under a horizontal strip of all the types in the same domain.
 * The route's `videoType` gives the domain and the first choice; from then on `chosen` decides the
 * title, the film list and the marked entry. A tap on an entry changes `chosen`, while a tap on a
 * film goes through `open`, which picks the page for it. On arrival an effect reports the landing
 * and scrolls the strip, and for recipes it does a second, delayed alignment.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { CustomText } from '@/components/CustomText';
import { LongList } from '@/components/lists/LongList';
import { colorSchemes } from '@/components/theme';
import { domainFacts, filmsOfType } from '@/domain/media/library';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import type { VideoLibraryItem } from '@/services/records';
import { FILM_CARD_HEIGHT, FilmCard } from './FilmCard';
import { SheetPage } from '@/components/SheetPage';
import { spokenRoles } from '@/platform/spokenRoles';
import { useAppSelector } from '@/store';
import { SearchControl } from './SearchControl';

/**
 * Domains without an entry report no landing, because `land` skips an undefined event.
 */
const landedEvents: Partial<Record<string, string>> = {
  yoga: 'Yoga_List_screen_landed',
  isometric: 'Isometrics_List_screen_landed',
  recipe: 'Healthy_Bites_List_screen_landed',
  pcos: 'Types_of_Pcos_list_landed',
};

/**
 * Both the width of an entry's style and the unit of the scroll arithmetic. If the entries were
 * drawn at another width, `scrollTo` would stop between two of them.
 */
const ENTRY_WIDTH = 158;
/**
 * Milliseconds between landing and the recipe alignment.
 */
const ALIGNED_AFTER = 1000;

/**
 * `other` falls back to an empty string, so a route without a type name can be passed in without a
 * check.
 */
const sameName = (one: string, other = '') => one.toLowerCase() === other.toLowerCase();

/** The films of one type, with a row of the library's types above them. */
export default function VideoList() {
  const navigation = useAppNavigation();
  const { videoType } = useRouteParameters('VideoList');
  const domain = videoType?.domain;
  const { types, word, hasPages } = domainFacts(domain);
  const [chosen, setChosen] = useState(videoType?.name ?? '');
  const library = useAppSelector((state) => state.videoLibrary.videoLibraryData);
  // The list's row keys are positions in `library`, found by identity, so `filmsOfType` has to
  // hand back the library's own objects; copies would all get the key -1. The list itself is keyed
  // by `chosen`, so another type mounts a new list instead of keeping the old scroll position.
  const films = filmsOfType(library, domain, chosen);

  const strip = useRef<ScrollView>(null);
  // Turns a place in the strip into an offset: place 2 gives 158 * 2 = 316. Negative places count
  // as 0, which `land` needs, as it passes -1 for index 0.
  const scrollTo = (place: number, animated: boolean) =>
    strip.current?.scrollTo({ x: ENTRY_WIDTH * Math.max(place, 0), animated });

  // As effect events, `land` and `align` read the current route and types without being
  // dependencies of the effect, so a new index within the same domain does not report a second
  // landing. An index of 3 scrolls to place 2, without animation.
  const land = useEffectEvent(() => {
    const event = landedEvents[domain ?? ''];
    if (event) captureEvent(event);
    scrollTo((videoType?.index ?? 0) - 1, false);
  });
  // Recipes go back to the type that the page was opened with.
  const align = useEffectEvent(() => {
    // The place comes from the name here, not from the route's index. A name that is not among the
    // types leaves both the strip and the choice as they are.
    const place = types.findIndex(({ name }) => sameName(name, videoType?.name));
    if (place < 0) return;
    scrollTo(place, true);
    setChosen(videoType?.name ?? '');
  });
  // Runs again for another domain. The cleanup drops a pending alignment, so the timer cannot fire
  // for the earlier domain or after the page has gone.
  useEffect(() => {
    land();
    if (domain !== 'recipe') return;
    const timer = setTimeout(() => align(), ALIGNED_AFTER);
    return () => clearTimeout(timer);
  }, [domain]);

  // Domains with pages of their own open the detail page, whether or not the film has a video id.
  // The others go straight to the player, which needs an id, so a missing or empty one leads to a
  // notice instead.
  const open = (film: VideoLibraryItem) => {
    const videoId = film.fitness?.videoId;
    if (hasPages) navigation.navigate('VideoDetail', { videoDetail: film, domain });
    else if (!videoId) showToast('Video not found!');
    else navigation.navigate('YoutubeVideoPlayer', { videoData: film, domain, videoId });
    captureEvent('Fitness_Library_Pcos_Video_Played', { videoName: film.fitness?.name });
  };

  return (
    <SheetPage
      title={chosen}
      subtitle={`${films.length} ${word}`}
      onBack={navigation.goBack}
      right={hasPages && <SearchControl onPress={() => navigation.navigate('VideoSearch')} />}
    >
      <View>
        <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} accessibilityRole="tablist">
          {types.map(({ name }) => {
            // Compared without regard to case, as the name in the route may be written differently
            // from the one in `types`.
            const selected = sameName(name, chosen);
            return (
              <Pressable
                key={name}
                accessibilityRole={spokenRoles.tab}
                accessibilityLabel={name}
                aria-selected={selected}
                onPress={() => setChosen(name)}
                style={[styles.entry, selected && styles.selected]}
              >
                <CustomText
                  desc={name}
                  p1
                  semibold
                  center
                  numberOfLines={1}
                  textColor={selected ? colorSchemes.black : colorSchemes.brownishGrey}
                />
              </Pressable>
            );
          })}
        </ScrollView>
      </View>
      <LongList
        key={chosen}
        items={films}
        keyOf={(film) => `${library.indexOf(film)}`}
        rowHeight={FILM_CARD_HEIGHT}
        renderRow={(film) => <FilmCard film={film} domain={domain} onPress={() => open(film)} />}
        empty="Coming soon!"
        contentContainerStyle={styles.list}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  entry: {
    width: ENTRY_WIDTH,
    minHeight: 54,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: colorSchemes.appButtonTheme },
  list: { paddingBottom: 16 },
});
