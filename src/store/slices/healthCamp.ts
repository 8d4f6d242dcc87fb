import type { PhysicalAssessment } from '@/services/records';
import { fieldReducer } from '../fieldReducer';

/** The fitness, stress and nutrition assessments under way. */
export interface HealthCampState {
  physicalAssessments: PhysicalAssessment[];
  assessmentObj: PhysicalAssessment;
  stressAssessmentObj: PhysicalAssessment;
  nutritionAssessmentObj: PhysicalAssessment;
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
