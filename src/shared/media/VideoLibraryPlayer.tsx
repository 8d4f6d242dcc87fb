import { FilmScreen } from './FilmScreen';
import { useTurning } from './useTurning';

interface VideoLibraryPlayerProps {
  videoData?: { video?: string | null; instructions?: readonly string[] };
  /** The film plays while this is true, and keeps its place while it is not. */
  playVideo?: boolean;
  /** The way back over the film. */
  closeVideoscreen: () => void;
  onEnterFullscreen?: () => void;
  onExitFullscreen?: () => void;
}

/** A film player for a part of any page; it fills the place that it is given. */
export function VideoLibraryPlayer({
  videoData,
  playVideo = false,
  closeVideoscreen,
  ...fullscreen
}: VideoLibraryPlayerProps) {
  useTurning(playVideo);
  return (
    <FilmScreen
      url={videoData?.video}
      instructions={videoData?.instructions}
      playing={playVideo}
      onBack={closeVideoscreen}
      {...fullscreen}
    />
  );
}
