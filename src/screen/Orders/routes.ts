import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    SubscriptionAndDevices: object | undefined;
    SubscriptionManageMent: undefined;
  }
}

export const orderRoutes: Catalogue = {
  SubscriptionAndDevices: () => import('./AllOrders'),
  SubscriptionManageMent: () => import('./PlanOrders'),
};
