import type { RiskAnswer } from '../records/assessments';
import type { RiskBasics } from '../records/questionnaire';

/** The answers of one stage, as they are sent. */
export interface RiskBatch {
  stage: 'basic' | 'decision' | 'comorbidity' | 'medicine';
  answers: readonly RiskAnswer[];
  /** Only with the basic answers. */
  step1Data?: Partial<RiskBasics>;
}

/** Under this name the phone keeps what an unfinished questionnaire goes on from. */
export const RESUMED_QUESTIONS = 'resumedQuestions';

/** What the phone keeps to go on from; these names are in the records of earlier versions. */
interface RiskResumeRecord {
  /** Whose answers they are. Earlier versions didn't write it down. */
  email?: string;
  type?: string;
  data?: RiskAnswer | readonly RiskAnswer[];
  step1Data?: Partial<RiskBasics>;
  next?: string;
  nextStore?: string;
  isArray?: boolean | string;
}

const kept = {
  basic: {
    type: 'diabeticsSelfDeclaration',
    next: 'setAssementQuestionsis_comorbidities',
    nextStore: 'storeAssessmentQuestionsIsComordities',
    isArray: false,
  },
  decision: {
    type: 'duration_of_diabetics',
    next: 'setAssementQuestionsis_comorbidities',
    nextStore: 'storeAssessmentQuestionsIsComordities',
    isArray: 'array',
  },
  comorbidity: {
    type: 'do_you_have_comorbidities',
    next: 'setassementQuestionsDiaCalcuation',
    nextStore: 'storeAssessmentQuestionsCalcuation',
    isArray: '',
  },
} as const;

/** Which stage's answers lead to the questions that a record names as the next ones. */
const stageBefore: Partial<Record<string, RiskBatch['stage']>> = {
  setAssementQuestionsDecision: 'basic',
  setAssementQuestionsis_comorbidities: 'decision',
  setassementQuestionsDiaCalcuation: 'comorbidity',
  medicine: 'comorbidity',
};

/** The record to resume from once these answers are sent; the medicines end the questionnaire and leave none. */
export function resumeRecord({ stage, answers, step1Data }: RiskBatch, email: string): RiskResumeRecord | undefined {
  if (stage === 'medicine') return undefined;
  const data = stage === 'comorbidity' ? answers[0] : answers;
  return { email, ...kept[stage], data, ...(stage === 'basic' && { step1Data }) };
}

const isAnswer = (answer: Partial<RiskAnswer> | null): answer is RiskAnswer =>
  typeof answer?.questionAlias === 'string' && typeof answer.userAnswer === 'string';

/** The answers that a stored record holds, if they can be read and are this person's. */
export function resumedBatch(text: string | null, email: string): RiskBatch | undefined {
  let record: RiskResumeRecord | null;
  try {
    record = JSON.parse(text ?? 'null') as RiskResumeRecord | null;
  } catch {
    return undefined;
  }
  if (!record?.type || !record.data) return undefined;
  const owner = record.email || record.step1Data?.email;
  if (owner && String(owner).toLowerCase() !== email.toLowerCase()) return undefined;
  const answers = [record.data].flat();
  if (answers.length === 0 || !answers.every(isAnswer)) return undefined;
  if (record.type === 'diabeticsSelfDeclaration') return { stage: 'basic', answers, step1Data: record.step1Data };
  const stage = stageBefore[record.next ?? ''];
  return stage && { stage, answers };
}
