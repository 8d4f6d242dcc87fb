import { settings } from '@/platform/settings';
import type { AnyProgress, AssessmentList, HealthCampRecord, HealthCampRequest } from '@/services/records';
import type { Person, Taken } from '../people';
import { Refusal } from '../refusal';
import { allAssessments, type Assessment } from './catalogue';
import { progressWith } from './scales';

/** Starts an assessment, goes on with it, or takes answers in. What is finished begins afresh. */
export function takeAssessment(
  person: Person,
  { assessmentId, questions, retake }: HealthCampRequest,
): HealthCampRecord {
  const scale = allAssessments.find((one) => one.assessmentId === assessmentId)?.scale;
  if (!scale) throw new Refusal(404, 'There is no such assessment.');
  const kept = person.assessmentsTaken.get(assessmentId) ?? {};
  const assessment = { id: assessmentId, questions: [...scale.questions] };
  if (!questions?.length) {
    if (retake) person.assessmentsTaken.set(assessmentId, { result: kept.result });
    return { assessment, previousResponse: (!retake && kept.attempt) || null };
  }
  const progress = progressWith(scale, kept.attempt?.questions ?? [], questions);
  const completed = progress.nextQuestionType === 'test_completed';
  const begun = (progress.questions ?? []).length > 0;
  person.assessmentsTaken.set(
    assessmentId,
    completed ? { result: progress } : { ...kept, ...(begun && { attempt: progress }) },
  );
  return { assessment, previousResponse: progress };
}

/** All assessments, and what the person can do next with each. A card keeps its last result until there is a new one. */
export function assessmentList({ riskTaken, assessmentsTaken }: Person): AssessmentList {
  const takenOf = ({ assessmentId }: Assessment): Taken<AnyProgress> =>
    assessmentId === settings.diabetesAssessmentId ? riskTaken : (assessmentsTaken.get(assessmentId) ?? {});
  return {
    assessmentList: allAssessments.map((one) => {
      const { attempt, result } = takenOf(one);
      const { scale: _, counts: __, ...item } = one;
      return {
        ...item,
        previousResponse: result ?? attempt ?? null,
        isValidContinue: attempt !== undefined,
        isFirstTime: result === undefined,
      };
    }),
    isAllTestCompleted: allAssessments.every((one) => !one.counts || takenOf(one).result !== undefined),
  };
}
