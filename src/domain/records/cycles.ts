/** Dates are "YYYY-MM-DD". */
export interface PeriodCycle {
  periodStartDate?: string | null;
  periodEndDate?: string | null;
  cycleLength?: number | null;
  periodLasts?: number | null;
  ovulationDate?: string | null;
  fertileWindowStartDate?: string | null;
  fertileWindowEndDate?: string | null;
  isActualPeriodStartDate?: boolean;
  isActualPeriodEndDate?: boolean;
  isActualCycleLength?: boolean;
}

export interface PeriodTrackerRecord {
  participantId?: string;
  selectedDate?: string;
  pastPeriodCycles?: PeriodCycle[] | null;
  currentPeriodCycle?: PeriodCycle | null;
  futurePeriodCycles?: PeriodCycle[] | null;
}

export type Severity = 'MILD' | 'MODERATE' | 'SEVERE';

/** How strongly each symptom or mood was felt; `others` holds words of one's own. */
export type Severities = Record<string, string | null>;

/** What a participant noted about one day. */
export interface PeriodDayLog {
  id?: string;
  participantId?: string;
  partnerShortCode?: string | null;
  selectedDate?: string;
  bloodFlowType?: string | null;
  /** The kinds in the order chosen; an empty text once there was none after all. */
  vaginalDischarge?: string[] | string | null;
  intimacy?: boolean | null;
  intimacyProtection?: string | null;
  isProtected?: boolean | null;
  symptoms?: Severities | null;
  moods?: Severities | null;
  /** Whether a one-time pill was taken. */
  medicines?: boolean | null;
  feelings?: string | null;
}

export interface LastPeriodAnswers {
  participantId: string;
  periodStartDate: string;
  cycleLength: number;
  periodLasts: number;
}

export interface GeneralHealthAnswers {
  participantId: string;
  symptoms: Severities;
  /** The names of what is taken regularly. */
  medicines: string[];
}
