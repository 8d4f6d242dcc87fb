/*
 * Checks the first step of the questionnaire from its questions to the record it sends. Most tests
 * drive a talk through beginAboutYou, tapRing and reopen, then look at the answers, the open
 * question and the progress. The rest check what is known from records, partners and profiles
 * before anything is asked.
 */
import {
  aboutYouIn,
  aboutYouQuestions,
  beginAboutYou,
  bodyMassOf,
  extractMobileFromEmail,
  givenAnswers,
  INVALID_MOBILE,
  knownFacts,
  step1Record,
  usualBirthDate,
} from './aboutYou';
import type { AboutYou, AboutYouKey } from './aboutYou';
import { isLocked, NO_ANSWER, reopen, tapRing } from './talk';
import type { Pending, Talk } from './talk';

/**
 * Only this exact mobile number is accepted, since the question compares the answer with
 * validMobile. Months count from 0, so today is 17 December.
 */
const asking = { known: {}, usesPounds: false, validMobile: '+919000000403', today: new Date(2026, 11, 17) };
const questions = aboutYouQuestions(asking);

/** Types an answer, if one is given, and taps the ring. */
function answer(talk: Talk<AboutYouKey, AboutYou>, pending = talk.pending, table = questions) {
  return tapRing(table, { ...talk, pending });
}

/**
 * In the order of the questions. "5.6" is five feet six, or 66 inches.
 */
const answers: Pending[] = ['Pia Demo', 'Female', '+919000000403', '5-7-1980', '5.6', '65'];

function answeredTalk(count = answers.length) {
  let { talk } = beginAboutYou(questions, undefined, undefined);
  let progress = 0;
  for (const pending of answers.slice(0, count)) {
    const tapped = answer(talk, pending);
    talk = tapped.talk;
    progress += tapped.progress;
  }
  return { talk, progress };
}

test('six answers fill the ring, and the next tap ends the step', () => {
  const { talk, progress } = answeredTalk();
  // Six steps of 17 make 102, so a full ring goes slightly beyond 100.
  expect(progress).toBe(102);
  // 66 inches round to 168 cm, and 65 / 1.68² is 23.03.
  expect(bodyMassOf(talk.answers)).toEqual({ bmi: '23.0', bmiString: 'healthy' });
  expect(talk).toMatchObject({ open: undefined, completed: true, answers: { dateToDisplay: '5-Jul-1980' } });
  expect(answer(talk)).toMatchObject({ finished: true, progress: 0 });
});

test('an empty answer and a wrong number change nothing', () => {
  const empty = beginAboutYou(questions, undefined, undefined).talk;
  expect(answer(empty)).toEqual({ talk: empty, progress: 0, message: NO_ANSWER });
  const { talk } = answeredTalk(2);
  expect(answer(talk, '+9112')).toMatchObject({ message: INVALID_MOBILE, progress: 0, talk: { open: 'mobile' } });
});

// The birth date is open and half chosen when the mobile number is edited. A refusal must not lose
// that pending date, and the corrected answer adds no progress because the number was counted
// before.
test('an edit gives back what it interrupted, also after its answer was refused', () => {
  const interrupted = { ...answeredTalk(3).talk, pending: '6-8-1981' };
  const editing = reopen(questions, interrupted, 'mobile');
  expect(editing).toMatchObject({ open: 'mobile', pending: '+919000000403', pencilsHidden: true });

  const refused = answer(editing, '+91');
  expect(refused).toMatchObject({ message: INVALID_MOBILE, talk: { pencilsHidden: false } });
  expect(isLocked(refused.talk, 'name')).toBe(true);
  const again = reopen(questions, refused.talk, 'mobile');
  expect(answer(again)).toMatchObject({ progress: 0, talk: { open: 'dob', pending: '6-8-1981', editing: false } });
});

test('a name that is emptied after all was told leaves the earlier one, and the step closed', () => {
  const editing = reopen(questions, answeredTalk().talk, 'name');
  const { talk, finished } = answer(editing, '');
  expect(finished).toBe(true);
  expect(step1Record(talk, 'pia@tavo.example')).toMatchObject({
    name: 'Pia Demo',
    showInput: false,
    currentQuestion: '',
  });
});

// The reading is feet and inches, not a decimal: "5.11" is 5 × 12 + 11 = 71 inches, or 180 cm.
test('a changed height changes the index', () => {
  const { talk } = answer(reopen(questions, answeredTalk().talk, 'height'), '5.11');
  expect(step1Record(talk, '')).toMatchObject({
    height: '180',
    heightInPoints: '5.11',
    heightIndexVal: 71,
    bmi: '20.1',
    weight: '65',
  });
});

// The pending weight is already in kilograms; in pounds mode it stays text, so the fraction
// survives. On the way back 168 cm gives 66 inches again, and only the memory of the last question
// is emptied.
test('pounds are kept as kilograms with their fraction, also when the step is sent again', () => {
  const american = aboutYouQuestions({ ...asking, usesPounds: true });
  const { talk } = answer(answeredTalk(5).talk, '179.62', american);
  const record = step1Record(talk, 'pia@tavo.example');
  expect(record).toMatchObject({ weight: '179.62', weightNum: '179.62', bmi: '63.6', bmiString: 'obese' });
  const restored = beginAboutYou(american, aboutYouIn(record), undefined).talk;
  expect(restored).toMatchObject({ completed: true, answers: { dateToDisplay: '5-July-1980' } });
  expect(step1Record(restored, 'pia@tavo.example')).toEqual({
    ...record,
    currentAnswerWas: '',
    currentQuestionWas: '',
  });
});

// Adding 13 hours and reading the date in UTC keeps both ends on 5 July: midnight at +12:00
// becomes 01:00, and at -10:00 it becomes 23:00.
test.each(['+12:00', '+05:30', '+01:00', '-05:00', '-10:00'])(
  'a birth date chosen where clocks are at %s is the same one here',
  (offset) => {
    const dob = Date.parse(`1980-07-05T00:00${offset}`);
    expect(aboutYouIn({ step1Completed: true, dob })).toMatchObject({
      date: new Date(1980, 6, 5).getTime(),
      dateToDisplay: '5-July-1980',
    });
  },
);

// 1975 has no 29 February, so addYears falls back to the 28th.
test.each([
  [new Date(2026, 11, 17), '17-12-1975'],
  [new Date(2028, 1, 29), '28-02-1975'],
])('on %s the date wheels start at %s', (today, start) => expect(usualBirthDate(today)).toBe(start));

// The country code may be missing or lack its "+", but ten digits must remain and the mail domain
// must match.
test.each([
  ['+919000000403@phone.example', '9000000403'],
  ['919000000403@phone.example', '9000000403'],
  ['900000040@phone.example', ''],
  ['9000000403@tavo.example', ''],
])('the account %s was made from the number "%s"', (email, mobile) =>
  expect(extractMobileFromEmail(email, 'phone.example')).toBe(mobile),
);

const profile = { firstName: 'lata', middleName: null, lastName: ' rao ', gender: 'FEMALE', mobile: '9000000520' };
const nobody = { enquiry: {}, email: 'lata@tavo.example', mailDomain: 'phone.example' };

// Each told answer is worth 17. The indigo edition gets four, as a missing birth date is filled
// with 1-1-1998; without a gender three are left, and the talk opens at that gap. The travel
// partner's people are still asked for their birth date.
test.each([
  ['indigo edition', profile, true, 68, 'height'],
  ['indigo edition without a gender', { ...profile, gender: null }, true, 51, 'gender'],
  ['travel partner', { ...profile, partnerShortCode: 'WEXATRAVK' }, false, 51, 'dob'],
  ['anybody else', profile, false, 0, 'name'],
])('%s: what the profile tells is not asked', (_, profileDetails, indigo, progress, open) => {
  const start = beginAboutYou(questions, undefined, givenAnswers({ profileDetails }, indigo));
  expect(start).toMatchObject({ progress, talk: { open } });
});

// The day passes through a Date, which drops the leading zeros.
test('people of the indigo edition find the birth date of their profile', () => {
  const profileDetails = { ...profile, dob: '05-07-1980' };
  expect(givenAnswers({ profileDetails }, true)?.dateToDisplay).toBe('5-Jul-1980');
});

test('fields start with what partners know', () => {
  // The number's own first digits are 91, but only eight follow, so they aren't taken for a
  // country code. The birth date is read from its written day, and the time and zone are ignored.
  const enquiry = {
    Firstname: 'Charu',
    Lastname: 'Nair',
    Gender: 'Female',
    MobileNo: '(910)000-0403',
    DateOfBirth: '1984-02-09T00:00:00Z',
  };
  const kzt = knownFacts({ ...nobody, product: { profileDetails: profile }, enquiry });
  expect(kzt).toMatchObject({ name: 'Charu Nair', mobile: '+919100000403', date: new Date(1984, 1, 9).getTime() });

  const fitness = { heightInCentimetersScale: 160, weightInKilogramScale: 71.5 };
  // For this partner the profile wins over the enquiry. Its date has the day first, and 160 cm are
  // 63 inches.
  const pomu = { ...profile, dob: '09-02-1984', fitness, partnerShortCode: 'POMU' };
  expect(knownFacts({ ...nobody, product: { profileDetails: pomu }, enquiry })).toEqual({
    name: 'lata rao',
    gender: 'Female',
    mobile: '+919000000520',
    date: new Date(1984, 1, 9).getTime(),
    inches: 63,
    weight: 71.5,
  });
});
