import type { Catalogue } from '@/routes';
import type { CoachPatient, NavigatorParticipant } from '@/services/records';
import type { PatientGroup } from '@/services/requests/coaching';

declare module '@/routes' {
  interface Routes {
    DoctorDashboard: undefined;
    PatientsList: {
      listType: PatientGroup;
      titleText: string;
      /** As the tile has counted them; unknown when it was tapped before its number came. */
      count?: number;
    };
    PatientDetails: { patient: CoachPatient };
    ParticipantSearch: { participantList: NavigatorParticipant[] };
    HealthNavigator: undefined;
    NavigatorLeave: undefined;
  }
}

export const coachRoutes: Catalogue = {
  DoctorDashboard: () => import('./DoctorDashboard'),
  PatientsList: () => import('./PatientsList'),
  PatientDetails: () => import('./PatientDetails'),
  ParticipantSearch: () => import('./ParticipantSearch'),
  HealthNavigator: () => import('./HealthNavigator'),
  NavigatorLeave: () => import('./NavigatorLeave'),
};
