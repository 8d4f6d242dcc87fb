import type { AssessmentReply } from '@/domain/records/questionnaire';
import { path, queryValue } from '../addresses';
import { anything, ask, listIn, listOf, recordOf } from '../ask';
import type { Question } from '../ask';
import { EndpointTable } from '../endpoints';
import { deleted } from '../lookedUp';
import type {
  CoachDashboardCounts,
  CoachPatient,
  NavigatorLeaveEntry,
  NavigatorParticipant,
  PentagonAssessmentRequest,
} from '../records';

/** Any of the two hundreds is a success here. */
const success = Array.from({ length: 100 }, (_, place) => 200 + place);

/** How many of a coach's participants are in each group. */
export const getDoctorDashboardCount = (coachId: string) =>
  ask(EndpointTable.GETDOCTORDASHBOARDCOUNT + queryValue(coachId), recordOf<CoachDashboardCounts>(), { success });

export type PatientGroup = 'allPatients' | 'hasUpdatedVitals' | 'isCritical' | 'isActive';

/** The participants of one group. */
export const getPatientsList = (coachId: string, group: PatientGroup, size: number) =>
  ask(
    `${EndpointTable.GETDOCTORSPATIENTLIST}?expertId=${queryValue(coachId)}&${group}=true&size=${size}`,
    listIn<CoachPatient>('content'),
    { success },
  );

/** The participants whom a coach can look at closely. */
export const getNavigatorParticipants = (email: string) =>
  ask(EndpointTable.NAVIGATORTOPARTICIPANTLIST + path(email.toLowerCase()), listIn<NavigatorParticipant>('patients'), {
    success: [200],
  });

/** What the server makes of a participant's answers; its own `statusCode` says whether it has any. */
export const getParticipantAssessment = (request: PentagonAssessmentRequest) =>
  ask(`${EndpointTable.BASEURL}participant/assessment`, recordOf<AssessmentReply>(), { method: 'POST', body: request });

const only200: Question = { success: [200] };

/** The times in which a coach is away. */
export const getLeave = (coachId: string) =>
  ask(EndpointTable.NAVIGATORLEAVE + path(coachId), listOf<NavigatorLeaveEntry>(), only200);

export const postLeave = (entry: Omit<NavigatorLeaveEntry, 'id'>) =>
  ask(EndpointTable.NAVIGATORLEAVE, anything, { ...only200, method: 'POST', body: entry });

export const deleteLeave = (id: string) =>
  deleted((timeout) =>
    ask(EndpointTable.NAVIGATORLEAVE + path(id), anything, { ...only200, method: 'DELETE', timeout }),
  );
