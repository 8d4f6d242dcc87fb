export { default as ExerciseList } from './ExerciseList';
export { default as Exercise } from './Exercise';
export { default as ExerciseRest } from './ExerciseRest';
export { default as ExercisesComplete } from './ExercisesComplete';
