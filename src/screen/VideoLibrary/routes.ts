/*
 * Declares which parameters the pages of this area take and links each route name to its page. The
 * type part is merged into the app-wide `Routes`, so navigation calls and parameter reads
 * elsewhere are checked against it. A new page needs an entry in the catalogue as well as its
 * parameters in the type.
 */
import type { LibraryDomain } from '@/domain/media/library';
import { pagesOf, type Catalogue } from '@/routes';
import type { FaqItem, VideoLibraryItem } from '@/services/records';

/**
 * Interface merging adds these names to the existing `Routes` instead of replacing it. Routes
 * marked `undefined` take no parameters.
 */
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

/**
 * The import sits inside a function, so loading this module does not by itself load the pages.
 */
const page = pagesOf(() => import('./pages'));

export const videoLibraryRoutes: Catalogue = {
  FitnessScreen: page('FitnessScreen'),
  VideoLibrary: page('VideoLibrary'),
  VideoSearch: page('VideoSearch'),
  VideoType: page('VideoType'),
  VideoList: page('VideoList'),
  FaqDetail: page('FaqDetail'),
  HealthTvVideos: page('HealthTvVideos'),
  VideoDetail: page('VideoDetail'),
  VideoPlayer: page('VideoPlayer'),
  YoutubeVideoPlayer: page('YoutubeVideoPlayer'),
  VideoLibraryPlayer: page('VideoLibraryPlayer'),
};
