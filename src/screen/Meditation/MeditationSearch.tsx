import { useState } from 'react';
import { ListRow } from '@/components/lists/ListRow';
import { LongList } from '@/components/lists/LongList';
import { SearchField } from '@/components/fields/SearchField';
import { rankedSearch } from '@/domain/basics/rankedSearch';
import { useAppNavigation } from '@/routes';
import type { MeditationItem } from '@/services/records';
import { SearchPage } from '@/shared/media/SearchPage';
import { useAppSelector } from '@/store';

const searchedIn = ({ meditation }: MeditationItem) =>
  [meditation?.name, meditation?.oratorName ?? meditation?.track?.oratorName].filter((value) => value !== undefined);

/** Finds meditations by their names and narrators. */
export default function MeditationSearch() {
  const navigation = useAppNavigation();
  const library = useAppSelector((state) => state.videoLibrary.audioLibraryData);
  // The page keeps the library as it was when it opened.
  const [source] = useState(library);
  const [query, setQuery] = useState('');
  const [found, setFound] = useState<readonly MeditationItem[]>(source);
  const onEnterText = (text: string) => {
    setQuery(text);
    setFound(rankedSearch(source, text, searchedIn));
  };
  return (
    <SearchPage
      onBack={navigation.goBack}
      field={<SearchField value={query} onChangeText={onEnterText} />}
      count={found.length}
    >
      <LongList
        items={found}
        keyOf={(item) => `${source.indexOf(item)}`}
        renderRow={(item) => (
          <ListRow
            title={item.meditation?.name?.trim() ?? ''}
            onPress={() => navigation.navigate('MeditationDetail', { audioDetail: item })}
          />
        )}
      />
    </SearchPage>
  );
}
