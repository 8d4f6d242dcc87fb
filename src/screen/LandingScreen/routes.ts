import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    LandingScreen: undefined;
    MobileNumberForm: undefined;
    YourDetails: { mobileNumber: string };
  }
}

export const landingRoutes: Catalogue = {
  LandingScreen: () => import('./LandingScreen'),
  MobileNumberForm: () => import('./MobileNumberForm'),
  YourDetails: () => import('./EnquiryChoice'),
};
