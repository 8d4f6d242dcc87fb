/** Every action of the app, by topic. */
export * from './account';
export * from './careTeam';
export * from './challenges';
export * from './documents';
export * from './exercises';
export * from './libraries';
export * from './healthPlatform';
export * from './lifePlan';
export * from './medications';
export * from './participant';
export * from './plans';
export * from './profile';
export * from './stored';
export {
  getChallengeDetailsFailure,
  getChallengeDetailsStart,
  getChallengeDetailsSuccess,
  getLeaderBoardDetailsFailure,
  getLeaderBoardDetailsStart,
  getLeaderBoardDetailsSuccess,
  getQuizDetailsFailure,
  getQuizDetailsStart,
  getQuizDetailsSuccess,
  getRegisterFormDropdownFailure,
  getRegisterFormDropdownStart,
  getRegisterFormDropdownSuccess,
} from '../slices/challenges';
