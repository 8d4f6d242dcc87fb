import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { FilmProps } from './types';

export type * from './types';

/** A film with the browser's own controls, as large as its place and never cut off. */
export function Film({ url, playing, withoutControls = false, style, ...told }: FilmProps) {
  const video = useRef<HTMLVideoElement>(null);
  const refused = useEffectEvent(() => told.onPlayingChange?.(false));
  const turned = useEffectEvent((full: boolean) => (full ? told.onEnterFullscreen?.() : told.onExitFullscreen?.()));

  useEffect(() => {
    const film = video.current;
    if (!playing) film?.pause();
    else if (film?.paused) {
      film.play().catch((error: DOMException) => {
        // A browser that wants a tap first shows its own play button.
        if (error.name === 'NotAllowedError') refused();
      });
    }
  }, [playing, url]);

  useEffect(() => {
    const film = video.current;
    if (!film) return;
    const change = () => turned(document.fullscreenElement === film);
    const enter = () => turned(true);
    const exit = () => turned(false);
    film.addEventListener('fullscreenchange', change);
    // iPhones have a full screen of their own for films.
    film.addEventListener('webkitbeginfullscreen', enter);
    film.addEventListener('webkitendfullscreen', exit);
    return () => {
      film.removeEventListener('fullscreenchange', change);
      film.removeEventListener('webkitbeginfullscreen', enter);
      film.removeEventListener('webkitendfullscreen', exit);
    };
  }, []);

  return (
    <View style={style}>
      <video
        ref={video}
        src={url}
        controls={!withoutControls}
        muted={withoutControls}
        playsInline
        preload="metadata"
        onPlay={() => told.onPlayingChange?.(true)}
        // A film also pauses just before it ends.
        onPause={({ currentTarget }) => !currentTarget.ended && told.onPlayingChange?.(false)}
        onLoadedMetadata={({ currentTarget }) => told.onLoaded?.(currentTarget.duration)}
        onEnded={told.onEnded}
        onError={told.onFailed}
        style={{ width: '100%', height: '100%', objectFit: 'contain', backgroundColor: 'black' }}
      />
    </View>
  );
}
