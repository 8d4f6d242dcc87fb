/** Dates are "YYYY-MM-DD". */
export interface PeriodCycle {
  periodStartDate?: string | null;
  periodEndDate?: string | null;
  cycleLength?: number | null;
  periodLasts?: number | null;
  ovulationDate?: string | null;
  fertileWindowStartDate?: string | null;
  fertileWindowEndDate?: string | null;
  /**
   * Each of the three flags shares its name with a date or length above. An absent flag is
   * undefined, so a strict comparison with false misses it.
   */
  isActualPeriodStartDate?: boolean;
  isActualPeriodEndDate?: boolean;
  isActualCycleLength?: boolean;
}

/**
 * Past and future cycles are lists, the current one a single object. Null and a missing field are
 * both valid for the three, which an empty list or object does not cover.
 */
export interface PeriodTrackerRecord {
  participantId?: string;
  selectedDate?: string;
  pastPeriodCycles?: PeriodCycle[] | null;
  currentPeriodCycle?: PeriodCycle | null;
  futurePeriodCycles?: PeriodCycle[] | null;
}

/** What a participant noted about one day. */
export interface PeriodDayLog {
  participantId?: string;
  selectedDate?: string;
  bloodFlowType?: string | null;
  /**
   * From here on the values are unknown, so code must narrow each one before it can use it.
   */
  vaginalDischarge?: unknown;
  intimacy?: unknown;
  intimacyProtection?: unknown;
  symptoms?: unknown;
  moods?: unknown;
  medicines?: unknown;
  feelings?: unknown;
}

/**
 * Unlike a stored cycle, nothing here may be null or missing, so all the answers must be there
 * first.
 */
export interface LastPeriodAnswers {
  participantId: string;
  periodStartDate: string;
  cycleLength: number;
  periodLasts: number;
}

export interface GeneralHealthAnswers {
  participantId: string;
  /** The severity of each symptom. */
  symptoms: Record<string, unknown>;
  medicines: unknown[];
}
