import { format } from 'date-fns/format';
import { twoDigits } from '../time/minutes';
import type {
  ExerciseItem,
  ExerciseLogRequest,
  ExerciseRoutine,
  ExerciseRoutineRequest,
  ExerciseUnderWay,
  RoutineFacts,
} from '../records/exercises';

export const EXERCISE_STATUS = {
  /** Begun, or marked as not done. */
  IN_PROGRESS: 'PARTIALLYCOMPLETE',
  SKIPPED: 'SKIPPED',
  COMPLETED: 'COMPLETE',
} as const;

interface ExerciseSection {
  section: string;
  data: ExerciseItem[];
  index: number;
}

const groups = [
  ['Warm Up', 'warmUpExercises'],
  ['Main Workout', 'mainExercises'],
  ['Cool Down', 'coolDownExercises'],
] as const;

export const concatenateArrays = <Item>(...lists: (readonly Item[])[]): Item[] => lists.flat();

/**
 * The routine with its three groups mapped, the same as sections, and all its exercises in the order in
 * which they are done.
 */
export function mapExerciseData(routine: ExerciseRoutine | undefined, selectedDate: Date) {
  if (!routine || Object.keys(routine).length === 0) return { flatListData: [], combinedExercises: [] };
  const mapped = groups.map(([category, field], index): ExerciseSection => {
    const exercises = Array.isArray(routine[field]) ? routine[field] : [];
    const data = exercises.map((exercise) => ({
      ...exercise,
      category,
      combined: `${exercise.name} ${category}`,
      selectedDate: selectedDate.toISOString(),
    }));
    return { section: data.length > 0 ? category : '', data, index };
  });
  return {
    ...routine,
    ...Object.fromEntries(groups.map(([, field], index) => [field, mapped[index]?.data])),
    flatListData: mapped,
    combinedExercises: concatenateArrays(...mapped.map(({ data }) => data)),
  };
}

/** The same exercise can warm up and cool down, under one id. */
export const isSameExercise = (one: ExerciseItem, other: ExerciseItem) =>
  one.id === other.id && one.category === other.category;

/** The exercise that follows in the routine; an empty record after the last. */
export function exerciseAfter(exercises: readonly ExerciseItem[], exercise: ExerciseUnderWay): ExerciseItem {
  const known = exercises[exercise.place ?? -1];
  const place =
    known && isSameExercise(known, exercise)
      ? exercises.indexOf(known)
      : exercises.findIndex((other) => isSameExercise(other, exercise));
  return (place >= 0 && exercises[place + 1]) || {};
}

export const isDone = ({ status }: ExerciseItem) => status?.toUpperCase() === EXERCISE_STATUS.COMPLETED;

/** What the switch of the whole routine goes by, which takes the server's spelling exactly. */
export const isRoutineDone = (exercises: readonly ExerciseItem[]) =>
  exercises.length > 0 && exercises.every(({ status }) => status === EXERCISE_STATUS.COMPLETED);

/** A routine in which some exercises have another status. */
export function withStatus(
  routine: ExerciseRoutine,
  change: (exercise: ExerciseItem) => Partial<ExerciseItem> | undefined,
): ExerciseRoutine {
  const changed = groups.map(([category, field]) => [
    field,
    routine[field]?.map((exercise) => ({ ...exercise, ...change({ ...exercise, category }) })),
  ]);
  return { ...routine, ...Object.fromEntries(changed) };
}

const dayOf = (date: Date) => ({ exerciseDate: format(date, 'dd-MM-yyyy'), day: format(date, 'EEEE') });

interface UserData {
  email: string;
  userId: string;
}

export const routineRequest = ({ email, userId }: UserData, date: Date): ExerciseRoutineRequest => ({
  email,
  participantId: userId,
  ...dayOf(date),
});

type LogOf = { type: 'individual'; exerciseData: ExerciseItem } | { type: 'all'; exerciseData: ExerciseSection[] };

/** What the server is told of one exercise, or of the whole routine. */
export function createReqObjforExerciseUpdate({
  type,
  exerciseData,
  userData: { email, userId },
  selectedDate,
  routineTimeInMin,
  scheduleDay,
  planId,
}: LogOf & RoutineFacts & { userData: UserData; selectedDate: Date | string; planId: string }): ExerciseLogRequest {
  const date = new Date(selectedDate);
  const { exerciseDate, day } = dayOf(date);
  const listOf = (category: string, index: number) => {
    if (type === 'all') return exerciseData[index]?.data ?? [];
    return exerciseData.category === category ? [{ ...exerciseData, completedSets: exerciseData.sets }] : [];
  };
  return {
    createdBy: userId,
    participantExercisePlanId: planId,
    exerciseDate,
    email,
    participantId: userId,
    exercisePlanData: {
      day,
      guidelines: null,
      routineTimeInMin: routineTimeInMin ?? 0,
      time: date.toISOString(),
      ...Object.fromEntries(groups.map(([category, field], index) => [field, listOf(category, index)])),
      ...(scheduleDay !== undefined && { scheduleDay }),
    },
  };
}

/** "1 min 30 secs" */
export function formatTime(seconds: number): string {
  if (seconds === 0) return '';
  if (seconds < 60) return `${seconds} secs`;
  const rest = seconds % 60;
  return `${Math.floor(seconds / 60)} min${rest === 0 ? '' : ` ${rest} secs`}`;
}

/** "01:30" */
export const stopwatchText = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60) % 60)}:${twoDigits(seconds % 60)}`;

/** How long a set of an exercise that isn't counted takes. */
export const setSeconds = ({ repetitions, minutes, seconds }: ExerciseItem) =>
  repetitions ? 0 : (minutes ?? 0) * 60 + (seconds ?? 0);

/** "3 Sets, 10 Reps (Mid-set rest:30 secs)" */
export function exerciseDetails(exercise: ExerciseItem): string {
  const { sets, repetitions, restInterval } = exercise;
  return [
    sets ? (sets === 1 ? '1 Set' : `${sets} Sets,`) : '',
    repetitions ? `${repetitions} Reps` : formatTime(setSeconds(exercise)),
    restInterval ? `(Mid-set rest:${restInterval} secs)` : '',
  ]
    .join(' ')
    .trim();
}

/** "25-35mins": five minutes around the length, rounded to five. */
export function durationRange(minutes: number | null | undefined): string {
  if (!minutes) return '';
  const middle = Math.round(minutes / 5) * 5;
  return `${Math.max(0, middle - 5)}-${middle + 5}mins`;
}
