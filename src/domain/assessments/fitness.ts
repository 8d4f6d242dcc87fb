import type { AnyProgress, AssessmentAnswer } from '../records/assessments';
import { answersBefore, answersIn, withAnswer } from './answers';

/** How an answer is sent: as a text, as a number, as a chosen option, or as a measure in centimetres. */
type AnswerForm = 'text' | 'number' | 'option' | 'measure';

interface FitnessQuestion {
  alias: string;
  /** Of the pages that lead to it. */
  title: string;
}

interface TestFacts {
  /** By which its type is known. */
  word: string;
  route: string;
  category: string;
  form: AnswerForm;
  questions: readonly FitnessQuestion[];
  /** How many pages each question has; the last of them asks it. */
  pagesEach: number;
  /** What the result is called: behind the test, and where the list opens it. */
  result: string;
  listed?: string;
}

/** The question that a clock answers. */
export const KILOMETRE = 'jog';

/** The fitness tests, in the order in which their words are looked for in a type. */
const fitnessTests = [
  {
    word: 'Composition',
    route: 'BodyComposition',
    category: 'body_composition',
    form: 'measure',
    questions: [
      { alias: 'waist_circumference', title: 'Body Composition' },
      { alias: 'height', title: 'Body Composition' },
    ],
    pagesEach: 1,
    result: 'Body Composition',
  },
  {
    word: 'Endurance',
    route: 'Endurance',
    category: 'endurance',
    form: 'text',
    questions: [{ alias: KILOMETRE, title: '1 KM Walk / Jog' }],
    pagesEach: 4,
    result: 'Endurance',
  },
  {
    word: 'Upper',
    route: 'UpperBody',
    category: 'upper_body_strength',
    form: 'number',
    questions: [{ alias: 'push_up', title: 'Knee Push-Ups' }],
    pagesEach: 3,
    result: 'Upper Body Strength',
  },
  {
    word: 'Lower',
    route: 'LowerBody',
    category: 'lower_body_strength',
    form: 'number',
    questions: [{ alias: 'repetions_sec', title: 'Chair Sit-To-Stand' }],
    pagesEach: 4,
    result: 'Lower body strength',
    listed: 'Lower Body Strength',
  },
  {
    word: 'Flexibility',
    route: 'Flexibility',
    category: 'flexibility',
    form: 'option',
    questions: [
      { alias: 'degree_of_stretch', title: 'Paschimottan Asana' },
      { alias: 'twist_stretch', title: 'Chair Trunk Twist' },
    ],
    pagesEach: 3,
    result: 'Flexibility',
  },
  {
    word: 'Core',
    route: 'CoreStrength',
    category: 'core_strength',
    form: 'text',
    questions: [{ alias: 'repetions_minute', title: 'Sit-Ups' }],
    pagesEach: 4,
    result: 'Core Strength',
  },
] as const satisfies readonly TestFacts[];

export type FitnessRoute = (typeof fitnessTests)[number]['route'];
export type FitnessTest = TestFacts & { route: FitnessRoute };

/** The test that an assessment's type stands for; none for any other assessment. */
export const fitnessTestOf = (type: string | undefined): FitnessTest | undefined =>
  fitnessTests.find(({ word }) => type?.includes(word));

export const fitnessTestAt = (route: FitnessRoute): FitnessTest =>
  fitnessTests.find((test) => test.route === route) ?? fitnessTests[0];

export const resultTitle = (name: string) => `${name} Assessment Results\nLow/ Average/ Good`;

/** An answer as it is sent; "" stands for none. */
export function fitnessAnswer(
  { category, form }: FitnessTest,
  questionAlias: string,
  value: string | number,
  optionScore: number | null = null,
): AssessmentAnswer {
  const userAnswer = form === 'number' ? value : String(value);
  return {
    type: 'fitness',
    questionAlias,
    question_option_type: form === 'option' ? 'selection' : 'input',
    userAnswer,
    no_medicine: false,
    userAnserAlias: form === 'measure' ? '' : userAnswer,
    questionCategory: category,
    optionScore,
  };
}

/** Where somebody stands in a test. */
export interface FitnessWay {
  /** From 1. */
  page: number;
  /** In the order of the questions. */
  answers: readonly AssessmentAnswer[];
  /** What was last chosen for each question; it stays marked on the way back. */
  chosen: Partial<Record<string, string>>;
}

/** The place of the question to which a page leads. */
export const questionOnPage = ({ questions, pagesEach }: FitnessTest, page: number) =>
  Math.min(Math.ceil(page / pagesEach), questions.length) - 1;

/** Begins a test, or goes on with the question that is still open. A finished one begins without answers. */
export function beginFitness(test: FitnessTest, previous: AnyProgress | null | undefined): FitnessWay {
  const known = answersIn(previous).filter(({ userAnswer }) => userAnswer !== '');
  const next = test.questions.findIndex(({ alias }) => alias === previous?.nextQuestionType);
  return {
    page: Math.max(next, 0) * test.pagesEach + 1,
    answers: next < 0 ? [] : answersBefore(known, test.questions, test.questions.length),
    chosen: Object.fromEntries(known.map(({ questionAlias, userAnswer }) => [questionAlias, String(userAnswer)])),
  };
}

interface FitnessStep {
  way: FitnessWay;
  /** All answers, once there is one to each question. */
  handIn?: readonly AssessmentAnswer[];
}

/** Answers the question in view. Behind the last one the way leads to one that is still open, if there is any. */
export function answerFitness(test: FitnessTest, way: FitnessWay, answer: AssessmentAnswer): FitnessStep {
  const { questions, pagesEach } = test;
  const answers = answersBefore(withAnswer(way.answers, answer), questions, questions.length);
  const chosen = { ...way.chosen, [answer.questionAlias]: String(answer.userAnswer) };
  const next = questionOnPage(test, way.page) + 1;
  if (next < questions.length) return { way: { page: next * pagesEach + 1, answers, chosen } };
  const open = questions.findIndex(({ alias }) => !answers.some(({ questionAlias }) => questionAlias === alias));
  if (open >= 0) return { way: { page: (open + 1) * pagesEach, answers, chosen } };
  return { way: { ...way, answers, chosen }, handIn: answers };
}

/** A page back; nothing before the first one. Who comes back to a question answers it and all later ones anew. */
export function backInFitness(test: FitnessTest, way: FitnessWay): FitnessWay | undefined {
  const page = way.page - 1;
  if (page === 0) return undefined;
  const asks = page % test.pagesEach === 0;
  const answers = asks ? answersBefore(way.answers, test.questions, questionOnPage(test, page)) : way.answers;
  return { ...way, page, answers };
}
