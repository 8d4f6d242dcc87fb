import same from 'fast-deep-equal';
import { answersIn, isCompleted, progressOf, withAnswer } from '@/domain/assessments/answers';
import { KILOMETRE } from '@/domain/assessments/fitness';
import { tellFailure } from '@/services/ask';
import type { Answer } from '@/services/ask';
import { changesUnderWay } from '@/services/changesUnderWay';
import type { AssessmentAnswer, AssessmentProgress, HealthCampRecord } from '@/services/records';
import { getHealthCampAssessmentObj } from '@/services/requests/assessments';
import { sessionIsCurrent, sessionStamp } from '@/services/session';
import { store } from '@/store';
import {
  storeBegunAnswers,
  storeBegunKilometre,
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

const answersKept = () => store.getState().begunAssessments.answers;

/** Keeps the answers to an assessment on the phone until the server has them: these, and none that was taken back. */
export function keepAnswers(assessmentId: string, answers: readonly AssessmentAnswer[]) {
  const { [assessmentId]: _, ...others } = answersKept();
  store.dispatch(storeBegunAnswers(answers.length > 0 ? { ...others, [assessmentId]: answers } : others));
}

/** The assessment that is being taken. It goes on from what the server has and what only the phone has. */
export function heldAssessment(kind: AssessmentKind) {
  const held = store.getState().healthCamp[places[kind].field];
  const kept = answersKept()[held.assessment?.id ?? ''];
  if (!held.assessment || !kept) return held;
  const before = isCompleted(held.previousResponse) ? [] : answersIn(held.previousResponse);
  const answers = kept.reduce<AssessmentAnswer[]>(withAnswer, before);
  return { ...held, previousResponse: progressOf(held.assessment.questions, answers) };
}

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
  if (answer.ok) {
    if (retake) keepAnswers(assessmentId, []);
    store.dispatch(keep(answer.body));
  } else {
    tellFailure(answer);
  }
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

/** The assessments whose answers are being sent, each with the session: after a sign-out nothing tells of their end. */
const onTheirWay = new Map<string, number>();

async function send(assessmentId: string, questions: AssessmentAnswer[] | null): Promise<Answer<HealthCampRecord>> {
  const session = sessionStamp();
  onTheirWay.set(assessmentId, session);
  const answer = await getHealthCampAssessmentObj({
    email: signedInEmail(store.getState()),
    assessmentId,
    questions,
  });
  onTheirWay.delete(assessmentId);
  if (!questions || !sessionIsCurrent(session)) return answer;
  if (answer.ok && questions.some(({ questionAlias }) => questionAlias === KILOMETRE)) {
    store.dispatch(storeBegunKilometre(null));
  }
  // Whoever has gone on meanwhile has given more answers than were sent.
  if (same(answersKept()[assessmentId], questions)) {
    if (answer.ok) keepAnswers(assessmentId, []);
    // The last answer can't be right.
    else if (answer.status === 400) keepAnswers(assessmentId, questions.slice(0, -1));
  }
  return answer;
}

/** Hands in what could not be sent before. Nobody waits for it but the lists. */
export function handInKept() {
  for (const [assessmentId, answers = []] of Object.entries(answersKept())) {
    if (!sessionIsCurrent(onTheirWay.get(assessmentId) ?? NaN)) listsWaitFor(send(assessmentId, [...answers]));
  }
}

/** Hands answers in; why that failed is told. A page that is left needn't wait for it. */
export async function handIn(
  kind: AssessmentKind,
  assessmentId: string,
  questions: AssessmentAnswer[] | null,
): Promise<Answer<HealthCampRecord>> {
  const session = sessionStamp();
  const asked = send(assessmentId, questions);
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
