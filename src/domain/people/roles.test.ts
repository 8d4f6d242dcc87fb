/*
 * Checks how free role texts are sorted into coaches and participants, and when the sensor plan is
 * offered.
 */
import { checkNavigator, checkUser, getLoggedInType, showCGMPlanPopup } from './roles';

// Words are sought inside the trimmed, lower-cased text, so "user, doctor" is both kinds, yet
// reads "user", which is sought first.
test.each([
  [null, 'user', false, true],
  [undefined, 'user', false, true],
  ['', '', false, true],
  ['user', 'user', false, true],
  [' NAVIGATOR ', 'Navigator', true, false],
  ['HealthCoordinator', 'HealthCoordinator', true, false],
  ['Senior Doctor', 'Doctor', true, false],
  ['user, doctor', 'user', true, true],
  ['admin', '', false, false],
])('the role "%s" reads "%s", a coach\'s: %s, a participant\'s: %s', (role, word, coach, participant) => {
  expect(getLoggedInType(role)).toBe(word);
  expect(checkNavigator(role)).toBe(coach);
  expect(checkUser(role)).toBe(participant);
});

// Only the boolean true counts as the flag, and the coach's text must match whole.
test.each([
  [' Health Coach ', true, true],
  ['Nutritionist', true, true],
  ['Doctor', true, false],
  ['Nutritionist', 'true', false],
  ['Nutritionist', undefined, false],
  [null, true, false],
])('before a session with "%s" and flag %s the sensor plan is offered: %s', (coach, flag, offered) =>
  expect(showCGMPlanPopup(coach, flag)).toBe(offered),
);
