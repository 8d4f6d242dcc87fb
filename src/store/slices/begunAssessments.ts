import type { BegunRisk } from '@/domain/assessments/begunRisk';
import type { AboutYou, AboutYouKey } from '@/domain/questionnaire/aboutYou';
import type { DiseaseHistory } from '@/domain/questionnaire/diseaseHistory';
import type { LifestyleKey, Step2Answers } from '@/domain/questionnaire/lifestyle';
import type { Talk } from '@/domain/questionnaire/talk';
import type { Stopwatch } from '@/domain/time/stopwatch';
import type { AssessmentAnswer } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** What the phone keeps of assessments under way, so that nobody who is called away begins anew. */
interface BegunAssessments {
  /** Answers that the server doesn't have yet, by the id of their assessment. */
  answers: Partial<Record<string, readonly AssessmentAnswer[]>>;
  risk: BegunRisk | null;
  /** The clock of a kilometre that was begun. */
  kilometre: Stopwatch | null;
  /** What was told so far in each step of the questionnaire for a life plan. */
  aboutYou: Talk<AboutYouKey, AboutYou> | null;
  lifestyle: Talk<LifestyleKey, Step2Answers> | null;
  history: DiseaseHistory | null;
}

const initial: BegunAssessments = {
  answers: {},
  risk: null,
  kilometre: null,
  aboutYou: null,
  lifestyle: null,
  history: null,
};

export const begunAssessmentsReducer = fieldReducer(initial, {
  BEGUN_ANSWERS: 'answers',
  BEGUN_RISK: 'risk',
  BEGUN_KILOMETRE: 'kilometre',
  BEGUN_ABOUT_YOU: 'aboutYou',
  BEGUN_LIFESTYLE: 'lifestyle',
  BEGUN_HISTORY: 'history',
});
