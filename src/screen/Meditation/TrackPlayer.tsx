import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Icon';
import type { IconName } from '@/components/Icon';
import { colorSchemes } from '@/components/theme';
import { useSound } from '@/components/useSound';
import { useWhileInFront } from '@/components/useWhileInFront';
import { libraryKey } from '@/domain/media/library';
import { playingTime } from '@/domain/media/meditation';
import { sound } from '@/platform/sound';
import { useAppNavigation, useRouteParameters } from '@/routes';
import { captureEvent } from '@/services/analytics';
import { SheetPage } from '@/components/SheetPage';
import { useAppDispatch } from '@/store';
import { storeSelectedAudioData } from '@/store/actions';
import { PlayerBar } from './PlayerBar';

const pictures: [category: string, picture: IconName][] = [
  ['Body scan', 'human-male-height'],
  ['Breathing exercises', 'meditation'],
  ['Pandemic', 'shield-check-outline'],
  ['Sleep', 'sleep'],
  ['Stress _ anxiety', 'heart-pulse'],
  ['Work life', 'clipboard-text-outline'],
];

const keyOf = (text: string) => libraryKey(text.trim());

/** Plays one track on its own, as long as the page is in front. */
export default function TrackPlayer() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const { audioDetail, audioName = '', audioType = '' } = useRouteParameters('AudioPlayer');
  const track = audioDetail?.track ?? {};
  const narrator = track.oratorName ? `By ${track.oratorName}` : '';
  const picture = pictures.find(([category]) => keyOf(category) === keyOf(audioType))?.[1];
  const status = useSound((state) => state.status);
  const seconds = useSound((state) => state.seconds);
  const duration = useSound((state) => state.duration);
  const playing = status === 'playing' || status === 'waiting';

  const begun = useRef(false);
  // What covers the page takes the player; back in front the track is there again, and waits.
  useWhileInFront(() => {
    sound.reset();
    sound.add([{ id: String(track.id ?? ''), url: track.url ?? '', title: audioName, artist: narrator }]);
    if (!begun.current) {
      begun.current = true;
      captureEvent('Audio_Player_screen_landed');
      dispatch(storeSelectedAudioData(track.id ?? ''));
      sound.play();
    }
    return sound.reset;
  });

  const press = () => {
    if (playing) sound.pause();
    else sound.play();
    captureEvent(playing ? 'Meditation_Library_Audio_Paused' : 'Meditation_Library_Audio_Played');
  };

  return (
    <SheetPage title={audioName.trim()} subtitle={narrator || undefined} onBack={navigation.goBack}>
      <View style={styles.middle}>
        {picture && (
          <View style={styles.picture}>
            <Icon name={picture} size={120} colour={colorSchemes.appThemeblue} />
          </View>
        )}
      </View>
      <PlayerBar
        left={playingTime(seconds)}
        right={playingTime(duration)}
        value={seconds}
        duration={duration}
        onSeek={sound.seek}
        waiting={status === 'waiting'}
        failed={status === 'failed'}
        playing={playing}
        onPlay={press}
      />
    </SheetPage>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: {
    width: 200,
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colorSchemes.duckThree,
  },
});
