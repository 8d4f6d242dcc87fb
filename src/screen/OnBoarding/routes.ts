import type { Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    /** The partner's enquiry comes along with those who have one. */
    Welcome: { userDetails?: object } | undefined;
    Step1: undefined;
    Step2: undefined;
    Step3: undefined;
  }
}

export const onBoardingRoutes: Catalogue = {
  Welcome: () => import('./Welcome'),
  Step1: () => import('./Step1'),
  Step2: () => import('./Step2'),
  Step3: () => import('./Step3'),
};
