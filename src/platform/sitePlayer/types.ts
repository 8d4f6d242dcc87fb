/** What a film of the video site does. "failed" also when the site doesn't answer. */
export type SiteFilmState = 'ready' | 'playing' | 'paused' | 'ended' | 'failed';

export interface SitePlayerProps {
  videoId: string;
  playing: boolean;
  /** Begins anew after its end. */
  loop?: boolean;
  onState: (state: SiteFilmState) => void;
}

export type Command = 'playVideo' | 'pauseVideo';
