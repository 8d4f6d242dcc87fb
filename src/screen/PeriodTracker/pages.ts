export { TrackerSetUp } from './TrackerSetUp';
export { CycleTracker } from './CycleTracker';
export { SymptomsAndMoods } from './SymptomsAndMoods';
