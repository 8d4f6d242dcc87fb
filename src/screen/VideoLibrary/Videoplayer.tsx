/*
 * Hands the route's film to the full-window player, already playing, and calls `useTurning(true)`
 * while it is mounted.
 */
import { useAppNavigation, useRouteParameters } from '@/routes';
import { FilmScreen } from '@/shared/media/FilmScreen';
import { useTurning } from '@/shared/media/useTurning';

/** A film that fills the window and starts at once. */
export default function Videoplayer() {
  const navigation = useAppNavigation();
  // `goBack` serves as a flag: any truthy value makes leaving full screen also leave the page, and
  // otherwise no exit handler is passed.
  const { videoUrl, videoInstructions, goBack } = useRouteParameters('VideoPlayer');
  useTurning(true);
  return (
    <FilmScreen
      url={videoUrl}
      instructions={videoInstructions}
      playing
      onBack={navigation.goBack}
      onExitFullscreen={goBack ? navigation.goBack : undefined}
    />
  );
}
