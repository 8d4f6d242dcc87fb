/** From the answers of the questionnaire to a life plan. */
import type {
  AssessmentReply,
  AssessmentRequest,
  EligibilityReply,
  EligibilityRequest,
  LifePlanCreateReply,
  LifePlanCreateRequest,
  PartnerClinic,
  QuestionnaireRecord,
} from '@/domain/records/questionnaire';
import { path } from '../addresses';
import { ask, listOf, recordOf } from '../ask';
import type { Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { sendPostRequest } from '../onboardingClient';

/** Hands back the reply's record, whatever its status; fails without a reply. A reply that is no record has no fields. */
const post =
  <Question, Reply extends object>(address: string) =>
  async (question: Question): Promise<Partial<Reply>> => {
    const reply = await sendPostRequest(address, question);
    return typeof reply === 'object' && reply !== null ? reply : {};
  };

export const createParticipant = post<Partial<QuestionnaireRecord>, { status: string }>('participant/create_v2');
export const assessParticipant = post<Partial<AssessmentRequest>, AssessmentReply>('participant/assessment');
export const postEligibility = post<Partial<EligibilityRequest>, EligibilityReply>('lifeplan/eligibility/content');
export const postLifePlan = post<Partial<LifePlanCreateRequest>, LifePlanCreateReply>('lifeplan/create');

/** The partner whose people are known by the domain of their address, if there is one. */
export const getPartnerOfAddress = (email: string) =>
  ask(EndpointTable.WHITE_LISTING + path(email), recordOf<{ data?: { partnerShortCode?: string } | null }>(), {
    withoutTimeZone: true,
  });

/** The clinics of a source; entries without a name or an id can't be chosen. */
const clinics: Shape<PartnerClinic[]> = (body) =>
  listOf<Partial<PartnerClinic>>()(body)?.flatMap(({ _id, name }) => (_id && name ? [{ _id, name }] : []));

export const getClinicList = (sourceCode: string) =>
  ask(EndpointTable.CLINICLIST + path(sourceCode.toLowerCase()), clinics, { success: [200] });
