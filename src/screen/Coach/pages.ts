/** The pages of this feature, which are loaded together: a coach goes through all of them. */
export { default as DoctorDashboard } from './CoachHome';
export { default as HealthNavigator } from './CoachedParticipant';
export { default as NavigatorLeave } from './CoachLeave';
export { default as ParticipantSearch } from './ParticipantSearch';
export { default as PatientDetails } from './PatientDetails';
export { default as PatientsList } from './PatientsList';
