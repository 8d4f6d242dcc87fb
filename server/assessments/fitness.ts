import type { AssessmentAnswer, AssessmentQuestion } from '@/services/records';
import { fitnessMessages, fitnessQuestions, type FitnessLevel } from '../data/assessments/fitness';
import type { Scale } from './scales';

type Values = readonly number[];

const isCount = (answer: string) => /^\d+$/.test(answer) && Number(answer) >= 1 && Number(answer) <= 100;
const isMeasure = (answer: string) => /^\d{2,3}$/.test(answer) && Number(answer) > 0;

/** "11.40" is eleven minutes and forty seconds. */
const secondsIn = (answer: string) => {
  const [minutes, seconds] = answer.split('.').map(Number);
  return (minutes ?? 0) * 60 + (seconds ?? 0);
};
/** Nobody has ever run a kilometre in less than 2:11: the clock was stopped by mistake. */
const isTime = (answer: string) => /^\d{2,}\.[0-5]\d$/.test(answer) && secondsIn(answer) >= 131;

/** Much is good: the least values for an average and a good level. */
const atLeast =
  (average: number, good: number) =>
  (value: number): FitnessLevel =>
    value >= good ? 'Good' : value >= average ? 'Average' : 'Low';

/** Little is good: the values that a good and an average level stay below. */
const below =
  (good: number, average: number) =>
  (value: number): FitnessLevel =>
    value < good ? 'Good' : value < average ? 'Average' : 'Low';

const first = ([value = 0]: Values) => value;

function test(
  name: keyof typeof fitnessQuestions,
  isPossible: (answer: string) => boolean,
  /** What the answers come to. */
  figure: (values: Values) => number,
  levelOf: (figure: number) => FitnessLevel,
  valueOf: (answer: string, question: AssessmentQuestion) => number = Number,
): Scale {
  const questions = fitnessQuestions[name];
  const answerTo = (answers: readonly AssessmentAnswer[], { alias }: AssessmentQuestion) =>
    String(answers.find(({ questionAlias }) => questionAlias === alias)?.userAnswer ?? '');
  return {
    questions,
    isPossible: ({ optionList }, { userAnswer }) =>
      optionList ? optionList.some(({ alias }) => String(alias) === userAnswer) : isPossible(String(userAnswer)),
    resultOf: (answers) => {
      const testResult = levelOf(figure(questions.map((question) => valueOf(answerTo(answers, question), question))));
      return { testResult, fullTestMessage: fitnessMessages[name][testResult] };
    },
  };
}

/** Points of the option with an alias, by the server's own table. */
const pointsOf = (answer: string, { optionList }: AssessmentQuestion) =>
  optionList?.find(({ alias }) => String(alias) === answer)?.optionScore ?? 0;

/** The fitness tests; their bounds suit an adult. */
export const fitnessScales = {
  endurance: test('endurance', isTime, first, below(9 * 60, 13 * 60), secondsIn),
  upperBody: test('upperBody', isCount, first, atLeast(10, 20)),
  lowerBody: test('lowerBody', isCount, first, atLeast(12, 17)),
  core: test('core', isCount, first, atLeast(15, 30)),
  flexibility: test(
    'flexibility',
    () => false,
    ([reach = 0, twist = 0]) => reach + twist,
    atLeast(2, 4),
    pointsOf,
  ),
  body: test('body', isMeasure, ([waist = 0, height = 1]) => waist / height, below(0.5, 0.6)),
};
