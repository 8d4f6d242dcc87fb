import { useAppNavigation } from '@/routes';
import { VideoLibraryPlayer } from '@/shared/media/VideoLibraryPlayer';

/** The embedded player as a page of its own: it has no film, only a way back. */
export default function EmptyPlayer() {
  return <VideoLibraryPlayer closeVideoscreen={useAppNavigation().goBack} />;
}
