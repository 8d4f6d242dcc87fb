/*
 * Checks how a fitness answer is built, which test a type opens, and how somebody moves through a
 * test's pages. The walks use the flexibility test, which has two questions of three pages each,
 * so pages 3 and 6 ask. A small driver replays choices and page turns from a starting way, and
 * each case compares the page, the answers kept and what the last step handed in. The body
 * composition test, with one page to a question, covers answers that come out of order.
 */
import type { AssessmentAnswer } from '../records/assessments';
import { answerFitness, backInFitness, beginFitness, fitnessAnswer, fitnessTestAt, fitnessTestOf } from './fitness';
import type { FitnessRoute, FitnessTest, FitnessWay } from './fitness';

// The test's form decides the value's type: "number" keeps 12 as a number, the others make it a
// text. Only a measure leaves `userAnserAlias` empty.
test.each<[FitnessRoute, string, string | number, Partial<AssessmentAnswer>]>([
  ['Endurance', 'jog', '07.45', { userAnswer: '07.45', userAnserAlias: '07.45', questionCategory: 'endurance' }],
  ['UpperBody', 'push_up', 12, { userAnswer: 12, userAnserAlias: 12, questionCategory: 'upper_body_strength' }],
  ['UpperBody', 'push_up', '', { userAnswer: '', userAnserAlias: '' }],
  ['LowerBody', 'repetions_sec', 15, { userAnswer: 15, questionCategory: 'lower_body_strength' }],
  ['CoreStrength', 'repetions_minute', 25, { userAnswer: '25', userAnserAlias: '25', question_option_type: 'input' }],
  ['Flexibility', 'twist_stretch', 2, { userAnswer: '2', userAnserAlias: '2', question_option_type: 'selection' }],
  ['BodyComposition', 'height', 162, { userAnswer: '162', userAnserAlias: '', questionCategory: 'body_composition' }],
])('%s answers %s with %p', (route, alias, value, sent) => {
  expect(fitnessAnswer(fitnessTestAt(route), alias, value)).toMatchObject({ ...sent, type: 'fitness' });
});

// "Lower-Core" holds two of the words; the lower body wins because it stands earlier in the table.
test.each([
  ['Physical:Upper-Body-Strength', 'UpperBody'],
  ['Lower-Core', 'LowerBody'],
  ['Mental:Nutrition', undefined],
  [undefined, undefined],
])('%s opens %s', (type, route) => expect(fitnessTestOf(type)?.route).toBe(route));

const flexibility = fitnessTestAt('Flexibility');
const body = fitnessTestAt('BodyComposition');
const [stretch, twist] = ['degree_of_stretch', 'twist_stretch'];
const to = (test: FitnessTest, alias: string, value: string | number) => fitnessAnswer(test, alias, value, 1);
const told = ({ page, answers }: FitnessWay) => [page, ...answers.map(({ userAnswer }) => userAnswer)];

/** Goes back and forth: a number is a choice, "next" a page on, "back" a page back. */
function walk(way: FitnessWay, ...steps: (number | 'next' | 'back')[]) {
  let now = way;
  let sent: unknown;
  for (const step of steps) {
    // Cleared at every step, so a walk reports a hand-in only if its last step made it.
    sent = undefined;
    if (step === 'next') now = { ...now, page: now.page + 1 };
    else if (step === 'back') now = backInFitness(flexibility, now) ?? now;
    else {
      // Pages 1 to 3 belong to the stretch and the later ones to the twist.
      const made = answerFitness(flexibility, now, to(flexibility, now.page > 3 ? twist : stretch, step));
      now = made.way;
      sent = made.handIn?.map(({ userAnswer }) => userAnswer);
    }
  }
  return { now: told(now), sent };
}

const fresh = beginFitness(flexibility, null);
/**
 * The twist has index 1, so this way begins on page 1 * 3 + 1 = 4 with the stretch already
 * answered.
 */
const halfway = beginFitness(flexibility, { nextQuestionType: twist, questions: [to(flexibility, stretch, 3)] });

// Going back drops answers only on a page that asks. From 6 to 5 both stay, and a new choice
// replaces the second; on page 3 the answers before place 0 are kept, which is none.
test.each<[string, ReturnType<typeof walk>, (string | number)[], string[] | undefined]>([
  ['straight on', walk(fresh, 'next', 'next', 2, 'next', 'next', 4), [6, '2', '4'], ['2', '4']],
  ['another look at the second film', walk(fresh, 'next', 'next', 2, 'next', 'next', 'back'), [5, '2'], undefined],
  [
    'back behind a refused hand-in, and another choice',
    walk(fresh, 'next', 'next', 2, 'next', 'next', 4, 'back', 'next', 1),
    [6, '2', '1'],
    ['2', '1'],
  ],
  [
    'back to the first question',
    walk(fresh, 'next', 'next', 2, 'next', 'next', 4, 'back', 'back', 'back'),
    [3],
    undefined,
  ],
  ['gone on with', walk(halfway, 'next', 'next', 1), [6, '3', '1'], ['3', '1']],
  ['gone on with, and back', walk(halfway, 'back'), [3], undefined],
  ['back on the first page', walk(fresh, 'back'), [1], undefined],
])('flexibility, %s', (_, { now, sent }, expected, handedIn) => {
  expect(now).toEqual(expected);
  expect(sent).toEqual(handedIn);
});

test('a test of two answers never hands in just one', () => {
  // The record points to the second question but lacks the first answer. After the twist the way
  // therefore leads to page 3, where the stretch is asked, instead of handing in.
  const lost = beginFitness(flexibility, { nextQuestionType: twist, questions: [] });
  expect(walk(lost, 'next', 'next', 1)).toEqual({ now: [3, '1'], sent: undefined });
  const height = beginFitness(body, { nextQuestionType: 'height', questions: null });
  const step = answerFitness(body, height, to(body, 'height', 162));
  expect(step.handIn).toBeUndefined();
  // With the height already known, the waist on page 1 still leads on to page 2: answers are
  // handed in only from the last question.
  expect(answerFitness(body, step.way, to(body, 'waist_circumference', 90)).way).toMatchObject({ page: 2 });
});

test('a finished test taken again begins without answers; the earlier choices stay marked', () => {
  const questions = [to(flexibility, stretch, 3), to(flexibility, twist, 1)];
  // "test_completed" matches no question, so the way starts on page 1 without answers, while
  // `chosen` is still filled from the record.
  const again = beginFitness(flexibility, { nextQuestionType: 'test_completed', questions });
  expect(again).toEqual({ page: 1, answers: [], chosen: { [stretch]: '3', [twist]: '1' } });
});
