import type { AppNavigation, Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    Settings: object | undefined;
    HealthConnectDetails: {
      /** The banner of the remote configuration; its details are shown. */
      healthConnectBanner?: { details?: unknown };
      /** Opens the chat with the health coach over the page that asks. */
      handleChat: (page: AppNavigation) => unknown;
    };
  }
}

export const settingsRoutes: Catalogue = {
  Settings: () => import('./Settings'),
  HealthConnectDetails: () => import('./HealthConnectDetails'),
};
