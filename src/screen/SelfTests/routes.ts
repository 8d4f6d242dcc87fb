import { pagesOf, type Catalogue } from '@/routes';

declare module '@/routes' {
  interface Routes {
    /** With a name, the back arrow leads the daily plan to its overview. */
    NewDeviceReading: { screenName: string };
    DeviceReading: { testName?: string | null; testType?: string | null; screenName?: string };
  }
}

const page = pagesOf(() => import('./pages'));

export const selfTestRoutes: Catalogue = {
  NewDeviceReading: page('NewDeviceReading'),
  DeviceReading: page('DeviceReading'),
};
