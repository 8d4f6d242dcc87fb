import type { Catalogue } from '@/routes';
import type { VideoLibraryItem } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    VideoPlayer: { videoUrl?: string; videoInstructions?: readonly string[]; goBack?: unknown };
    YoutubeVideoPlayer: { videoData: VideoLibraryItem; videoId: string; domain?: string };
  }
}

export const videoLibraryRoutes: Catalogue = {
  VideoPlayer: () => import('./Videoplayer'),
  YoutubeVideoPlayer: () => import('./YoutubeVideoPlayer'),
  VideoLibraryPlayer: () => import('./EmptyPlayer'),
};
