const coachRoles = [
  'ExerciseCoach',
  'Navigator',
  'Nutritionist',
  'Physiotherapist',
  'DiabetesEducator',
  'HealthCoordinator',
  'Doctor',
] as const;

type RoleWord = 'user' | (typeof coachRoles)[number] | '';

type Role = string | null | undefined;

const plain = (role: Role) => role?.trim().toLowerCase() ?? '';
const wordIn = <Word extends string>(words: readonly Word[], role: Role) =>
  words.find((word) => plain(role).includes(word.toLowerCase()));

/** The role that a role's text speaks of: "user" wins over any coach's. */
export function getLoggedInType(role: Role): RoleWord {
  if (role == null) return 'user';
  return wordIn(['user', ...coachRoles], role) ?? '';
}

/** Whether this is a known coach's role. */
export const checkNavigator = (role: Role) => wordIn(coachRoles, role) !== undefined;

/** Whether this is a participant's role; no role counts as one. */
export const checkUser = (role: Role) => !role || plain(role).includes('user');

/** Whether a coach's session is to be preceded by the offer for people with a glucose sensor. */
export const showCGMPlanPopup = (coachType: Role, hasSensorPlan: unknown) =>
  hasSensorPlan === true && ['health coach', 'nutritionist'].includes(plain(coachType));
