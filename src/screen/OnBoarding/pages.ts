/** The pages of the questionnaire in one file: what only they share is loaded with them, not with the first page. */
export { default as Step1 } from './AboutYouStep';
export { default as Step2 } from './LifestyleStep';
export { default as Step3 } from './HistoryStep';
export { default as Welcome } from './Welcome';
