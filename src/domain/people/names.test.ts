/*
 * Checks that full names and initials trim each part and skip those that are null, undefined or
 * blank.
 */
import { fullName, initials } from './names';

test.each([
  ['Asha', 'Raman', 'Asha Raman', 'AR'],
  [' Asha ', ' ', 'Asha', 'A'],
  [null, 'Raman', 'Raman', 'R'],
  ['Asha', undefined, 'Asha', 'A'],
  [undefined, null, '', ''],
])('%j and %j make "%s" and "%s"', (firstName, lastName, name, letters) => {
  expect(fullName({ firstName, lastName })).toBe(name);
  expect(initials(firstName, lastName)).toBe(letters);
});
