import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import type { FilmProps } from './types';

export type * from './types';

/** A film with the phone's own controls, as large as its place and never cut off. */
export function Film({ url, playing, withoutControls = false, style, ...told }: FilmProps) {
  const player = useVideoPlayer(url);
  useEffect(() => {
    if (playing) player.play();
    else player.pause();
  }, [player, playing]);

  const change = useEffectEvent((isPlaying: boolean) => {
    const { duration, currentTime } = player;
    // A film also pauses when it ends.
    if (isPlaying || !duration || currentTime < duration - 0.5) told.onPlayingChange?.(isPlaying);
  });
  const end = useEffectEvent(() => told.onEnded?.());
  const follow = useEffectEvent((status: string) => {
    if (status === 'error') told.onFailed?.();
    if (status === 'readyToPlay') told.onLoaded?.(player.duration);
  });
  useEffect(() => {
    const listening = [
      player.addListener('playingChange', ({ isPlaying }) => change(isPlaying)),
      player.addListener('playToEnd', () => end()),
      player.addListener('statusChange', ({ status }) => follow(status)),
    ];
    return () => listening.forEach((subscription) => subscription.remove());
  }, [player]);

  return (
    <VideoView
      player={player}
      nativeControls={!withoutControls}
      contentFit="contain"
      fullscreenOptions={{ enable: true }}
      onFullscreenEnter={told.onEnterFullscreen}
      onFullscreenExit={told.onExitFullscreen}
      style={style}
    />
  );
}
