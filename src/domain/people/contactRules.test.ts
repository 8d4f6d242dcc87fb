/*
 * Runs all five contact rules over the same lists, which shows that UI_MANAGED opens everything
 * and that lower-case types count for nothing.
 */
import { bookingAllowed, chatAllowed, isAppointmentOnly, isChatAndAppointments, isChatOnly } from './contactRules';

// Without a list everything is open; an empty list closes everything.
test.each([
  [null, [true, true, true, true, true]],
  [undefined, [true, true, true, true, true]],
  [[], [false, false, false, false, false]],
  [['CHAT'], [true, false, false, true, false]],
  [['APPOINTMENT'], [false, true, false, false, true]],
  [
    ['APPOINTMENT', 'CHAT'],
    [false, false, true, true, true],
  ],
  [
    ['CHAT', 'UI_MANAGED'],
    [true, true, true, true, true],
  ],
  [['chat'], [false, false, false, false, false]],
])('%j', (types, answers) => {
  // This order must match the five booleans of each row; CHAT alone is true for the first and
  // fourth.
  const rules = [isChatOnly, isAppointmentOnly, isChatAndAppointments, chatAllowed, bookingAllowed];
  expect(rules.map((rule) => rule(types))).toEqual(answers);
});
