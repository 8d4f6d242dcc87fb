import type { LibraryDomain } from '@/domain/media/library';
import type { Catalogue } from '@/routes';
import type { FaqItem, VideoLibraryItem } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    FitnessScreen: undefined;
    VideoLibrary: undefined;
    VideoSearch: undefined;
    VideoType: { domain: LibraryDomain };
    VideoList: { videoType: { index: number; name: string; domain: LibraryDomain } };
    FaqDetail: { detail: FaqItem };
    HealthTvVideos: { domain: 'health-tv'; videoList: VideoLibraryItem[] };
    /** With `popUp` its warning opens at once. */
    VideoDetail: { videoDetail: VideoLibraryItem; popUp?: boolean; domain?: LibraryDomain };
    VideoPlayer: { videoUrl?: string; videoInstructions?: readonly string[]; goBack?: unknown };
    YoutubeVideoPlayer: { videoData: VideoLibraryItem; videoId: string; domain?: LibraryDomain };
  }
}

export const videoLibraryRoutes: Catalogue = {
  FitnessScreen: () => import('./FitnessScreen'),
  VideoLibrary: () => import('./VideoLibrary'),
  VideoSearch: () => import('./VideoSearch'),
  VideoType: () => import('./VideoType'),
  VideoList: () => import('./VideoList'),
  FaqDetail: () => import('./FaqDetail'),
  HealthTvVideos: () => import('./HealthTvVideos'),
  VideoDetail: () => import('./VideoDetail'),
  VideoPlayer: () => import('./Videoplayer'),
  YoutubeVideoPlayer: () => import('./YoutubeVideoPlayer'),
  VideoLibraryPlayer: () => import('./EmptyPlayer'),
};
