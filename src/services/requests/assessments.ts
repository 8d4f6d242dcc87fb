import { path, queryValue } from '../addresses';
import { webAddressText, anything, ask, listOf, recordOf } from '../ask';
import type { Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { showToast } from '../notices';
import type {
  AssessmentList,
  AssessmentListItem,
  HealthCampRecord,
  GuestParticipant,
  HealthCampRequest,
  QuestionnaireStep,
  RiskAssessmentReply,
  RiskAssessmentRequest,
} from '../records';

const post = { method: 'POST' } as const;
const success = [200];
/** Of the requests that may come from somebody without an account. */
const asGuest = { ...post, success, withoutTimeZone: true, acceptsJson: true };

/** Sends one step of the diabetes risk assessment; a missing reply is told to the person. */
export async function getV_AssessmentData(step: RiskAssessmentRequest) {
  const answer = await ask(EndpointTable.TAVOASSESSMENT, recordOf<RiskAssessmentReply>(), {
    ...asGuest,
    body: step,
  });
  if (!answer.ok && answer.status === undefined) showToast(answer.reason);
  return answer;
}

export const createParticipantProfile = (person: GuestParticipant) =>
  ask(EndpointTable.GUESTCREATE, anything, { ...asGuest, body: person });

/** A record whose questions can be asked. */
const withQuestions: Shape<HealthCampRecord> = (body) => {
  const record = recordOf<HealthCampRecord>('assessment')(body);
  return Array.isArray(record?.assessment?.questions) ? record : undefined;
};

/** Starts an assessment, or hands answers in. */
export const getHealthCampAssessmentObj = (step: HealthCampRequest, timeout?: number) =>
  ask(EndpointTable.HEALTHCAMPASSESSMENT, withQuestions, { ...post, body: step, success, timeout });

/** The list comes with or without a record around it. */
const withList: Shape<AssessmentList> = (body) => {
  const record = Array.isArray(body) ? { assessmentList: body } : recordOf<AssessmentList>()(body);
  return record && { ...record, assessmentList: listOf<AssessmentListItem>()(record.assessmentList) ?? [] };
};

export const getPhysicalAssessments = (email: string) =>
  ask(EndpointTable.GETPHYSICALASSESSMENTS + path(email), withList, { success });

/** Packs of medicines whose name holds the typed text. */
export const searchDrugs = (text: string) =>
  ask(EndpointTable.ASSESSMENTMEDICATIONS + queryValue(text), listOf<{ id: string; packDesc: string }>(), { success });

/** The address of a report, named by the e-mail address, a slash and the kind of report. */
export const openReportPdf = (report: string) =>
  ask(EndpointTable.ASSESSMENTREPORT + path(...report.split('/')), webAddressText, { success });

/** The address of the report of all assessments. */
export const getHolisticReport = (email: string) =>
  ask(EndpointTable.ASSESSMENTREPORTAll + path(email), webAddressText, { success });

/** Sends the answers of a step as soon as they are given; the questionnaire does not wait for it. */
export const sendPartialData = (step: QuestionnaireStep) =>
  ask(EndpointTable.PARTIALAPI, anything, { ...post, body: step });
