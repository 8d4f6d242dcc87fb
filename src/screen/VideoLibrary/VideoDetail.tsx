import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { LongList } from '@/components/lists/LongList';
import { PopupCard } from '@/components/popups/PopupCard';
import { colorSchemes } from '@/components/theme';
import { webAddress } from '@/components/WebPage/webAddress';
import { levelOf, similarFilms } from '@/domain/media/library';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { showToast } from '@/services/notices';
import { FilmCard } from './FilmCard';
import { LevelLine } from './Level';
import { SheetPage } from '@/components/SheetPage';
import { VideoLibraryPlayer } from '@/shared/media/VideoLibraryPlayer';
import { useAppDispatch, useAppSelector } from '@/store';
import { addFavVideoLibraryData, deleteFavVideoLibraryData } from '@/store/actions';
import { AboutFilm } from './AboutFilm';

/** Everything about one film of the library, and the way to play it. */
export default function VideoDetail() {
  const { videoDetail: film = {}, popUp = false } = useRouteParameters('VideoDetail');
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { name, level, videoId, video, majorCind = [] } = film.fitness ?? {};
  const library = useAppSelector((state) => state.videoLibrary.videoLibraryData);
  const favourite = useAppSelector((state) =>
    state.product.favVideoLibraryData?.find(({ fitness }) => fitness?.name === name),
  );
  const { similar, headed } = similarFilms(library, film);
  const [warning, setWarning] = useState(popUp && majorCind.length > 0);
  // Once opened the player stays, so that the film goes on where it was left.
  const [player, setPlayer] = useState<'none' | 'playing' | 'waiting'>('none');

  useEffect(() => captureEvent('FitnessLibrary_Detail_screen_landed'), []);

  const play = () => {
    setWarning(false);
    if (videoId) navigation.navigate('YoutubeVideoPlayer', { videoData: film, videoId });
    else if (webAddress(video)) setPlayer('playing');
    else showToast('Video not found!');
  };

  const changeFavourite = () => {
    dispatch(favourite ? deleteFavVideoLibraryData(favourite) : addFavVideoLibraryData(film));
    showToast(favourite ? 'Removed from favourites list!' : 'Added to favourites list!');
  };

  const playing = player === 'playing';
  return (
    <>
      <View style={[styles.whole, playing && styles.hidden]}>
        <SheetPage
          title={name}
          titleLines={3}
          below={<LevelLine text={level} level={levelOf(level)} colour={colorSchemes.white} />}
          onBack={navigation.goBack}
          right={
            <IconButton
              icon={favourite ? 'heart' : 'heart-outline'}
              label={favourite ? 'Remove from your favourites' : 'Add to your favourites'}
              size={32}
              colour={colorSchemes.white}
              onPress={changeFavourite}
              style={styles.heart}
            />
          }
        >
          <LongList
            items={similar}
            keyOf={(other) => `${library.indexOf(other)}`}
            header={
              <AboutFilm
                film={film}
                headed={headed}
                onPlay={() => (majorCind.length > 0 ? setWarning(true) : play())}
              />
            }
            renderRow={(other) => (
              <FilmCard film={other} onPress={() => navigation.navigate('VideoDetail', { videoDetail: other })} />
            )}
            contentContainerStyle={styles.list}
          />
        </SheetPage>
      </View>
      {player !== 'none' && (
        <View style={[styles.player, !playing && styles.hidden]}>
          <VideoLibraryPlayer
            videoData={film.fitness}
            playVideo={playing}
            closeVideoscreen={() => setPlayer('waiting')}
          />
        </View>
      )}
      <PopupCard visible={warning} onClose={() => setWarning(false)}>
        <CustomText
          desc="Please avoid the exercise if you have the following problem"
          h5
          semibold
          center
          textColor={colorSchemes.blackTwo}
        />
        <CustomText desc={majorCind.join(' | ')} h5 bold center textColor={colorSchemes.appButtonTheme} />
        <Button label="Continue" onPress={play} />
      </PopupCard>
    </>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  hidden: { display: 'none' },
  player: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  heart: { width: 48, height: 48 },
  list: { paddingBottom: 100 },
});
