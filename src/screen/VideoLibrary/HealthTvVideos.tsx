import { StyleSheet } from 'react-native';
import { LongList } from '@/components/lists/LongList';
import { colorSchemes } from '@/components/theme';
import { levelOfTalk } from '@/domain/media/library';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { showToast } from '@/services/notices';
import type { VideoLibraryItem } from '@/services/records';
import { FILM_CARD_HEIGHT, FilmCard } from './FilmCard';
import { SheetPage } from '@/components/SheetPage';

/** The talks that the libraries hand over; it shows them as they were at the tap. */
export default function HealthTvVideos() {
  const navigation = useAppNavigation();
  const { videoList = [] } = useRouteParameters('HealthTvVideos');
  const play = (film: VideoLibraryItem) => {
    const videoId = film.fitness?.videoId;
    if (videoId) navigation.navigate('YoutubeVideoPlayer', { videoData: film, domain: 'health-tv', videoId });
    else showToast('Video not found!');
  };
  return (
    <SheetPage
      title="Health TV"
      subtitle={`${videoList.length} Videos`}
      colour={colorSchemes.appThemeblue}
      onBack={navigation.goBack}
    >
      <LongList
        items={videoList.filter(({ fitness }) => fitness)}
        keyOf={(film) => `${videoList.indexOf(film)}`}
        rowHeight={FILM_CARD_HEIGHT}
        renderRow={(film) => (
          <FilmCard film={film} level={levelOfTalk(film.fitness?.level) ?? null} onPress={() => play(film)} />
        )}
        empty="There are no videos yet."
        contentContainerStyle={styles.list}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({ list: { paddingVertical: 16 } });
