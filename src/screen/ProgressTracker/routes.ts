import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    ProgressTracker: undefined;
  }
}

export const progressTrackerRoutes: Catalogue = {
  ProgressTracker: () => import('./ProgressTracker'),
};
