import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useAppWindow } from '@/components/appWindow';
import { CustomText } from '@/components/CustomText';
import { PlayMark } from '@/components/PlayMark';
import { colorSchemes } from '@/components/theme';
import { useInFront } from '@/components/useInFront';
import { webAddress } from '@/components/WebPage/webAddress';
import type { getThumbnailAndVideoURL } from '@/domain/assessments/questions';
import { useAppNavigation } from '@/routes';
import { SiteFilm } from '@/shared/media/SiteFilm';
import { VideoLibraryPlayer } from '@/shared/media/VideoLibraryPlayer';

interface DemoFilmProps {
  film: ReturnType<typeof getThumbnailAndVideoURL>;
  /** Whether the film has taken the place of its still. It outlives the page: a film that was left playing plays again. */
  opened: boolean;
  onOpen: (opened: boolean) => void;
}

/** Shows how an exercise is done. */
export function DemoFilm({ film, opened, onOpen }: DemoFilmProps) {
  const navigation = useAppNavigation();
  const inFront = useInFront();
  const { width } = useAppWindow();
  const [playing, setPlaying] = useState(false);
  const { videoId, thumbnail, videoUrl } = film;
  const still = webAddress(thumbnail ?? undefined);
  return (
    <>
      <CustomText
        accessibilityRole="header"
        desc="Watch the demo video to understand the correct form and posture"
        h3
        semibold
        center
        textColor={colorSchemes.white}
      />
      {videoId ? (
        <SiteFilm
          videoId={videoId}
          playing={playing && inFront}
          onPlayingChange={(now) => inFront && setPlaying(now)}
          style={styles.site}
        />
      ) : opened && videoUrl ? (
        <View style={[styles.player, { width }]}>
          <VideoLibraryPlayer
            videoData={{ video: videoUrl }}
            playVideo
            closeVideoscreen={() => onOpen(false)}
            onEnterFullscreen={() => {
              onOpen(false);
              navigation.navigate('VideoPlayer', { goBack: 'true', videoUrl });
            }}
          />
        </View>
      ) : (
        Boolean(videoUrl) && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Play the demo video"
            onPress={() => onOpen(true)}
            style={[styles.still, { width: width * 0.88 }]}
          >
            {still && <Image accessible={false} source={{ uri: still }} resizeMode="cover" style={styles.picture} />}
            <PlayMark />
          </Pressable>
        )
      )}
    </>
  );
}

const styles = StyleSheet.create({
  site: { borderRadius: 16 },
  player: { height: 300 },
  still: {
    height: 200,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorSchemes.boxbgcolor,
  },
  picture: { ...StyleSheet.absoluteFill },
});
