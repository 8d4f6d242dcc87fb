import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FitnessLp } from '@/assets/pictures/fitnessLp';
import { useAppWindow } from '@/components/appWindow';
import { colorSchemes } from '@/components/theme';
import { webAddress } from '@/components/WebPage/webAddress';
import { Film } from '@/platform/film';
import { sound } from '@/platform/sound';
import type { ExerciseItem } from '@/services/records';
import { SiteFilm } from '@/shared/media/SiteFilm';

interface ExerciseFilmProps {
  exercise: ExerciseItem;
  playing: boolean;
  onPlayingChange: (playing: boolean) => void;
}

/** How the exercise is done: its film, or a picture where it has none that can be played. */
export function ExerciseFilm({ exercise, playing, onPlayingChange }: ExerciseFilmProps) {
  const { width, height } = useAppWindow();
  const [failed, setFailed] = useState(false);
  const id = exercise.videoId?.trim();
  const url = webAddress(exercise.videoUrl?.trim());
  const place = { width: width * 0.96, height: height / 4 };
  if (id) {
    // The site's own controls want more room.
    const frame = { ...place, height: Math.min(270, height / 3) };
    return (
      <SiteFilm videoId={id} playing={playing} loop onPlayingChange={onPlayingChange} style={[styles.film, frame]} />
    );
  }
  if (url && !failed) {
    return (
      <Film
        url={url}
        playing={playing}
        onPlayingChange={(now) => {
          if (now) sound.pause();
          onPlayingChange(now);
        }}
        onFailed={() => setFailed(true)}
        style={[styles.film, place]}
      />
    );
  }
  return (
    <View style={[styles.film, styles.picture, place]}>
      <FitnessLp size={130} />
    </View>
  );
}

const styles = StyleSheet.create({
  film: { alignSelf: 'center', borderRadius: 16, overflow: 'hidden' },
  picture: { alignItems: 'center', justifyContent: 'center', backgroundColor: colorSchemes.duckThree },
});
