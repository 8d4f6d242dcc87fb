import { isCompleted } from '@/domain/assessments/answers';
import { tellFailure } from '@/services/ask';
import type { Answer } from '@/services/ask';
import { changesUnderWay } from '@/services/changesUnderWay';
import type { AssessmentAnswer, AssessmentProgress, HealthCampRecord } from '@/services/records';
import { getHealthCampAssessmentObj } from '@/services/requests/assessments';
import { sessionIsCurrent, sessionStamp } from '@/services/session';
import { store } from '@/store';
import {
  storeHealthCampAssessmentNutritionOBj,
  storeHealthCampAssessmentOBj,
  storeHealthCampAssessmentStressOBj,
} from '@/store/actions';
import { signedInEmail } from '@/store/selectors';

type AssessmentKind = 'stress' | 'nutrition' | 'fitness';

/** Where the store holds the assessment of each kind that is being taken. */
const places = {
  stress: { field: 'stressAssessmentObj', keep: storeHealthCampAssessmentStressOBj },
  nutrition: { field: 'nutritionAssessmentObj', keep: storeHealthCampAssessmentNutritionOBj },
  fitness: { field: 'assessmentObj', keep: storeHealthCampAssessmentOBj },
} as const;

export const heldAssessment = (kind: AssessmentKind) => store.getState().healthCamp[places[kind].field];

const starts = { stress: 0, nutrition: 0, fitness: 0 };

/**
 * Starts or continues an assessment: its record then stands in the store, and until then nothing does.
 * Hands back whether its page can open; why not was told.
 */
export async function beginAssessment(kind: AssessmentKind, assessmentId: string, retake?: boolean): Promise<boolean> {
  const { keep } = places[kind];
  const start = ++starts[kind];
  const session = sessionStamp();
  store.dispatch(keep({}));
  const answer = await getHealthCampAssessmentObj({
    email: signedInEmail(store.getState()),
    assessmentId,
    questions: null,
    ...(retake !== undefined && { retake }),
  });
  if (start !== starts[kind] || !sessionIsCurrent(session)) return false;
  if (answer.ok) store.dispatch(keep(answer.body));
  else tellFailure(answer);
  return answer.ok;
}

interface HandIn {
  kind: AssessmentKind;
  /** What the answers have come to, if the assessment is complete with them. */
  completed: Promise<AssessmentProgress | undefined>;
}

let underWay: HandIn | undefined;

/** The newest answers that are still on their way. */
export const handInUnderWay = () => underWay;

/** The page of answers may be left before they have arrived; the lists wait for them. */
export const { add: listsWaitFor, arrived: handInTold } = changesUnderWay();

/** Hands answers in; why that failed is told. A page that is left needn't wait for it. */
export async function handIn(
  kind: AssessmentKind,
  assessmentId: string,
  questions: AssessmentAnswer[] | null,
): Promise<Answer<HealthCampRecord>> {
  const session = sessionStamp();
  const asked = getHealthCampAssessmentObj({ email: signedInEmail(store.getState()), assessmentId, questions });
  const mine: HandIn = {
    kind,
    completed: asked.then((answer) => {
      const progress = answer.ok ? answer.body.previousResponse : undefined;
      return progress && isCompleted(progress) && sessionIsCurrent(session) ? progress : undefined;
    }),
  };
  underWay = mine;
  listsWaitFor(asked);
  const answer = await asked;
  if (underWay === mine) underWay = undefined;
  if (!sessionIsCurrent(session)) return { ok: false, reason: '' };
  if (!answer.ok) tellFailure(answer);
  // The record of a fitness test is what its pages go on from; another test may have taken its place.
  else if (kind === 'fitness' && heldAssessment(kind).assessment?.id === assessmentId) {
    store.dispatch(places[kind].keep(answer.body));
  }
  return answer;
}
