/*
 * Shows a voice note as a play button, moving bars and a time, and plays it through the sound
 * player that the whole app shares. The component keeps no playing state: it compares the id of
 * the player's current track with its own and derives everything from that. When another note
 * takes over, the ids stop matching and this one falls back to its idle look. A tap either pauses
 * or loads the note afresh and plays it.
 */
import { StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { useSound } from '@/components/useSound';
import { webAddress } from '@/components/WebPage/webAddress';
import { playedTime } from '@/domain/chat/chatMessages';
import { sound } from '@/platform/sound';
import { useAppDispatch } from '@/store';
import { currentAudioDetail } from '@/store/actions';
import { MusicPlayingAnimation } from './MusicPlayingAnimation';

interface AudioNotePlayerProps {
  audioData: { media_asset_url?: string; media_asset_id?: string };
  /** "question" in the other one's bubble. */
  navigateFrom?: 'question';
  recordTime?: string;
}

/** Plays a voice note. The app has one sound at a time, so starting one note silences any other. */
export function AudioNotePlayer({ audioData, navigateFrom, recordTime }: AudioNotePlayerProps) {
  const dispatch = useAppDispatch();
  const { width } = useAppWindow();
  // The same id goes into the track that is added below, which is how the note recognises itself
  // later. With || an empty asset id falls through to the address too.
  const id = audioData.media_asset_id || audioData.media_asset_url || '';
  // With no track at the current position the left side is undefined, which never equals the id, a
  // string.
  const isThis = (state: ReturnType<typeof sound.state>) => state.tracks[state.position]?.id === id;
  // Waiting counts as playing, so the button already offers a pause while the sound is being
  // fetched.
  const plays = useSound((state) => isThis(state) && (state.status === 'playing' || state.status === 'waiting'));
  const failed = useSound((state) => isThis(state) && state.status === 'failed');
  // Rounded up, so 3.2 seconds count as 4. A note that isn't the current one stays at 0.
  const seconds = useSound((state) => (isThis(state) ? Math.ceil(state.seconds) : 0));
  const other = navigateFrom === 'question';
  const [colour, ground] = other
    ? [colorSchemes.qvBlue, colorSchemes.white]
    : [colorSchemes.white, colorSchemes.qvBlue];

  const playerHandler = () => {
    // Runs on each tap, also on one that pauses, and before the address is checked.
    dispatch(currentAudioDetail(audioData.media_asset_id ?? ''));
    if (plays) return sound.pause();
    const url = webAddress(audioData.media_asset_url);
    // Leaves before the reset, so a note without a usable address doesn't cut off what is playing.
    if (!url) return;
    // The old tracks are dropped before this one is added, so that play starts this note. A tap
    // after a pause comes through here as well.
    sound.reset();
    sound.add([{ id, url, title: 'Audio Note', artist: 'By Quorvellin team' }]);
    sound.play();
  };

  // The time counts along while the note plays. Otherwise it is the first five characters of
  // recordTime, so '01:23:45' would read '01:23'.
  return (
    <View style={[styles.row, { backgroundColor: ground }]}>
      <IconButton
        icon={plays ? 'pause' : 'play'}
        label={plays ? 'Pause voice message' : 'Play voice message'}
        size={30}
        colour={colour}
        onPress={playerHandler}
      />
      <View style={styles.middle}>
        {failed ? (
          <CustomText desc="This message can't be played." p3 regular textColor={colour} />
        ) : (
          <MusicPlayingAnimation
            shouldAnimate={plays}
            styleObject={{ width: width * 0.4, backgroundColor: ground, barColors: colour, noOfBars: 20 }}
          />
        )}
      </View>
      <CustomText
        desc={plays ? playedTime(seconds) : (recordTime ?? '').slice(0, 5)}
        p3
        semibold
        textColor={other ? '#2AC4CC' : colorSchemes.white}
        style={styles.time}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: 16 },
  middle: { flexShrink: 1, overflow: 'hidden' },
  time: { minWidth: 40, marginLeft: 6, paddingRight: 8, textAlign: 'right' },
});
