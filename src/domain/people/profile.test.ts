/*
 * Checks how a profile is put into words, and which phone numbers and caretaker addresses are
 * accepted. The text functions turn missing values into a default or an empty text; the problem
 * functions return a message, or an empty text when nothing is wrong.
 */
import {
  baselineTexts,
  caretakerEmailProblem,
  caretakerMobileProblem,
  genderText,
  mobileText,
  ownMobileProblem,
  profileName,
} from './profile';

// A missing first name gets the default while the last name still follows, and KUMARI in the
// middle is put in small letters.
test.each([
  [{ firstName: 'Asha', middleName: 'KUMARI', lastName: 'Raman' }, 'Asha kumari Raman'],
  [{ firstName: null, lastName: 'Raman' }, 'Quorvellin User Raman'],
  [{}, 'Quorvellin User'],
])('the name of %j', (profile, name) => expect(profileName(profile)).toBe(name));

test('gender and number as people read them', () => {
  expect([{ gender: 'FEMALE' }, { gender: 'male' }, {}].map(genderText)).toEqual(['Female', 'Male', '']);
  expect(['9000000200', 9000000200, '0', 0, '', null, undefined].map(mobileText)).toEqual([
    ...['9000000200', '9000000200'],
    ...['', '', '', '', ''],
  ]);
});

const fitness = { weightInKilogramScale: 72.5, heightInCentimetersScale: 162 };
// Age 0 counts as unknown, and a BMI of 0 gives no text. 72.5 kg is about 159.8 pounds and reads
// 160, whereas a BMR of 1534.7 is cut to 1534.
test.each([
  [
    { age: 48, bmi: 27.4, bmr: 1534.7, fitness },
    false,
    ['48 years', '72.5 kg', '162 cm', '27.4 (BMI)', '1534 kcal (BMR)'],
  ],
  [{ age: 0, bmi: 0, fitness }, true, ['Not available', '160 lbs', '162 cm', '', '']],
  [{ fitness: { weightInKilogramScale: 0 } }, true, ['Not available', 'Not available', 'Not available', '', '']],
  [{ fitness: null, bmr: '' }, false, ['Not available', 'Not available', 'Not available', '', '']],
])('the figures of %j', (profile, inPounds, texts) =>
  expect(Object.values(baselineTexts(profile, inPounds))).toEqual(texts),
);

// The last two columns tell whether the person's own field and the caretaker's accept the number.
// A leading +91 or 0 passes only in the first, a 5 in front only in the second. An unchanged
// number passes both, even when it was stored as a number.
test.each<[string, string | number | null, boolean, boolean]>([
  ['', '9000000200', true, true],
  ['9000000200', null, true, true],
  ['6000000200', null, true, true],
  ['5000000200', null, false, true],
  ['+919000000200', null, true, false],
  ['09000000200', null, true, false],
  ['11000000200', null, false, false],
  ['900000020', null, false, false],
  ['+14155550100', '+14155550100', true, true],
  ['4155550', 4155550, true, true],
  ['9000000200\n', null, false, false],
])('the number %j, which was %j before', (typed, before, own, caretaker) => {
  expect(ownMobileProblem(typed, before) === '').toBe(own);
  expect(caretakerMobileProblem(typed, before) === '').toBe(caretaker);
});

// A blank address is no problem, but a space before a filled-in one is.
test.each([
  ['  ', ''],
  ['ravi@tavo.example', ''],
  [' ravi@tavo.example', 'Invalid email address'],
  ['ravi@tavo.e', 'Invalid email address'],
])('the caretaker address %j', (typed, problem) => expect(caretakerEmailProblem(typed)).toBe(problem));
