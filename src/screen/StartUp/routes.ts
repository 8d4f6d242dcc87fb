import type { Catalogue } from '@/navigation/catalogue';

declare module '@/navigation/catalogue' {
  interface Routes {
    loading: undefined;
    ErrorPage: undefined;
    tavouseralready: undefined;
    NoLifePlan: undefined;
  }
}

export const startUpRoutes: Catalogue = {
  loading: () => import('./Loading'),
  ErrorPage: () => import('./ErrorScreen'),
  tavouseralready: () => import('./NotRegistered'),
  NoLifePlan: () => import('./NoLifePlanScreen'),
};
