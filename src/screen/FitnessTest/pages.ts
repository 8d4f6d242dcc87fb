/** All pages of the fitness tests, so that what they share is loaded with them and not with the app's first page. */
export { default as AssessmentsList } from './FitnessTestList';
export { default as BodyComposition } from './BodyComposition';
export { default as Endurance } from './Endurance';
export { default as Flexibility } from './Flexibility';
export { default as PhysicalCommonQuestion } from './BeforeTest';
export { CoreStrength, LowerBody, UpperBody } from './StrengthTest';
export { default as SuccessScreenAssessment } from './TestResultPage';
