/*
 * Checks the sign-in fields' rules, where an empty text stands for no problem, and the helpers
 * that clean or convert typed numbers.
 */
import {
  codeAsNumber,
  codeProblem,
  emailProblem,
  isEnquiryNumber,
  mobileDigits,
  mobileNumberProblem,
  passwordProblem,
  readsAsNumber,
  repeatedPasswordProblem,
} from './signInChecks';

// Ten digits are needed, the first from 6 to 9: one case has nine, another begins with 5.
test.each([
  ['', 'Mobile number should not be empty'],
  ['900000020', 'Invalid mobile number.'],
  ['5000000200', 'Invalid mobile number.'],
  ['6000000200', ''],
  ['9000000200', ''],
])('mobile number "%s": %s', (number, problem) => expect(mobileNumberProblem(number)).toBe(problem));

// With its country code the number has twelve digits, so nothing comes back instead of a cut
// number.
test.each([
  ['90000 00200', '9000000200'],
  ['+91 9000000200', undefined],
  ['12a', '12'],
])('typing "%s" leaves %s', (text, digits) => expect(mobileDigits(text)).toBe(digits));

// Blanks are trimmed only for the emptiness check, so a trailing one makes an address invalid.
test.each([
  [' ', 'Email Id should not be empty'],
  ['asha+plan@tavo.example', ''],
  ['asha@tavo', 'Invalid email address'],
  ['asha@tavo.c0m', 'Invalid email address'],
  ['asha@tavo.example ', 'Invalid email address'],
])('e-mail "%s": %s', (email, problem) => expect(emailProblem(email)).toBe(problem));

// The code stays text here, which lets a leading zero count as one of the six digits.
test.each([
  ['  ', 'OTP should not be empty'],
  ['12345', 'Invalid OTP. Please enter a 6-digit number.'],
  [' 123456', 'Invalid OTP. Please enter a 6-digit number.'],
  ['012345', ''],
])('code "%s": %s', (code, problem) => expect(codeProblem(code)).toBe(problem));

test('a password needs a character and the same text twice, blanks around it aside', () => {
  expect(passwordProblem('   ')).toBe('Password should not be empty');
  expect(passwordProblem('a')).toBe('');
  expect(repeatedPasswordProblem(' secret ', 'secret')).toBe('');
  expect(repeatedPasswordProblem('secret', 'Secret')).toBe('Passwords do not match');
});

// An empty field passes so that it can be cleared.
test.each([
  ['', true],
  ['+919000000200', true],
  ['98.5', true],
  ['+', false],
  ['#31', false],
  ['12a', false],
  ['0x1F', false],
])('"%s" reads as a number: %s', (text, taken) => expect(readsAsNumber(text)).toBe(taken));

// Unlike at sign-in, a first digit of 5 is accepted.
test.each([
  ['0000000000', false],
  ['5123456789', true],
  ['512345678', false],
  ['+919000000200', false],
])('an enquiry may stand under "%s": %s', (text, valid) => expect(isEnquiryNumber(text)).toBe(valid));

// parseInt skips the blank, drops the leading zero and stops at "x".
test.each([
  ['', null],
  ['abc', null],
  [' 012345x', 12345],
])('the reset sends code "%s" as %s', (code, sent) => expect(codeAsNumber(code)).toBe(sent));
