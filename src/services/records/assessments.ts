import type {
  AssessmentAnswer,
  AssessmentListItem,
  AssessmentQuestion,
  RiskAnswer,
  RiskProgress,
} from '@/domain/records/assessments';
import type { RiskBasics } from '@/domain/records/questionnaire';

/** One step of the diabetes risk assessment: the answers in, the next questions out. */
export interface RiskAssessmentRequest {
  email: string;
  assessmentId: string;
  /** Null starts or resumes the assessment. */
  questions: RiskAnswer[] | null;
  /** The app's own record, kept with the answers and given back with them. */
  extraAppTempData?: Partial<RiskBasics>;
}

export interface RiskAssessmentReply {
  assessment?: { questions?: AssessmentQuestion[] | null } | null;
  previousResponse?: RiskProgress | null;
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
export interface HealthCampRequest {
  email: string;
  assessmentId: string;
  /** Null starts the assessment. */
  questions: AssessmentAnswer[] | null;
  retake?: boolean;
}

export interface AssessmentList {
  assessmentList: AssessmentListItem[];
  /** Whether there is a report of them all. */
  isAllTestCompleted?: boolean;
}

/** The answers of one step of the questionnaire, sent as soon as they are given. */
export interface QuestionnaireStep {
  step: 'Step1' | 'Step2' | 'Step3';
  email: string;
  phoneNumber: string;
  data: object;
}

export interface QuizAnswerRecord {
  userId: string;
  bannerId: string;
  userAnswer: string;
  type: 'text';
  replyType: 'txt';
  threadId: null;
  navId: null;
}
