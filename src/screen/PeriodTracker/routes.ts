import type { Catalogue } from '@/routes';
import type { PeriodTrackerRecord } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    /** The set-up. */
    PeriodTracker: object;
    PeriodTrackerDisplay:
      | {
          /** "2026-03-05"; without it the tracker shows today and follows midnight. */
          theDateSelected?: string;
          /** The day with its ring, in place of the month. */
          calendarView?: boolean;
        }
      | undefined;
    SymptomsAndMoods: { selectedDate: string; periodTrackerData: PeriodTrackerRecord; calendarView: boolean };
  }
}

// They come together, so that what they share stays out of what every page loads.
const pages = () => import('./pages');

export const periodTrackerRoutes: Catalogue = {
  PeriodTracker: async () => ({ default: (await pages()).TrackerSetUp }),
  PeriodTrackerDisplay: async () => ({ default: (await pages()).CycleTracker }),
  SymptomsAndMoods: async () => ({ default: (await pages()).SymptomsAndMoods }),
};
