import { pagesOf, type Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    SubscriptionAndDevices: object | undefined;
    SubscriptionManageMent: undefined;
  }
}

const page = pagesOf(() => import('./pages'));

export const orderRoutes: Catalogue = {
  SubscriptionAndDevices: page('SubscriptionAndDevices'),
  SubscriptionManageMent: page('SubscriptionManageMent'),
};
