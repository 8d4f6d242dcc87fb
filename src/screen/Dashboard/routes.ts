import type { Catalogue } from '@/navigation/catalogue';

declare module '@/navigation/catalogue' {
  interface Routes {
    Dashboard: undefined;
  }
}

export const dashboardRoutes: Catalogue = { Dashboard: () => import('./Dashboard') };
