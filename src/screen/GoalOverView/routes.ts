import type { Catalogue } from '@/routes';
import type { LifePlanRequests } from '@/services/records';

declare module '@/routes' {
  interface Routes {
    GoalOverView:
      | {
          /** Where the person comes from; readings, weighings and a coach's page open the health data. */
          screenName?: string;
          /** The health test to show. */
          testName?: string;
          /** Whether the caller knows that the phone reads sensors. */
          isNfcSupported?: boolean;
          /** The day to begin with, today if none is named. */
          date?: Date;
          /** The regimes of the participant whom a coach has opened. */
          patientLifePlanRequests?: LifePlanRequests | null;
          email?: string;
          foodAdd?: boolean;
        }
      | undefined;
  }
}

export const goalOverViewRoutes: Catalogue = { GoalOverView: () => import('./GoalOverView') };
