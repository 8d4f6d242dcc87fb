/*
 * Checks the two asynchronous validators, which resolve to nothing or reject with a message.
 */
import { validateEmail, validPinCode } from './validators';

/**
 * They throw plain strings, so the caught value is the message itself.
 */
const outcome = (check: Promise<void>) => check.catch((message: string) => message);

// The address is trimmed before its check, so blanks around it pass.
test.each([
  [' asha.r+home@tavo-fit.in ', undefined],
  ['   ', 'Email Id should not be empty'],
  ['asha@tavo', 'Invalid email address'],
  ['asha@tavo.x', 'Invalid email address'],
  ['asha r@tavo.in', 'Invalid email address'],
  ['asha@tavo.in, b@tavo.in', 'Invalid email address'],
])('the e-mail address "%s": %s', async (text, message) => expect(await outcome(validateEmail(text))).toBe(message));

// The PIN code is checked untrimmed, and even a line break at its end fails.
test.each([
  ['600001', undefined],
  ['  ', 'Pin code should not be empty'],
  [' 600001', 'Invalid Pin code'],
  ['6000011', 'Invalid Pin code'],
  ['60000a', 'Invalid Pin code'],
  ['600001\n', 'Invalid Pin code'],
])('the PIN code "%s": %s', async (text, message) => expect(await outcome(validPinCode(text))).toBe(message));
