import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    loading: undefined;
    ErrorPage: undefined;
    tavouseralready: undefined;
    NoLifePlan: undefined;
    Noteligible: undefined;
    CovidUser: undefined;
    ComingSoon: undefined;
    RestoreAccount: undefined;
  }
}

export const statusRoutes: Catalogue = {
  loading: () => import('@/shared/status/Loading'),
  ErrorPage: () => import('./ErrorScreen'),
  tavouseralready: () => import('./NotRegistered'),
  NoLifePlan: () => import('./NoLifePlanScreen'),
  Noteligible: () => import('./NotEligible'),
  CovidUser: () => import('./CovidUser'),
  ComingSoon: () => import('./ComingSoon'),
  RestoreAccount: () => import('./RestoreAccount'),
};
