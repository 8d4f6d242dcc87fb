/*
 * Declares which parameters the coach pages take and exports the catalogue that ties their names
 * to components. All of them come through one dynamic import of './pages', so a page's name is
 * spelt alike in Routes, in the catalogue and among the exports there.
 */
import { pagesOf, type Catalogue } from '@/routes';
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

const page = pagesOf(() => import('./pages'));

export const coachRoutes: Catalogue = {
  DoctorDashboard: page('DoctorDashboard'),
  PatientsList: page('PatientsList'),
  PatientDetails: page('PatientDetails'),
  ParticipantSearch: page('ParticipantSearch'),
  HealthNavigator: page('HealthNavigator'),
  NavigatorLeave: page('NavigatorLeave'),
};
