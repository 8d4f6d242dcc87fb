/** One exercise of a day's routine. */
export interface ExerciseItem {
  /** Unique within its group. */
  id?: string | number;
  name?: string;
  sets?: number | null;
  completedSets?: number | null;
  /** Without repetitions a set takes minutes and seconds. */
  repetitions?: number | null;
  minutes?: number | null;
  seconds?: number | null;
  /** Seconds of rest between two sets. */
  restInterval?: number | null;
  /** Seconds of rest before the next exercise. */
  exerciseBreakTime?: number | null;
  notes?: string | null;
  classification?: string | null;
  /** Of a file or a stream. */
  videoUrl?: string | null;
  /** On the video site. */
  videoId?: string | null;
  status?: string | null;
  /** The group that it came from, its name with that group, and the day it was opened for; the app adds them. */
  category?: string;
  combined?: string;
  selectedDate?: string;
}

export interface ExerciseRoutine {
  scheduleDay?: string | boolean | null;
  routineTimeInMin?: number | null;
  warmUpExercises?: ExerciseItem[] | null;
  mainExercises?: ExerciseItem[] | null;
  coolDownExercises?: ExerciseItem[] | null;
  [detail: string]: unknown;
}

/** What a log says about the routine as a whole. */
export type RoutineFacts = Pick<ExerciseRoutine, 'scheduleDay' | 'routineTimeInMin'>;

/** The exercise that is being done. `completedSets` is the set under way, counted from 1. */
export interface ExerciseUnderWay extends ExerciseItem {
  totalSets?: number | null;
  routine?: RoutineFacts;
  /** Where it stands in the routine, which may hold the same exercise twice. */
  place?: number;
}

export interface ExerciseMessage {
  id: number;
  text: string;
}

export interface ExerciseRoutineRequest {
  email: string;
  participantId: string;
  /** "DD-MM-YYYY" */
  exerciseDate: string;
  /** English weekday name. */
  day: string;
}

export interface ExerciseLogRequest {
  createdBy?: string;
  participantExercisePlanId?: string;
  /** "DD-MM-YYYY" */
  exerciseDate: string;
  email: string;
  participantId: string;
  exercisePlanData: ExerciseRoutine & {
    day?: string;
    guidelines?: null;
    /** ISO, in UTC. */
    time?: string;
  };
}
