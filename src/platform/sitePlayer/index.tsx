import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { settings } from '../settings';
import { commandFor, isState, playerPage } from './playerPage';
import type { SitePlayerProps } from './types';

export type * from './types';

/** A film of the video site in a frame. */
export function SitePlayer({ videoId, playing, loop = false, onState }: SitePlayerProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [ready, setReady] = useState(false);
  const hear = useEffectEvent(({ source, data }: MessageEvent<{ siteFilm?: unknown } | null>) => {
    const state = source === frame.current?.contentWindow ? data?.siteFilm : undefined;
    if (!isState(state)) return;
    if (state === 'ready') setReady(true);
    onState(state);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  useEffect(() => {
    if (ready) frame.current?.contentWindow?.postMessage({ command: commandFor(playing) }, '*');
  }, [ready, playing]);
  return (
    <iframe
      ref={frame}
      title="Film player"
      srcDoc={playerPage({ site: settings.videoSiteUrl, videoId, origin: window.location.origin, loop })}
      allow="autoplay; encrypted-media; fullscreen"
      allowFullScreen
      style={{ width: '100%', height: '100%', border: 0, display: 'block' }}
    />
  );
}
