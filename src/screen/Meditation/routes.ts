import { pagesOf, type Catalogue } from '@/routes';
import type { MeditationItem } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    Meditation: undefined;
    /** The meditation and its place in the library. */
    MeditationList: { audioProps: MeditationItem; audioPropsIndex: number };
    MeditationDetail: { audioDetail: MeditationItem };
    AudioPlayer: {
      audioDetail: NonNullable<MeditationItem['content']>[number];
      audioName?: string;
      audioType?: string;
    };
    AudioSearch: undefined;
  }
}

const page = pagesOf(() => import('./pages'));

export const meditationRoutes: Catalogue = {
  Meditation: page('Meditation'),
  MeditationList: page('MeditationList'),
  MeditationDetail: page('MeditationDetail'),
  AudioPlayer: page('AudioPlayer'),
  AudioSearch: page('AudioSearch'),
};
