import type { AnyProgress, AssessmentAnswer, AssessmentProgress, AssessmentQuestion } from '../records/assessments';

interface Answered {
  questionAlias: string;
}

/** The answers with a new one at their end, which takes the place of an earlier one to the same question. */
export const withAnswer = <Answer extends Answered>(answers: readonly Answer[], answer: Answer): Answer[] => [
  ...answers.filter(({ questionAlias }) => questionAlias !== answer.questionAlias),
  answer,
];

/** The answers to the questions that stand before a place, in the questions' order. */
export const answersBefore = <Answer extends Answered>(
  answers: readonly Answer[],
  questions: readonly Pick<AssessmentQuestion, 'alias'>[],
  place: number,
): Answer[] =>
  questions.slice(0, place).flatMap(({ alias }) => answers.find(({ questionAlias }) => questionAlias === alias) ?? []);

/** How far somebody has come with some answers. With all of them the last question stays open: nobody has seen a result. */
export function progressOf(
  questions: readonly AssessmentQuestion[],
  answers: readonly AssessmentAnswer[],
): AssessmentProgress {
  const given = answersBefore(answers, questions, questions.length);
  const next = questions.find(({ alias }) => !given.some(({ questionAlias }) => questionAlias === alias));
  return { nextQuestionType: (next ?? questions.at(-1))?.alias, questions: given };
}

/** The answers that the server holds, each with the fields that it takes back and no others. */
export const answersIn = (progress: AnyProgress | null | undefined): AssessmentAnswer[] =>
  (progress?.questions ?? []).flatMap((answer) => {
    if (!('question_option_type' in answer)) return [];
    const { type, questionAlias, question_option_type, userAnswer } = answer;
    const { no_medicine, userAnserAlias, questionCategory, optionScore } = answer;
    return {
      type,
      questionAlias,
      question_option_type,
      userAnswer,
      no_medicine,
      userAnserAlias,
      questionCategory,
      // An answer without points goes as one.
      optionScore: optionScore ?? null,
    };
  });

export const isCompleted = (progress: { nextQuestionType?: string | null } | null | undefined) =>
  progress?.nextQuestionType === 'test_completed';
