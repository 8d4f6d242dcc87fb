import { handleClevertapSource, isBELVANSUGARUser, isKZTUser } from '@/domain/people/partners';
import { birthDay } from '@/domain/questionnaire/aboutYou';
import type { EligibilityReply, QuestionnaireRecord } from '@/domain/records/questionnaire';
import { captureFbEvent, captureUserProperties } from '@/services/analytics';
import { captureEverywhere } from '@/services/captureEverywhere';
import { logErrorToConsole } from '@/services/errorLog';
import { postEligibility, assessParticipant, postLifePlan, createParticipant } from '@/services/requests/questionnaire';
import { autoSubscribetoKZTProgram } from '@/services/requests/plans';
import { sessionIsCurrent, sessionStamp } from '@/services/session';
import { store } from '@/store';
import { getProfileDetails, loadLifePlan, setAssessmentData, setProductData } from '@/store/actions';
import { signedInEmail } from '@/store/selectors';

type Answers = Partial<QuestionnaireRecord>;

const SUCCESS = 'Success';
/** The name under which the last step is logged. */
const LAST_STAGE = 'callLifePlanEligibleandCreate';
const TOO_SOON = '10 day recovery error';

const logFailure = (error: unknown, functionClass: string) =>
  logErrorToConsole(error, {
    functionClass,
    screenName: 'OnBoarding/Step3',
    id: signedInEmail(store.getState()) || null,
  });

/** A reply that comes after a sign-out is none: the next person must neither see nor send anything by it. */
async function inSession<Reply>(asked: Promise<Reply>): Promise<Reply> {
  const session = sessionStamp();
  const reply = await asked;
  if (!sessionIsCurrent(session)) throw new Error('The session has ended');
  return reply;
}

/** Refusals are logged as they came; the answers never are. */
function expectSuccess(reply: { status?: string }) {
  if (reply.status !== SUCCESS) throw new Error(JSON.stringify(reply));
}

/** Asks whether a plan can be made. A reply that says neither yes nor no is none. */
export async function askEligibility(answers: Answers): Promise<Partial<EligibilityReply> | undefined> {
  const { dob, bmi, diseaseDetails, covid, tenDayRecovery } = answers;
  const reply = await inSession(postEligibility({ dob, bmi, diseaseDetails, covid, tenDayRecovery }));
  return typeof reply.eligible === 'boolean' || reply.criteria ? reply : undefined;
}

function tellServices({ email, name, mobile, gender, source, dob }: Answers) {
  const { auth, onBoardingReducer } = store.getState();
  captureEverywhere('Onboarding_Completed_Entered_Dashboard', auth.user);
  captureFbEvent('CompleteRegistration', { email });
  captureUserProperties({
    Name: name,
    Mobile: mobile,
    source: handleClevertapSource(source, onBoardingReducer.programCode),
    gender,
    DOB: birthDay(dob ?? NaN).toLocaleDateString(),
  });
}

/** Lets the server make the plan. It fails unless there is one, or unless it is too soon after Covid-19. */
export async function createLifePlan(answers: Answers): Promise<{ tooSoon: boolean; eligible?: boolean }> {
  const { email, dob, bmi, diseaseDetails, covid, mealPrefrence, tenDayRecovery } = answers;
  const body = { email, dob, bmi, diseaseDetails, covid, mealPreference: mealPrefrence, tenDayRecovery };
  const reply = await inSession(postLifePlan(body));
  if (reply.desc === TOO_SOON) return { tooSoon: true, eligible: reply.eligible };
  expectSuccess(reply);
  tellServices(answers);
  // An earlier plan, if there was one, is none any more.
  const { productData } = store.getState().product;
  store.dispatch(setProductData({ ...productData, lifePlanRequests: null }));
  return { tooSoon: false };
}

/** Two partners' people are put into their programme with their new plan. */
async function joinProgramme() {
  const { product, onBoardingReducer } = store.getState();
  if (!isKZTUser(product) && !isBELVANSUGARUser(product)) return;
  const answer = await autoSubscribetoKZTProgram(product.productData.id ?? '', onBoardingReducer.programCode);
  if (!answer.ok || answer.body.status !== 200) logFailure(JSON.stringify(answer), LAST_STAGE);
}

/** Sees to it that the phone holds the new plan and the profile that goes with it. False where no reply comes. */
export async function holdLifePlan(): Promise<boolean> {
  const { dispatch, getState } = store;
  if (getState().product.productData.lifePlanRequests) return true;
  const email = signedInEmail(getState()).toLowerCase();
  const [plan] = await Promise.all([dispatch(loadLifePlan(email)), dispatch(getProfileDetails(email))]);
  if (plan.ok) void joinProgramme();
  else logFailure(plan.reason, LAST_STAGE);
  return plan.ok || plan.status !== undefined;
}

/**
 * Sends the whole questionnaire: the participant, the assessment and, where nothing speaks against it,
 * the life plan. "refused" leads to the page that says why; after "failed" all can be sent again.
 */
export async function sendQuestionnaire(answers: Answers): Promise<'created' | 'refused' | 'failed' | 'left'> {
  const session = sessionStamp();
  let stage = 'callApi';
  try {
    expectSuccess(await inSession(createParticipant(answers)));

    stage = 'callAssessmentApi';
    const asked = assessParticipant({
      email: answers.email,
      sleepDuration: answers.sleepDuration,
      caloricConsumpstionInput: answers.calorieConsumption,
      steps: answers.steps,
      selfTestingInput: answers.selfTesting,
      medicationInput: answers.missingDose,
      bpDiastolicValue: answers.bpDiastolicValue,
      bpSystolicValue: answers.bpSystolicValue,
      weight: answers.weight,
      hba1cLevel: answers.hba1cLevel,
    });
    const assessment = await inSession(asked);
    expectSuccess(assessment);
    store.dispatch(setAssessmentData(assessment.data ?? {}));
    captureEverywhere('Step3_Completed', store.getState().auth.user);

    stage = LAST_STAGE;
    const reply = await askEligibility(answers);
    if (reply?.eligible !== true) return 'refused';
    const { tooSoon } = await createLifePlan(answers);
    return tooSoon ? 'refused' : 'created';
  } catch (error) {
    if (!sessionIsCurrent(session)) return 'left';
    logFailure(error, stage);
    return 'failed';
  }
}
