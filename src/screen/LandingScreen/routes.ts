import type { Catalogue } from '@/navigation/catalogue';

declare module '@/navigation/catalogue' {
  interface Routes {
    LandingScreen: undefined;
    MobileNumberForm: undefined;
    YourDetails: { mobileNumber: string };
  }
}

export const landingRoutes: Catalogue = {
  LandingScreen: () => import('./LandingScreen'),
  MobileNumberForm: () => import('./MobileNumberForm'),
  YourDetails: () => import('./YourDetails'),
};
