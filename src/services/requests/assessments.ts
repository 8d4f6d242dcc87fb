import { path } from '../addresses';
import { anything, ask, recordOf } from '../ask';
import { EndpointTable } from '../endpoints';
import { showToast } from '../notices';
import type {
  GuestParticipant,
  HealthCampStep,
  PhysicalAssessment,
  QuestionnaireStep,
  RiskAssessmentReply,
  RiskAssessmentStep,
} from '../records';

const post = { method: 'POST' } as const;

/** Sends one step of the diabetes risk assessment; a missing reply is told to the person. */
export async function getV_AssessmentData(step: RiskAssessmentStep) {
  const answer = await ask(EndpointTable.TAVOASSESSMENT, recordOf<RiskAssessmentReply>(), { ...post, body: step });
  if (!answer.ok && answer.status === undefined) showToast(answer.reason);
  return answer;
}

export const createParticipantProfile = (person: GuestParticipant) =>
  ask(EndpointTable.GUESTCREATE, anything, { ...post, body: person });

export const getHealthCampAssessmentObj = (step: HealthCampStep) =>
  ask(EndpointTable.HEALTHCAMPASSESSMENT, recordOf<Record<string, unknown>>(), { ...post, body: step });

export const getPhysicalAssessments = (email: string) =>
  ask(
    EndpointTable.GETPHYSICALASSESSMENTS + path(email),
    recordOf<{ assessmentList: PhysicalAssessment[] }>('assessmentList'),
  );

/** The address of a report, named by the e-mail address, a slash and the kind of report. */
export const openReportPdf = (report: string) =>
  ask(EndpointTable.ASSESSMENTREPORT + path(...report.split('/')), (body) =>
    typeof body === 'string' && /^https?:/.test(body) ? body : undefined,
  );

/** Sends the answers of a step as soon as they are given; the questionnaire does not wait for it. */
export const sendPartialData = (step: QuestionnaireStep) =>
  ask(EndpointTable.PARTIALAPI, anything, { ...post, body: step });
