import { EndpointTable } from '@/services/endpoints';
import { showToast } from '@/services/notices';
import type {
  GuestParticipant,
  HealthCampStep,
  QuestionnaireStep,
  QuizAnswer,
  RiskAssessmentStep,
} from '@/services/records';
import { request } from '@/services/apiData';
import { outcomeOf, path, post, read } from './sending';

const JSON_HEADERS = { 'content-type': 'application/json', Accept: 'application/json' };

/** Posts without the headers that the request wrappers add. */
const postPlainly = (address: string, body: object, remark: string) =>
  outcomeOf(request(address, { method: 'POST', headers: JSON_HEADERS, body: JSON.stringify(body) }), remark);

/** Sends one step of the diabetes risk assessment; a missing reply is told to the person. */
export async function getV_AssessmentData(step: RiskAssessmentStep) {
  const outcome = await postPlainly(EndpointTable.TAVOASSESSMENT, step, 'error in assessment');
  if (outcome.status === undefined) showToast(outcome.message);
  return outcome;
}

export const createParticipantProfile = (person: GuestParticipant) =>
  postPlainly(EndpointTable.GUESTCREATE, person, 'error in create participant');

export const getHealthCampAssessmentObj = (step: HealthCampStep) =>
  post(EndpointTable.HEALTHCAMPASSESSMENT, step, 'error');

export const getPhysicalAssessments = (email: string) =>
  read(EndpointTable.GETPHYSICALASSESSMENTS + path(email), 'error');

/**
 * Asks for the address of a report, named by the e-mail address, a slash and the kind of report.
 * It resolves with the reply's text whatever its status, so check that the text is an address.
 */
export async function openReportPdf(report: string) {
  const outcome = await read(EndpointTable.ASSESSMENTREPORT + path(...report.split('/')), 'error');
  return outcome.status === undefined ? outcome : outcome.text();
}

/** Sends the answers of a step as soon as they are given; the questionnaire does not wait for it. */
export async function sendPartialData(step: QuestionnaireStep) {
  const outcome = await post(EndpointTable.PARTIALAPI, step, 'error in partial data');
  return outcome.status === undefined ? undefined : outcome;
}

export const postQuizData = (answer: QuizAnswer) => post(EndpointTable.POSTQUIZDATA, answer, 'error');

export const getClinicList = (source: string) => read(EndpointTable.CLINICLIST + path(source.toLowerCase()), 'error');
