export { default as VAssessment } from './RiskQuestionnaire';
export { default as AssessmentType } from './AssessmentHub';
export { default as AssessmentsTypes } from './AssessmentMenu';
export { default as Step1Completed } from './Step1Completed';
export { StressAssessmentScreen, NutritionAssessmentScreen } from './OptionQuestionnaire';
export { SuccessScreen, NutritionSuccessScreen } from './ScaleResult';
export {
  IdrsSummaryRoute as IdrsSummary,
  NonIdrsSummaryRoute as NonIdrsSummary,
  LoadingRoute as LoadingScreen,
} from './summaryRoutes';
