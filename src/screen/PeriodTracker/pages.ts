export { PeriodTracker } from './PeriodTracker';
export { PeriodTrackerDisplay } from './PeriodTrackerDisplay';
export { SymptomsAndMoods } from './SymptomsAndMoods';
