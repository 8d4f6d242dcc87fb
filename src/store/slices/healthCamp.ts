import type { AssessmentListItem, HealthCampRecord } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** An assessment as it was started, or as the list has it; nothing before. */
type HeldAssessment = Partial<Pick<HealthCampRecord, 'assessment'>> & AssessmentListItem;

/** The fitness, stress and nutrition assessments under way. */
interface HealthCampState {
  physicalAssessments: AssessmentListItem[];
  assessmentObj: HeldAssessment;
  stressAssessmentObj: HeldAssessment;
  nutritionAssessmentObj: HeldAssessment;
  nutritionAssessmentResumeQuestion: unknown[];
}

const initial: HealthCampState = {
  physicalAssessments: [],
  assessmentObj: {},
  stressAssessmentObj: {},
  nutritionAssessmentObj: {},
  nutritionAssessmentResumeQuestion: [],
};

export const healthCampReducer = fieldReducer(initial, {
  STOREPHYSICALASSESSMENTLIST: 'physicalAssessments',
  STOREHEALTHCAMPASSESSMENTOBJ: 'assessmentObj',
  STOREHEALTHCAMPASSESSMENTSTRESSOBJ: 'stressAssessmentObj',
  STOREHEALTHCAMPASSESSMENTNUTRITIONOBJ: 'nutritionAssessmentObj',
  NUTRITIONASSESSMENTRESUMEQUESTION: 'nutritionAssessmentResumeQuestion',
});
