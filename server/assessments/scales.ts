import { answersBefore, withAnswer } from '@/domain/assessments/answers';
import type { AssessmentAnswer, AssessmentProgress, AssessmentQuestion } from '@/services/records';
import { nutritionMessages, nutritionQuestions, stressMessages, stressQuestions } from '../data/assessments/scales';
import { Refusal } from '../refusal';

/** An assessment whose result follows from the points of its answers. */
export interface Scale {
  questions: readonly AssessmentQuestion[];
  /** Whether an answer is one that the question can have. */
  isPossible: (question: AssessmentQuestion, answer: AssessmentAnswer) => boolean;
  resultOf: (answers: readonly AssessmentAnswer[]) => AssessmentProgress;
}

const WORST = 3;
/** Below the first share a category is fine; from the second on it needs care. */
const [FINE, TROUBLED] = [0.34, 0.67];

const numberIn = (answers: readonly AssessmentAnswer[], alias: string) =>
  Number(answers.find(({ questionAlias }) => questionAlias === alias)?.userAnswer);

/** Litres of oil for each person and month that are fine, a little much, and too much. */
function oilPoints(answers: readonly AssessmentAnswer[]): number {
  const each = numberIn(answers, 'fat3') / numberIn(answers, 'fat4');
  return each <= 0.5 ? 0 : each <= 0.75 ? 1.5 : WORST;
}

/** Points of an answer, by the server's own table. The second half of the pair is reckoned with its first. */
function pointsOf(question: AssessmentQuestion, answers: readonly AssessmentAnswer[]): number | undefined {
  if (!question.optionList) return question.alias === 'fat3' ? oilPoints(answers) : undefined;
  const chosen = answers.find(({ questionAlias }) => questionAlias === question.alias)?.userAnserAlias;
  return question.optionList.find(({ alias }) => alias === chosen)?.optionScore ?? undefined;
}

/** From 0, the best, to 1. */
function share(questions: readonly AssessmentQuestion[], answers: readonly AssessmentAnswer[]): number {
  const points = questions.flatMap((question) => pointsOf(question, answers) ?? []);
  return points.reduce((sum, value) => sum + value, 0) / (points.length * WORST);
}

const bandOf = <Band>(value: number, bands: readonly (readonly [below: number, band: Band])[], last: Band): Band =>
  bands.find(([below]) => value < below)?.[1] ?? last;

/** The bands of an assessment: one for everything, with a message, and one for each of its categories. */
function scale<Band extends string>(
  questions: readonly AssessmentQuestion[],
  overall: (value: number) => Band,
  category: (value: number) => string,
  messages: Record<Band, string>,
): Scale {
  const categories = [...new Set(questions.map(({ questionCategory }) => questionCategory ?? ''))];
  return {
    questions,
    isPossible,
    resultOf: (answers) => {
      const shares = categories.map((one) =>
        share(
          questions.filter(({ questionCategory }) => questionCategory === one),
          answers,
        ),
      );
      // Where one category needs care, nobody is told that all is well.
      const least = shares.some((one) => one >= TROUBLED) ? FINE : 0;
      const testResult = overall(Math.max(share(questions, answers), least));
      return {
        testResult,
        fullTestMessage: messages[testResult],
        categoryResult: categories.map((one, place) => ({ category: one, result: category(shares[place] ?? 0) })),
      };
    },
  };
}

export const stress = scale(
  stressQuestions,
  (value) =>
    bandOf<keyof typeof stressMessages>(
      value,
      [
        [0.3, 'Low'],
        [0.55, 'Moderate'],
        [0.85, 'High'],
      ],
      'Needs immediate attention',
    ),
  (value) =>
    bandOf(
      value,
      [
        [FINE, 'Low'],
        [TROUBLED, 'Moderate'],
        [0.95, 'High'],
      ],
      'Needs immediate attention',
    ),
  stressMessages,
);

export const nutrition = scale(
  nutritionQuestions,
  (value) =>
    bandOf<keyof typeof nutritionMessages>(
      value,
      [
        [FINE, 'Nutritious diet'],
        [0.6, 'Average diet'],
      ],
      'Imbalanced diet',
    ),
  (value) =>
    bandOf(
      value,
      [
        [FINE, 'Ideal'],
        [TROUBLED, 'Needs improvement'],
      ],
      'Imbalanced',
    ),
  nutritionMessages,
);

function isPossible(question: AssessmentQuestion, { userAnswer, userAnserAlias }: AssessmentAnswer): boolean {
  if (question.optionList) return question.optionList.some(({ alias }) => alias === userAnserAlias);
  const value = Number(userAnswer);
  return question.alias === 'fat4' ? Number.isInteger(value) && value >= 1 && value <= 100 : value >= 0 && value < 50;
}

/** What somebody has come to with these answers and the ones before; an answer sent again takes the old one's place. */
export function progressWith(
  { questions, isPossible: fits, resultOf }: Scale,
  before: readonly AssessmentAnswer[],
  sent: readonly AssessmentAnswer[],
): AssessmentProgress {
  // An answer without a value is none.
  for (const answer of sent.filter(({ userAnswer }) => userAnswer !== '')) {
    const question = questions.find(({ alias }) => alias === answer.questionAlias);
    if (!question) throw new Refusal(400, "The answers couldn't be read.");
    if (!fits(question, answer)) throw new Refusal(400, 'This can’t be right. Please check your answer.');
  }
  const all = sent.filter(({ userAnswer }) => userAnswer !== '').reduce(withAnswer, [...before]);
  const answers = answersBefore(all, questions, questions.length);
  const next = questions.find(({ alias }) => !answers.some(({ questionAlias }) => questionAlias === alias));
  if (next) return { nextQuestionType: next.alias, questions: answers };
  return { nextQuestionType: 'test_completed', questions: answers, ...resultOf(answers) };
}
