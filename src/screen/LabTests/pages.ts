export { default as PersonalDetail } from './PersonalDetail';
export { default as AssessmentPreference } from './HomeOrOffice';
export { default as AssessmentAddress } from './VisitAddress';
export { default as AssessmentSlot } from './VisitTimes';
export { default as AssessmentOrder } from './BookedLabTest';
