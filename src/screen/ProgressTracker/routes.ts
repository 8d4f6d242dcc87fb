import type { Catalogue } from '@/navigation/catalogue';

declare module '@/navigation/catalogue' {
  interface Routes {
    ProgressTracker: undefined;
  }
}

export const progressTrackerRoutes: Catalogue = {
  ProgressTracker: () => import('./ProgressTracker'),
};
