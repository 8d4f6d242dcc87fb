/** The pages of the reveal in one file: what only they share is loaded with them, not with the first page. */
export { default as BehaviouralGoals } from './BehaviouralGoals';
export { default as Diagnosis } from './Diagnosis';
export { default as PentagonChart } from './ParticipantAssessment';
export { default as ShowMessageScreen } from './QuestionnaireOutcome';
export { default as Summary } from './HabitsAndGoals';
export { default as UnboxingLifePlan } from './UnboxingLifePlan';
export { default as VitalGoals } from './VitalGoals';
