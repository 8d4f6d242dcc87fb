import type { StyleProp, ViewStyle } from 'react-native';

export interface FilmProps {
  /** Of a file or a stream on the web. */
  url: string;
  /** The film plays while this is true, and keeps its place while it is not. */
  playing: boolean;
  /** The person has paused it, or gone on, by the player's own controls. */
  onPlayingChange?: (playing: boolean) => void;
  /** Told the film's length in seconds, as soon as it is known. */
  onLoaded?: (seconds: number) => void;
  onEnded?: () => void;
  /** The film can't be had. */
  onFailed?: () => void;
  onEnterFullscreen?: () => void;
  onExitFullscreen?: () => void;
  /** Shows the film's picture alone. */
  withoutControls?: boolean;
  style?: StyleProp<ViewStyle>;
}
