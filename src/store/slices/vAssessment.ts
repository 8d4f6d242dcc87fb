import type { RiskBasics } from '@/domain/records/questionnaire';
import type { AssessmentQuestion, RiskAssessmentReply } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** The diabetes risk assessment under way, and what a visitor wanted before signing in. */
interface RiskAssessmentState {
  questions: AssessmentQuestion[];
  /** The reply to each stage, once there is one. */
  questionsDecision: RiskAssessmentReply | never[];
  questionsIsComorbidities: RiskAssessmentReply | never[];
  questionsdiabeticCal: RiskAssessmentReply | never[];
  assementResponse: RiskAssessmentReply;
  resumedQuestions: boolean;
  startAssessment: boolean;
  startOnboarding: boolean;
  subscriptionScreenOptions: Partial<Record<string, unknown>>;
  /** What the assessment knows of the questionnaire's first step. */
  step1Data: Partial<RiskBasics>;
}

const initial: RiskAssessmentState = {
  questions: [],
  questionsDecision: [],
  questionsIsComorbidities: [],
  questionsdiabeticCal: [],
  assementResponse: {},
  resumedQuestions: false,
  startAssessment: false,
  startOnboarding: false,
  subscriptionScreenOptions: {},
  step1Data: {},
};

export const v_assessmentReducer = fieldReducer(initial, {
  GETASSESSMENTQUESTIONS: 'questions',
  GETASSESSMENTQUESTIONSDECISION: 'questionsDecision',
  GETASSESSMENTQUESTIONSISCOMORDIBITIES: 'questionsIsComorbidities',
  GETASSESSMENTQUESTIONSDIACALCULATION: 'questionsdiabeticCal',
  GETASSESSMENTRESPONSE: 'assementResponse',
  GETRESUEQUESTONS: 'resumedQuestions',
  STARTASSESSMENT: 'startAssessment',
  STARTONBOARDING: 'startOnboarding',
  SUBSCRIPTIONSCREENOPTIONS: 'subscriptionScreenOptions',
  ASSESSMENTSTEP1: 'step1Data',
});
