import { EXERCISE_STATUS, exerciseAfter, isDone } from './exercises';
import type { ExerciseItem, ExerciseUnderWay } from '../records/exercises';

/** A tap on "Done" or "Skip", or the end of a rest. */
export type Step = 'done' | 'skip' | 'restOver';

export interface Move {
  status: ExerciseUnderWay;
  /** Another exercise has its turn. */
  current?: ExerciseItem;
  /** What the server is told. */
  log?: ExerciseItem;
  /** Nothing where the player stays in front. */
  opens?: 'Exercise' | 'ExerciseRest' | 'ExercisesComplete' | 'ExerciseList';
}

/** Without a number of sets it is one. */
export const setsOf = ({ sets }: ExerciseItem) => sets || 1;

const has = (exercise: ExerciseItem) => Object.keys(exercise).length > 0;

/** How an exercise begins. */
export const begun = (
  exercise: ExerciseItem,
  routine: ExerciseUnderWay['routine'],
  exercises: readonly ExerciseItem[],
): ExerciseUnderWay => ({
  ...exercise,
  completedSets: 1,
  totalSets: exercise.sets,
  status: EXERCISE_STATUS.IN_PROGRESS,
  routine,
  place: exercises.indexOf(exercise),
});

/** How long the rest is that an exercise's status asks for: the one after it, or the one between its sets. */
export const restSeconds = (status: ExerciseUnderWay): number =>
  (isDone(status) ? status.exerciseBreakTime : status.restInterval) ?? 0;

/**
 * Where a step leads from the exercise that is being done: one move for each set and each rest.
 * A rest of no time is passed over.
 */
export function moveOn(exercises: readonly ExerciseItem[], status: ExerciseUnderWay, step: Step): Move {
  const move = moveBy(exercises, status, step);
  if (move.opens !== 'ExerciseRest' || restSeconds(move.status) > 0) return move;
  return { ...moveBy(exercises, move.status, 'restOver'), opens: undefined, log: move.log };
}

function moveBy(exercises: readonly ExerciseItem[], status: ExerciseUnderWay, step: Step): Move {
  const next = exerciseAfter(exercises, status);
  const toNext = (opens?: Move['opens']): Move => ({
    status: begun(next, status.routine, exercises),
    current: next,
    opens,
  });

  if (step === 'restOver') {
    if (!isDone(status)) return { status, opens: 'Exercise' };
    return has(next) ? toNext('Exercise') : { status, opens: 'ExerciseList' };
  }

  const set = status.completedSets || 1;
  const sets = setsOf(status);
  const skipped = status.status === EXERCISE_STATUS.SKIPPED;
  if (set < sets) {
    const outcome = skipped || step === 'skip' ? EXERCISE_STATUS.SKIPPED : EXERCISE_STATUS.IN_PROGRESS;
    return { status: { ...status, completedSets: set + 1, totalSets: sets, status: outcome }, opens: 'ExerciseRest' };
  }
  if (has(next) && (skipped || step === 'skip')) return toNext();
  if (step === 'skip') return { status, opens: 'ExerciseList' };

  const outcome = skipped ? EXERCISE_STATUS.SKIPPED : EXERCISE_STATUS.COMPLETED;
  const { routine: _, place: __, ...exercise } = status;
  return {
    status: { ...status, completedSets: set, totalSets: sets, status: outcome },
    log: { ...exercise, status: outcome },
    opens: has(next) ? 'ExerciseRest' : 'ExercisesComplete',
  };
}
