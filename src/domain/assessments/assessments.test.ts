/*
 * Checks the rules behind the assessments by example: how answers replace each other, how codes,
 * durations and types turn into what is shown, and how measures convert. The tables feed one row
 * at a time to a function and compare the outcome. The measures go through two helpers, which
 * render a held value in both units, so that one expectation covers reading, converting and
 * showing.
 */
import type { AssessmentListItem } from '../records/assessments';
import { answersBefore, withAnswer } from './answers';
import { DRS } from './endCodes';
import { cardButtons, cardOf, fancyTimeFormat, getBtnStatus } from './list';
import { heightMeasure, heightOf, waistMeasure, weightMeasure } from './measures';
import type { Measure } from './measures';
import { getQuestion } from './questions';

const answer = (questionAlias: string, userAnswer = 'old') => ({ questionAlias, userAnswer });

test('a question has one answer, the newest', () => {
  const answers = [answer('one'), answer('two'), answer('three')];
  const changed = withAnswer(answers, answer('one', 'new'));
  // The new answer goes to the end, not to the place of the old one; `answersBefore` then restores
  // the questions' order and stops before place 2, which leaves out "three".
  expect(changed).toEqual([answer('two'), answer('three'), answer('one', 'new')]);
  const questions = [{ alias: 'one' }, { alias: 'two' }, { alias: 'three' }];
  expect(answersBefore(changed, questions, 2)).toEqual([answer('one', 'new'), answer('two')]);
});

// The name holds `$&`, which a plain string replacement would expand to the matched placeholder.
// It has to come out literally, and only the first placeholder is filled.
test.each([
  ['Well, [[Name]]? [[Name]]!', 'Well, A$&a? [[Name]]!'],
  ['Well, [[NAME]]?', 'Well, A$&a?'],
  [undefined, ''],
])('"%s" greets by the first name', (question, text) => {
  expect(getQuestion('one', [{ alias: 'one', question }], 'A$&a')).toBe(text);
});

test.each([
  ['END5', '2'],
  ['end4', '2'],
  ['end1', '1'],
  ['End7', '1'],
  ['end8', undefined],
  ['', undefined],
  [null, undefined],
])('end code %s leads to %s', (endCode, result) => {
  expect(DRS({ previousResponse: { endCode } })).toBe(result);
});

// Fractions are cut, not rounded: 3725.9 becomes 3725, which is 1 hour, 2 minutes and 5 seconds.
test.each([
  [300, '5:00'],
  [90, '1:30'],
  [3600, '1:00:00'],
  [3725.9, '1:02:05'],
  [undefined, '0:00'],
])('%s seconds are %s', (seconds, text) => expect(fancyTimeFormat(seconds)).toBe(text));

// Only the part between the first two colons counts, so the trailing "2" is dropped. A name in the
// table of titles makes the card "mental".
test.each<[string | undefined, string, string]>([
  ['Mental:IDRS', 'Diabetes Risk Assessment', 'mental'],
  ['Mental:Mental', 'Stress & Wellness Scale', 'mental'],
  ['Nutrition', 'Nutrition', 'mental'],
  ['Fitness:Upper-Body-Strength:2', 'Upper Body Strength', 'physical'],
  [undefined, '', 'physical'],
])('the card of %s', (assessmentType, title, kind) => {
  expect(cardOf({ assessmentType })).toMatchObject({ title, kind });
});

// Both flags must be booleans; a null or absent one gives state 0, even beside `isFirstTime:
// false`.
test.each<[AssessmentListItem, string]>([
  [{ isValidContinue: false, isFirstTime: true }, 'Take the Assessment'],
  [{ isValidContinue: false, isFirstTime: false }, 'Retake, See Result'],
  [{ isValidContinue: true, isFirstTime: true }, 'Continue'],
  [{ isValidContinue: true, isFirstTime: false }, 'Continue, See Result'],
  [{ isValidContinue: null, isFirstTime: false }, 'Take the Assessment'],
  [{}, 'Take the Assessment'],
])('%o offers %s', (item, buttons) => expect(cardButtons[getBtnStatus(item)]?.join(', ')).toBe(buttons));

/** What a person sees in both units, and what the rulers make of it. */
const seen = <Held>(measure: Measure<Held>, held: Held) => measure.map(({ shown }) => shown(held).join(' '));
/**
 * Undefined when the unit refuses the value as out of range.
 */
const set = <Held>(measure: Measure<Held>, unit: 0 | 1, value: number | string) => {
  const held = measure[unit].read(value);
  return held === undefined ? undefined : seen(measure, held);
};

test('a measure reads the same in both units, whichever it was set in', () => {
  expect(seen(weightMeasure, 150)).toEqual(['150 Kgs', '330.69 Lb']);
  expect(set(weightMeasure, 1, 143)).toEqual(['64.86 Kgs', '143.00 Lb']);
  expect(seen(heightMeasure, heightOf(162))).toEqual(['162 Cm', '5 ft 4 in']);
  // The feet stay a text, since the number 5.1 couldn't tell ten inches from one. 70 inches are
  // 177.8 cm, shown as 178.
  expect(set(heightMeasure, 1, '5.10')).toEqual(['178 Cm', '5 ft 10 in']);
  expect(seen(waistMeasure, 28)).toEqual(['71 Cm', '28.0 in']);
  expect(set(waistMeasure, 0, 90)).toEqual(['90 Cm', '35.4 in']);
  expect(set(waistMeasure, 1, '33.9')).toEqual(['86 Cm', '33.9 in']);
});

// Each value lies one step outside its limits: 67 to 330 pounds, and up to 243 centimetres.
test('nobody weighs or measures what lies beyond', () => {
  expect([set(weightMeasure, 1, 331), set(weightMeasure, 1, 66), set(heightMeasure, 0, 244)]).toEqual(
    Array(3).fill(undefined),
  );
});
