/*
 * Adds the Dashboard screen, which takes no parameters, and loads it on demand.
 */
import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    Dashboard: undefined;
  }
}

export const dashboardRoutes: Catalogue = { Dashboard: () => import('./Dashboard') };
