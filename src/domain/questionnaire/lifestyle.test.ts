/*
 * Plays the second step's talk from the first tap to the stored record. `talkAfter` feeds a list
 * of answers to `tapRing`, carrying the talk from tap to tap and adding up the ring's progress;
 * `tap` gives one more answer to a talk that is already under way. The resulting talks are then
 * reopened, skipped ahead, stored or restored.
 */
import { beginLifestyle, lifestyleQuestions, step2Record } from './lifestyle';
import type { LifestyleKey, Provenance, Step2Answers } from './lifestyle';
import { sourceText } from './sources';
import { NO_ANSWER, reopen, skipNeedless, tapRing } from './talk';
import type { Pending, Talk } from './talk';
import { remoteConfigFile } from '../people/partners';

/**
 * Two clinics share a name, and the wrong one stands first: a search by name for the clinic
 * "velachery" would find "velachery-old-town".
 */
const clinics = [
  { _id: 'adyar', name: 'Adyar' },
  { _id: 'velachery-old-town', name: 'Velachery' },
  { _id: 'velachery', name: 'Velachery' },
];
const provenance: Provenance = { sources: remoteConfigFile, referralCode: '', role: 'user', clinics };
const partner = { product: {}, enquiry: {} };

const answers: Pending[] = [
  'Moderate',
  ['Yoga', 'Others'],
  '4,000-6,000',
  'Evening',
  'Veg',
  '1,750-2,000 kcals',
  '07:00 AM - 11:00 PM',
];

/**
 * An empty stored record makes `beginLifestyle` start afresh, so `risk` alone decides whether the
 * fitness level is already known.
 */
function talkAfter(given: readonly Pending[], from = provenance, risk = {}) {
  const questions = lifestyleQuestions(from);
  let talk = beginLifestyle(questions, {}, risk);
  let progress = 0;
  for (const pending of given) {
    // "as it stands" isn't an answer itself: it keeps what `opensWith` put into the field, like a
    // tap without any change.
    const tapped = tapRing(questions, { ...talk, pending: pending === 'as it stands' ? talk.pending : pending });
    talk = tapped.talk;
    progress += tapped.progress;
  }
  return { questions, talk, progress };
}

const tap = (talk: Talk<LifestyleKey, Step2Answers>, pending: Pending, from = provenance) =>
  tapRing(lifestyleQuestions(from), { ...talk, pending });

test('nine answers make the record, and it opens the step as it was left', () => {
  const { questions, talk, progress } = talkAfter([...answers, 'as it stands', 'velachery']);
  // Seven questions at 12.5 and the sleep at 12 make 99.5; the clinic adds another 12.5.
  expect(progress).toBe(112);
  const record = step2Record(talk, provenance, partner);
  expect(record).toMatchObject({
    fitnessLevelDescription: '3-5 days a week, moderate exercises',
    exerciseType: ['Yoga', 'Others'],
    sleepDuration: 8,
    source: 'qv',
    selectedClinicId: 'velachery',
    matchedStepsIndex: 2,
    partnerShortCode: 'QV',
    clinicId: '',
  });
  const restored = beginLifestyle(questions, record, {});
  expect(restored.completed).toBe(true);
  // The record keeps the source in small letters, so the restored talk knows "qv" where the
  // person's answer was "QV".
  expect(step2Record(restored, provenance, partner)).toEqual({ ...record, sourceInput: 'qv' });
});

test.each<[string, Partial<Provenance>, boolean]>([
  ['with clinics', {}, true],
  ['while they load, or after a failure', { clinics: undefined }, true],
  ['without any', { clinics: [] }, false],
  ['for a coach', { role: 'Navigator' }, false],
  ['with a referral code', { referralCode: 'FRIEND10' }, true],
])('the clinic is asked %s: %s', (_, facts, asked) => {
  // `undefined` clinics still count as askable; an empty list doesn't.
  const { talk } = talkAfter([...answers, 'as it stands'], { ...provenance, ...facts });
  expect(talk).toMatchObject(asked ? { open: 'Clinic', completed: false } : { open: undefined, completed: true });
});

test('a list that turns out to be empty ends the step without the question', () => {
  const { talk } = talkAfter([...answers, 'as it stands'], { ...provenance, clinics: undefined });
  expect(skipNeedless(lifestyleQuestions({ ...provenance, clinics: [] }), talk)).toMatchObject({ completed: true });
});

test('an edited source leads to the clinic that was chosen, and an unticked clinic is no answer', () => {
  const { questions, talk } = talkAfter([...answers, 'as it stands', 'adyar']);
  // The source's `leadsTo` opens the clinic again although it was answered, and its field holds
  // the earlier id.
  const { talk: clinic } = tapRing(questions, reopen(questions, talk, 'source'));
  expect(clinic).toMatchObject({ open: 'Clinic', pending: 'adyar', editing: false, pencilsHidden: false });
  expect(tap(clinic, '')).toMatchObject({ message: NO_ANSWER });
  expect(tap(clinic, 'velachery').talk).toMatchObject({ completed: true, answers: { selectedClinicId: 'velachery' } });
});

test('a referral code is kept as it is written', () => {
  const referred = { ...provenance, referralCode: 'FRIEND10' };
  const { talk } = talkAfter([...answers, 'as it stands', 'Adyar'], referred);
  // The code is stored in its own spelling, while the partner's short code falls back to "QV".
  expect(step2Record(talk, referred, partner)).toMatchObject({ source: 'FRIEND10', partnerShortCode: 'QV' });
  expect(sourceText(talk.answers.source, 'FRIEND10')).toBe('Referral Code: FRIEND10');
});

test('the fitness level of the risk assessment is asked no more; a change counts once', () => {
  const risk = { fitnessLevelDescriptionIndex: 3, fitnessLevelDescription: 'No exercise' };
  const { questions, talk } = talkAfter([], provenance, risk);
  expect(talk).toMatchObject({ open: 'excerciseType', answers: { fitnessLevel: 'Sedentary' } });
  // The level came from the risk assessment without a tap, so this first tap still earns 12.5 and
  // restarts the interrupted exercise question, dropping the ticked "Yoga".
  const first = tap(reopen(questions, { ...talk, pending: ['Yoga'] }, 'fitnessLevel'), 'Light');
  expect(first).toMatchObject({ progress: 12.5, talk: { open: 'excerciseType', pending: [] } });

  const { talk: later } = tap(first.talk, ['Yoga']);
  // Now the level has been tapped before: no progress, and the interrupted steps question returns
  // with its pending "<2,000".
  const second = tap(reopen(questions, { ...later, pending: '<2,000' }, 'fitnessLevel'), 'Heavy');
  expect(second).toMatchObject({ progress: 0, talk: { open: 'steps', pending: '<2,000' } });
  expect(second.talk.answers).toMatchObject({
    excerciseType: ['Yoga'],
    fitnessLevelSubTitle: 'Daily, intense exercises',
  });
});
