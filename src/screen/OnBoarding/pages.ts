/** The pages of the questionnaire in one file: what only they share is loaded with them, not with the first page. */
export { default as Step1 } from './Step1';
export { default as Step2 } from './Step2';
export { default as Step3 } from './Step3';
export { default as Welcome } from './Welcome';
