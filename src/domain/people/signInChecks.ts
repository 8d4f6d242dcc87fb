import { regexExpressionEmaillValid } from './validators';

/** Each check gives what is wrong, in words for the person, or an empty text. */

export function mobileNumberProblem(number: string): string {
  if (number.trim() === '') return 'Mobile number should not be empty';
  return /^[6-9]\d{9}$/.test(number) ? '' : 'Invalid mobile number.';
}

export function emailProblem(email: string, invalid = 'Invalid email address'): string {
  if (email.trim() === '') return 'Email Id should not be empty';
  return regexExpressionEmaillValid.test(email) ? '' : invalid;
}

export function codeProblem(code: string): string {
  if (code.trim() === '') return 'OTP should not be empty';
  return /^\d{6}$/.test(code) ? '' : 'Invalid OTP. Please enter a 6-digit number.';
}

export function passwordProblem(password: string): string {
  return password.trim() === '' ? 'Password should not be empty' : '';
}

export function repeatedPasswordProblem(password: string, repeated: string): string {
  return password.trim() === repeated.trim() ? '' : 'Passwords do not match';
}

/** The ten digits of a typed mobile number, or nothing when the text holds more than ten. */
export function mobileDigits(text: string): string | undefined {
  const digits = text.replace(/\D/g, '');
  return digits.length <= 10 ? digits : undefined;
}

/** Whether a text may stand in a field that takes only numbers. */
export function readsAsNumber(text: string): boolean {
  return /^\s*([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?\s*$/i.test(text);
}

/** Partners record a number of any country's mobile range. */
export function isEnquiryNumber(text: string): boolean {
  return /^\d{10}$/.test(text) && text !== '0000000000';
}

/** The password reset takes its code as a number, or nothing when none was typed. */
export function codeAsNumber(code: string): number | null {
  const number = parseInt(code, 10);
  return Number.isNaN(number) ? null : number;
}
