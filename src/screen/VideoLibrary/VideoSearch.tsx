/*
 * Searches the fitness films by text and lets a popup narrow them by filter. Three lists build on
 * each other: `fitnessLibrary` is fixed at opening, `base` is what the filter left of it, and
 * `shown` is what the text search finds in `base`. Typing changes `shown` alone, whereas the
 * filter's result replaces both `base` and `shown`. The row keys are positions in
 * `fitnessLibrary`, so the filter has to return the same film objects it was given.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import type { TextInput } from 'react-native';
import { CustomPopup } from '@/components/popups/CustomPopup';
import { IconButton } from '@/components/IconButton';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/fields/SearchField';
import { colorSchemes } from '@/components/theme';
import { rankedSearch } from '@/domain/basics/rankedSearch';
import { useAppNavigation } from '@/routes';
import type { VideoLibraryItem } from '@/services/records';
import { FILM_CARD_HEIGHT, FilmCard } from './FilmCard';
import { SearchPage } from '@/shared/media/SearchPage';
import { useAppSelector } from '@/store';
import { VideoFilter } from './VideoFilter';

/** Women's health and recipes have no pages of their own. */
const elsewhere = ['pcos', 'recipe'];

/**
 * The texts a query is matched against, the name before the movement classes. Missing parts are
 * left out, so a film without either gives an empty list rather than an undefined entry.
 */
const searchedIn = ({ fitness }: VideoLibraryItem) => [
  ...(fitness?.name === undefined ? [] : [fitness.name]),
  ...(fitness?.movementClass ?? []),
];

/** Finds films by their names and kinds, and narrows them by level, body part and type. */
export default function VideoSearch() {
  const navigation = useAppNavigation();
  // Read for the first render's snapshot; later changes in the store redraw the page but leave its
  // lists alone. Films without fitness data are dropped, while a film without a domain class
  // stays, since the empty string is not in `elsewhere`.
  const library = useAppSelector((state) => state.videoLibrary.videoLibraryData);
  // The page keeps the library as it was when it opened.
  const [fitnessLibrary] = useState(() =>
    library.filter(({ fitness }) => fitness && !elsewhere.includes(fitness.domainClass ?? '')),
  );
  const [query, setQuery] = useState('');
  // The films that a query runs over: the whole snapshot until a filter hands over its own
  // selection.
  const [base, setBase] = useState(fitnessLibrary);
  const [shown, setShown] = useState(fitnessLibrary);
  const [filterStatus, setFilterStatus] = useState(false);
  const [filterOpen, setFilterOpen] = useState(false);
  const field = useRef<TextInput>(null);

  // Searches `base` and not `shown`, so deleting letters brings films back. If `base` holds 40
  // films and "yo" leaves 5, the next text is again looked up in all 40.
  const onEnterText = (text: string) => {
    setQuery(text);
    setShown(rankedSearch(base, text, searchedIn));
  };

  // Records whether a filter is in force, which also colours and labels the button. With a filter,
  // the text is emptied and the field loses its focus; the list itself arrives through
  // `onCloseFilter`.
  const onApplyFilter = (filtered: boolean) => {
    setFilterStatus(filtered);
    if (!filtered) return;
    setQuery('');
    field.current?.blur();
  };

  // Setting `base` as well as `shown` keeps later queries inside the filter's selection. Closing
  // the popup through its own handler skips this and leaves the lists unchanged.
  const onCloseFilter = (films: VideoLibraryItem[]) => {
    setFilterOpen(false);
    setBase(films);
    setShown(films);
  };

  return (
    <SearchPage
      onBack={navigation.goBack}
      field={<SearchField ref={field} value={query} onChangeText={onEnterText} />}
      right={
        <IconButton
          icon="tune-variant"
          label={filterStatus ? 'Filter, in force' : 'Filter'}
          colour={filterStatus ? colorSchemes.white : colorSchemes.appThemeblue}
          onPress={() => {
            // Without a filter in force the field may still have the focus, so the keyboard is put
            // away before the popup opens.
            if (!filterStatus) Keyboard.dismiss();
            setFilterOpen(true);
          }}
          style={[styles.filter, filterStatus && styles.filtered]}
        />
      }
      count={shown.length}
    >
      <LongList
        items={shown}
        keyOf={(film) => `${fitnessLibrary.indexOf(film)}`}
        rowHeight={FILM_CARD_HEIGHT}
        renderRow={(film) => (
          <FilmCard film={film} onPress={() => navigation.navigate('VideoDetail', { videoDetail: film })} />
        )}
        contentContainerStyle={styles.list}
      />
      <CustomPopup showPopup={filterOpen} handleCloseModal={() => setFilterOpen(false)} safearea>
        {() => (
          <VideoFilter
            fitnessLibrary={fitnessLibrary}
            filterStatus={filterStatus}
            onApplyFilter={onApplyFilter}
            onCloseFilter={onCloseFilter}
          />
        )}
      </CustomPopup>
    </SearchPage>
  );
}

/**
 * `filtered` follows `filter` in the style array, so it replaces the background and keeps the
 * round shape.
 */
const styles = StyleSheet.create({
  filter: { width: 46, height: 46, borderRadius: 23, backgroundColor: colorSchemes.duckThree },
  filtered: { backgroundColor: colorSchemes.appButtonTheme },
  list: { paddingTop: 4, paddingBottom: 16 },
});
