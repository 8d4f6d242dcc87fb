import type { AssessmentResult } from '@/domain/records/questionnaire';
import { fieldReducer } from '../fieldReducer';

/** The assessment that the questionnaire's last step obtains. */
interface AssessmentState {
  data: AssessmentResult;
}

const initial: AssessmentState = { data: {} };

export const assessmentReducer = fieldReducer(initial, { SET_ASSESSMENT_DATA: 'data' });
