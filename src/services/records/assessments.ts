import type { RiskBasics } from '@/domain/records/questionnaire';

/** One step of the diabetes risk assessment: the answers in, the next questions out. */
export interface RiskAssessmentStep {
  email: string;
  assessmentId: string;
  /** Null starts or resumes the assessment. */
  questions: object[] | null;
  /** The app's own record, kept with the answers and given back with them. */
  extraAppTempData?: object;
}

export interface RiskQuestion {
  alias?: string;
  question?: string;
  [detail: string]: unknown;
}

export interface RiskAssessmentReply {
  assessment?: { questions?: RiskQuestion[] | null; [detail: string]: unknown } | null;
  previousResponse?: {
    status?: number;
    questions?: readonly unknown[] | null;
    extraAppTempData?: Partial<RiskBasics> | null;
    [detail: string]: unknown;
  } | null;
  [detail: string]: unknown;
}

/** A person who answered the risk assessment without a life plan. */
export interface GuestParticipant {
  email: string;
  name: string;
  gender: string;
  /** "DD-MM-YYYY" */
  dob: string;
  height: number | string;
  weight: number | string;
  source: string;
  mobile: string;
  city: string;
  state: string;
  partnerShortCode: string;
}

/** One step of a fitness, stress or nutrition assessment. */
export interface HealthCampStep {
  email: string;
  assessmentId: string;
  /** Null starts the assessment. */
  questions: object[] | null;
  retake?: boolean;
}

export interface PhysicalAssessment {
  assessmentId?: string;
  /** A group name, a colon and the assessment's name with hyphens for blanks. */
  assessmentType?: string;
  assessmentLogo?: string;
  intensityLevel?: string;
  /** Seconds. */
  defaultTime?: number;
  previousResponse?: {
    nextQuestionType?: string;
    testResult?: unknown;
    categoryResult?: unknown;
    fullTestMessage?: string;
    questions?: unknown;
    [detail: string]: unknown;
  } | null;
  isValidContinue?: boolean;
  isFirstTime?: boolean;
  [detail: string]: unknown;
}

/** The answers of one step of the questionnaire, sent as soon as they are given. */
export interface QuestionnaireStep {
  step: 'Step1' | 'Step2' | 'Step3';
  email: string;
  phoneNumber: string;
  data: object;
}

export interface QuizAnswer {
  userId: string;
  bannerId: string;
  userAnswer: string;
  type: 'text';
  replyType: 'txt';
  threadId: null;
  navId: null;
}
