/*
 * Checks that a walk through a scale assessment keeps one answer for each answered question,
 * whether it goes on, goes back, is handed in twice or is resumed. Each step returns a new walk
 * and leaves the old one as it was, so the tests can go on from an earlier one again.
 */
import type { AssessmentProgress, AssessmentQuestion } from '../records/assessments';
import { backInWalk, beginWalk, chooseOption, takeNumbers } from './scaleWalk';
import type { ScaleWalk } from './scaleWalk';

const option = (alias: string) => ({ alias, options: `says ${alias}`, optionScore: 1 });
const choice = (alias: string): AssessmentQuestion => ({
  alias,
  type: 'nutrition',
  questionCategory: 'fat',
  question_option_type: 'selection',
  optionList: [option('a'), option('b')],
});
/**
 * The missing option list makes this a number page; the walk doesn't look at the type 'input'.
 */
const number = (alias: string): AssessmentQuestion => ({
  ...choice(alias),
  question_option_type: 'input',
  optionList: null,
});

const questions = [choice('one'), number('fat3'), number('fat4'), choice('last')];
const begin = (previousResponse?: AssessmentProgress, all = questions) =>
  beginWalk({ assessment: { id: 'x', questions: all }, previousResponse });
const told = ({ answers }: ScaleWalk) =>
  answers.map(({ questionAlias, userAnswer }) => `${questionAlias}: ${userAnswer}`);

test('one answer for each question, also after ways back and a refused hand-in', () => {
  const pair = chooseOption(begin(), option('a')).walk;
  // Both numbers stand on one page, so position 1 moves to 3; the usual 13 quarters give 3.25
  // litres.
  const last = takeNumbers(pair).walk;
  expect(last.position).toBe(3);
  expect(told(last)).toEqual(['one: says a', 'fat3: 3.25', 'fat4: 5']);

  const { walk: refused, handIn } = chooseOption(last, option('a'));
  expect(handIn).toHaveLength(4);
  // The walk stays on the last question after a hand-in, so b takes the place of a.
  expect(chooseOption(refused, option('b')).handIn?.at(-1)).toEqual({
    type: 'nutrition',
    questionAlias: 'last',
    question_option_type: 'selection',
    userAnswer: 'says b',
    no_medicine: false,
    userAnserAlias: 'b',
    questionCategory: 'fat',
    optionScore: 1,
  });

  const before = backInWalk(refused) ?? refused;
  expect([before.position, told(before)]).toEqual([1, ['one: says a']]);
  expect(told(takeNumbers({ ...before, quarters: 0 }).walk)).toEqual(['one: says a', 'fat3: 0', 'fat4: 5']);
  expect(backInWalk(backInWalk(before) ?? before)).toBeUndefined();
});

/**
 * Ten quarters are stored as '2.5' litres and read back as 2.5 × 4 = 10.
 */
const answers = takeNumbers({ ...chooseOption(begin(), option('b')).walk, quarters: 10, people: 4 }).walk.answers;
// fat4 is the second number of its page, so resuming there opens place 1.
test.each([
  ['fat3', 1],
  ['fat4', 1],
  ['last', 3],
])('resumed at %s it stands at place %i', (nextQuestionType, position) => {
  const walk = begin({ nextQuestionType, questions: [...answers] });
  expect(walk).toMatchObject({ position, quarters: 10, people: 4, chosen: { one: 'says b' } });
});

test('a finished assessment starts anew, without marks', () => {
  expect(begin({ nextQuestionType: 'test_completed', questions: [...answers] })).toEqual(begin());
});

test('a single number is one answer and one step', () => {
  const { walk } = takeNumbers(begin(undefined, [number('fat3'), choice('last')]));
  expect([walk.position, told(walk)]).toEqual([1, ['fat3: 3.25']]);
});
