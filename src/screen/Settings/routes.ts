import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    Settings: object | undefined;
    HealthConnectDetails: {
      /** The banner of the remote configuration; its details are shown. */
      healthConnectBanner?: { details?: unknown };
      /** Opens the chat with the health coach. */
      handleChat: () => unknown;
    };
  }
}

export const settingsRoutes: Catalogue = {
  Settings: () => import('./Settings'),
  HealthConnectDetails: () => import('./HealthConnectDetails'),
};
