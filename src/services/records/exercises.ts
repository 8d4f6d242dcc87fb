/** One exercise of a day's routine. */
export interface ExerciseItem {
  id?: string;
  name?: string;
  sets?: number | null;
  /**
   * The type does not hold this to at most `sets`; null or a missing value is also distinct from
   * 0.
   */
  completedSets?: number | null;
  repetitions?: number | null;
  minutes?: number | null;
  seconds?: number | null;
  duration?: number | string | null;
  restInterval?: number | string | null;
  exerciseBreakTime?: number | string | null;
  notes?: string | null;
  videoUrl?: string | null;
  videoId?: string | null;
  status?: string | null;
}

export interface ExerciseRoutine {
  /**
   * May be text or a boolean, so a plain truth test also accepts the text "false".
   */
  scheduleDay?: string | boolean | null;
  warmUpExercises?: ExerciseItem[] | null;
  mainExercises?: ExerciseItem[] | null;
  coolDownExercises?: ExerciseItem[] | null;
  [detail: string]: unknown;
}

/**
 * The date and the weekday are separate texts that the type cannot compare, so the caller must
 * keep them in agreement.
 */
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
    /**
     * Can only be null or left out; text here does not compile.
     */
    guidelines?: null;
    routineTimeInMin?: number | string | null;
    time?: string;
  };
}
