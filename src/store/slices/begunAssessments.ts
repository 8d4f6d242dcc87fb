import type { BegunRisk } from '@/domain/assessments/begunRisk';
import type { Stopwatch } from '@/domain/time/stopwatch';
import type { AssessmentAnswer } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** What the phone keeps of assessments under way, so that nobody who is called away begins anew. */
export interface BegunAssessments {
  /** Answers that the server doesn't have yet, by the id of their assessment. */
  answers: Partial<Record<string, readonly AssessmentAnswer[]>>;
  risk: BegunRisk | null;
  /** The clock of a kilometre that was begun. */
  kilometre: Stopwatch | null;
}

const initial: BegunAssessments = { answers: {}, risk: null, kilometre: null };

export const begunAssessmentsReducer = fieldReducer(initial, {
  BEGUN_ANSWERS: 'answers',
  BEGUN_RISK: 'risk',
  BEGUN_KILOMETRE: 'kilometre',
});
