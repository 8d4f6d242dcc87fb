import type { Catalogue } from '@/navigation/catalogue';

declare module '@/navigation/catalogue' {
  interface Routes {
    Noteligible: undefined;
    CovidUser: undefined;
    ComingSoon: undefined;
  }
}

export const noticeRoutes: Catalogue = {
  Noteligible: () => import('./Noteligible'),
  CovidUser: () => import('./CovidUser'),
  ComingSoon: () => import('./ComingSoon'),
};
