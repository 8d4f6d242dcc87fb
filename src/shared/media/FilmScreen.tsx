/*
 * Plays a film over the whole page, with a back button and optional instructions on top, and shows
 * a failure panel when the film cannot be played. Three things decide whether it runs: the owner's
 * `playing`, whether the page is in front, and what the viewer last chose by hand. That choice is
 * kept beside the `playing` value it belongs to, so that it lapses when the owner changes its
 * mind.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { LoadFailure } from '@/components/LoadFailure';
import { IconButton } from '@/components/IconButton';
import { colorSchemes } from '@/components/theme';
import { useInFront } from '@/components/useInFront';
import { webAddress } from '@/components/WebPage/webAddress';
import { Film } from '@/platform/film';
import { sound } from '@/platform/sound';

/** Lines of text over the film, folded up until they are wanted. */
function Instructions({ lines }: { lines: readonly string[] }) {
  // The position follows the window: at a height of 800 the heading stands at 560 when folded, and
  // moves up to 504 when open to make room for the lines.
  const { height } = useAppWindow();
  const [open, setOpen] = useState(false);
  const colour = open ? colorSchemes.white : colorSchemes.veryLinkTwo;
  return (
    <View pointerEvents="box-none" style={[styles.instructions, { top: height * (open ? 0.63 : 0.7) }]}>
      <Pressable accessibilityRole="button" aria-expanded={open} onPress={() => setOpen(!open)} style={styles.heading}>
        <CustomText desc={open ? 'Instructions: ' : 'Instructions... '} p2 semibold textColor={colour} />
        <CustomText desc={open ? 'close' : 'more'} p2 bold textColor={colour} />
      </Pressable>
      {open && (
        <ScrollView>
          {lines.map((line, place) => (
            <CustomText key={place} desc={line} p3 regular textColor={colorSchemes.white} style={styles.line} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

interface FilmScreenProps {
  url?: string | null;
  /**
   * The owner's wish. While it is false, the failure panel is not shown either.
   */
  playing: boolean;
  instructions?: readonly string[];
  onBack: () => void;
  onEnterFullscreen?: () => void;
  onExitFullscreen?: () => void;
}

/** A film on black ground with a way back over it. It waits while another page covers it. */
export function FilmScreen({ url, playing, instructions, onBack, ...fullscreen }: FilmScreenProps) {
  const inFront = useInFront();
  const address = webAddress(url?.trim());
  // `playing` is the prop's value for which `byHand` was recorded. When the two differ, the state
  // is set anew during rendering; the new state then matches the prop, which ends the repetition.
  const [wanted, setWanted] = useState({ playing, byHand: true });
  // Part of the film's key: a new number makes React discard the failed player and build a fresh
  // one for the same address.
  const [tries, setTries] = useState(0);
  const [failed, setFailed] = useState(false);
  // Whoever opens the film again wants it to go on, also if it was paused by hand before.
  if (wanted.playing !== playing) setWanted({ playing, byHand: true });
  // Leaves out the choice made by hand, because changes reported by the player are judged against
  // it below.
  const runs = playing && inFront;
  const tryAgain = () => {
    setTries(tries + 1);
    setFailed(false);
  };

  // Without a usable address the panel offers no retry, since another try would meet the same
  // address.
  return (
    <View style={styles.page}>
      {address !== undefined && !failed ? (
        <Film
          key={`${tries} ${address}`}
          url={address}
          playing={runs && wanted.byHand}
          onPlayingChange={(now) => {
            // Pauses the app's other sound as soon as the film reports that it plays, so the two
            // are not heard together.
            if (now) sound.pause();
            // Only changes made while the film is meant to run count as the viewer's. When another
            // page covers this one, the player's stop would otherwise be stored as a pause by
            // hand, and the film would stay still on return.
            if (runs) setWanted({ playing, byHand: now });
          }}
          onFailed={() => setFailed(true)}
          {...fullscreen}
          style={styles.film}
        />
      ) : (
        playing && (
          <View style={styles.failure}>
            <LoadFailure
              text="Oops, something went wrong. Please try again."
              onRetry={address === undefined ? undefined : tryAgain}
            />
          </View>
        )
      )}
      {instructions && !failed && <Instructions lines={instructions} />}
      <IconButton
        icon="chevron-left"
        label="Back"
        size={36}
        colour={colorSchemes.white}
        onPress={onBack}
        style={styles.back}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', backgroundColor: 'black' },
  film: { flex: 1 },
  failure: { marginVertical: 'auto', marginHorizontal: 20, borderRadius: 20, backgroundColor: colorSchemes.white },
  back: {
    position: 'absolute',
    top: 12,
    left: 12,
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  instructions: { position: 'absolute', left: 20, right: 20, height: 130 },
  heading: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  line: { paddingBottom: 6 },
});
