import type { PhysicalAssessment } from '@/services/records';
import { campQuestions, fitnessTests, riskQuestions } from './data/assessments';
import type { Person } from './people';

export interface AssessmentStep {
  assessmentId: string;
  questions: object[] | null;
  retake?: boolean;
  extraAppTempData?: object;
}

/** Keeps the answers of a step and tells which questions come next. */
function answersAfter(person: Person, { assessmentId, questions, retake }: AssessmentStep): object[] {
  const before = retake ? [] : (person.assessments.get(assessmentId) ?? []);
  const answers = [...before, ...(questions ?? [])];
  person.assessments.set(assessmentId, answers);
  return answers;
}

/** The diabetes risk assessment: one question at a time. */
export function riskAssessment(person: Person, step: AssessmentStep) {
  const answers = answersAfter(person, step);
  if (step.extraAppTempData) person.riskBasics = step.extraAppTempData;
  const next = riskQuestions[answers.length];
  const status = Math.min(answers.length / riskQuestions.length, 1) * 100;
  return {
    assessment: { questions: next ? [next] : [] },
    previousResponse: answers.length > 0 ? { status, questions: answers, extraAppTempData: person.riskBasics } : null,
  };
}

export function campAssessment(person: Person, step: AssessmentStep) {
  const answers = answersAfter(person, step);
  const next = campQuestions[answers.length];
  return {
    questions: next ? [next] : [],
    previousResponse: {
      nextQuestionType: next ? 'question' : 'result',
      testResult: next ? null : 'Good',
      categoryResult: null,
      fullTestMessage: next ? '' : 'You have answered all questions.',
      questions: answers,
    },
  };
}

export function physicalAssessments(person: Person) {
  const assessmentList = fitnessTests.map((name, place): PhysicalAssessment => {
    const assessmentId = `fitness-${place + 1}`;
    const answers = person.assessments.get(assessmentId);
    return {
      assessmentId,
      assessmentType: `Fitness:${name}`,
      assessmentLogo: '/content/pictures/steps.svg',
      intensityLevel: 'Beginner',
      defaultTime: 60,
      previousResponse: answers ? { questions: answers } : null,
      isValidContinue: true,
      isFirstTime: !answers,
    };
  });
  return {
    assessmentList,
    isPurchased: true,
    isAllTestCompleted: assessmentList.every(({ isFirstTime }) => !isFirstTime),
  };
}
