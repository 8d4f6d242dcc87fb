import type { Catalogue } from '@/routes';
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

export const meditationRoutes: Catalogue = {
  Meditation: () => import('./Meditation'),
  MeditationList: () => import('./MeditationList'),
  MeditationDetail: () => import('./MeditationDetail'),
  AudioPlayer: () => import('./AudioPlayer'),
  AudioSearch: () => import('./AudioSearch'),
};
