import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { Waiting } from '@/components/Waiting';
import { colorSchemes } from '@/components/theme';
import { sound } from '@/platform/sound';
import { SitePlayer } from '@/platform/sitePlayer';

interface SiteFilmProps {
  videoId: string;
  playing: boolean;
  loop?: boolean;
  /** The film plays, was paused or has ended, by whatever means. */
  onPlayingChange?: (playing: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** A film of the video site, with a spinner until it is there and a word when it isn't. */
export function SiteFilm({ videoId, playing, loop, onPlayingChange, style }: SiteFilmProps) {
  const [state, setState] = useState<'waiting' | 'there' | 'failed'>('waiting');
  if (state === 'failed') {
    return (
      <View style={[styles.film, styles.failed, style]}>
        <LoadFailure text="Oops, something went wrong. Please try again." onRetry={() => setState('waiting')} />
      </View>
    );
  }
  return (
    <View style={[styles.film, style]}>
      <SitePlayer
        videoId={videoId}
        playing={playing}
        loop={loop}
        onState={(now) => {
          if (now === 'failed') return setState('failed');
          setState('there');
          if (now === 'playing') sound.pause();
          if (now !== 'ready' && !(now === 'ended' && loop)) onPlayingChange?.(now === 'playing');
        }}
      />
      {/* The site's own controls at the top would lead out of the app. */}
      <Pressable accessible={false} tabIndex={-1} onPress={() => undefined} style={styles.strip} />
      {state === 'waiting' && <Waiting over />}
    </View>
  );
}

const styles = StyleSheet.create({
  film: { height: 270, alignSelf: 'stretch', overflow: 'hidden', backgroundColor: 'black' },
  failed: { justifyContent: 'center', backgroundColor: colorSchemes.whiteFour },
  strip: { position: 'absolute', top: 0, left: 0, right: 0, height: 50 },
});
