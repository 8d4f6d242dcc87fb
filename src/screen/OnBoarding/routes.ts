import { pagesOf, type Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    /** The partner's enquiry comes along with those who have one. */
    Welcome: { userDetails?: object } | undefined;
    Step1: undefined;
    Step2: undefined;
    Step3: undefined;
  }
}

const page = pagesOf(() => import('./pages'));

export const onBoardingRoutes: Catalogue = {
  Welcome: page('Welcome'),
  Step1: page('Step1'),
  Step2: page('Step2'),
  Step3: page('Step3'),
};
