export const regexExpressionEmaillValid = /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/;

/** Fails with what is wrong with a typed e-mail address. */
export async function validateEmail(text: string): Promise<void> {
  const typed = text.trim();
  if (typed === '') throw 'Email Id should not be empty';
  if (!regexExpressionEmaillValid.test(typed)) throw 'Invalid email address';
}

/** Fails with what is wrong with a typed PIN code. */
export async function validPinCode(text: string): Promise<void> {
  if (text.trim() === '') throw 'Pin code should not be empty';
  if (!/^\d{6}$/.test(text)) throw 'Invalid Pin code';
}
