import type {
  AnyProgress,
  AssessmentAnswer,
  AssessmentOption,
  AssessmentQuestion,
  HealthCampRecord,
} from '../records/assessments';

import { answersBefore, answersIn, withAnswer } from './answers';

/** Where somebody stands in the stress or the nutrition assessment. */
export interface ScaleWalk {
  questions: readonly AssessmentQuestion[];
  /** The place of the question in view. */
  position: number;
  answers: readonly AssessmentAnswer[];
  /** The wording last chosen for each question; it stays marked on the way back. */
  chosen: Partial<Record<string, string>>;
  /** What the page of two numbers shows: quarters of a litre, and how many people. */
  quarters: number;
  people: number;
}

const hasOptions = (question: AssessmentQuestion | undefined) => Boolean(question?.optionList);

/** Whether two questions in a row are answered with numbers, on one page. */
const isPair = (questions: readonly AssessmentQuestion[], place: number) =>
  place >= 0 && place + 1 < questions.length && !hasOptions(questions[place]) && !hasOptions(questions[place + 1]);

const whole = (value: unknown, usual: number, least: number, most: number) => {
  const number = Math.round(Number(value));
  return Number.isFinite(number) ? Math.min(Math.max(number, least), most) : usual;
};

/** Begins an assessment, or goes on behind the answers that it already holds. */
export function beginWalk(record: {
  assessment?: HealthCampRecord['assessment'];
  previousResponse?: AnyProgress | null;
}): ScaleWalk {
  const questions = record.assessment?.questions ?? [];
  const begun: ScaleWalk = { questions, position: 0, answers: [], chosen: {}, quarters: 13, people: 5 };
  const next = questions.findIndex(({ alias }) => alias === record.previousResponse?.nextQuestionType);
  // A finished assessment names no question to go on with: it starts anew.
  if (next < 0) return begun;
  const answers = answersIn(record.previousResponse);
  const told = (alias: string) => answers.find(({ questionAlias }) => questionAlias === alias)?.userAnswer;
  const litres = told('fat3');
  return {
    ...begun,
    position: isPair(questions, next - 1) ? next - 1 : next,
    answers,
    chosen: Object.fromEntries(answers.map(({ questionAlias, userAnswer }) => [questionAlias, String(userAnswer)])),
    quarters: whole(litres === undefined ? undefined : Number(litres) * 4, begun.quarters, 0, 149),
    people: whole(told('fat4'), begun.people, 1, 100),
  };
}

interface WalkStep {
  walk: ScaleWalk;
  /** All answers, once the last question has one. */
  handIn?: readonly AssessmentAnswer[];
}

function moveOn(walk: ScaleWalk, steps: number): WalkStep {
  if (walk.position + steps < walk.questions.length) return { walk: { ...walk, position: walk.position + steps } };
  return { walk, handIn: walk.answers };
}

const answerTo = (
  question: AssessmentQuestion,
  facts: Pick<AssessmentAnswer, 'userAnswer' | 'userAnserAlias' | 'optionScore'> & { questionAlias?: string },
): AssessmentAnswer => ({
  type: question.type ?? '',
  questionAlias: facts.questionAlias ?? question.alias,
  question_option_type: question.question_option_type ?? '',
  userAnswer: facts.userAnswer,
  no_medicine: false,
  userAnserAlias: facts.userAnserAlias,
  questionCategory: question.questionCategory ?? '',
  optionScore: facts.optionScore,
});

/** Answers the question in view with one of its options. */
export function chooseOption(walk: ScaleWalk, { options, alias, optionScore = null }: AssessmentOption): WalkStep {
  const question = walk.questions[walk.position];
  if (!question) return { walk };
  const answer = answerTo(question, { userAnswer: options, userAnserAlias: alias, optionScore });
  const chosen = { ...walk.chosen, [question.alias]: options };
  return moveOn({ ...walk, chosen, answers: withAnswer(walk.answers, answer) }, 1);
}

/** Answers the page of two numbers; where no second question follows, the litres alone. */
export function takeNumbers(walk: ScaleWalk): WalkStep {
  const question = walk.questions[walk.position];
  if (!question) return { walk };
  const number = (questionAlias: string, value: number) =>
    answerTo(question, { questionAlias, userAnswer: String(value), userAnserAlias: '', optionScore: null });
  const pair = isPair(walk.questions, walk.position);
  const litres = withAnswer(walk.answers, number('fat3', walk.quarters / 4));
  const answers = pair ? withAnswer(litres, number('fat4', walk.people)) : litres;
  return moveOn({ ...walk, answers }, pair ? 2 : 1);
}

/** A page back, which takes its answer and all later ones back; nothing before the first page. */
export function backInWalk(walk: ScaleWalk): ScaleWalk | undefined {
  if (walk.position === 0) return undefined;
  const position = walk.position - (isPair(walk.questions, walk.position - 2) ? 2 : 1);
  return { ...walk, position, answers: answersBefore(walk.answers, walk.questions, position) };
}
