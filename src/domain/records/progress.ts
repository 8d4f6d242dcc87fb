type Instant = number | string;

/** What a participant did in a window of time. Any list may be null. */
export interface ProgressRecord {
  sleepData?:
    | {
        sleepTime?: Instant;
        wakeupTime?: Instant;
        averageHeartRate?: number | null;
        averageBreathRate?: number | null;
        src?: string;
      }[]
    | null;
  calories?: { time?: Instant; calories?: number | string; src?: string }[] | null;
  burnCaloriesData?: { time?: Instant; reading?: number | string; src?: string }[] | null;
  steps?: { time?: Instant; stepsTaken?: number | string; src?: string }[] | null;
  medication?: { drugName?: string; time?: Instant; adherence?: boolean }[] | null;
  tests?: { testName?: string; testType?: string; date?: Instant; status?: boolean }[] | null;
}

export interface Reading {
  time?: Instant;
  reading?: number | string | null;
  src?: string;
}

type Figure = number | string | null;

/**
 * One weighing, in kilograms. Scales that measure the whole body add figures, and the server its word
 * for them; what isn't known is missing, null or 0.
 */
export interface Weighing extends Reading {
  bmi?: Figure;
  bodyFatPercentage?: Figure;
  /** Per cent too. */
  bodyFat?: Figure;
  weightCategory?: string | null;
  bmiCategory?: string | null;
  fatPercentageCategory?: string | null;
  bmr?: Figure;
  /** Kilograms. */
  bodyFatMeasurement?: Figure;
  bodyFatMeasurementCategory?: string | null;
  /** Kilograms, whatever the name says. */
  muscleMassPercentage?: Figure;
  muscleMassPercentageCategory?: string | null;
  musclePercentage?: Figure;
  boneMass?: Figure;
  /** The person's ideal bone mass in kilograms. */
  boneMassCategory?: string | null;
  waterPercentage?: Figure;
  waterPercentageCategory?: string | null;
  visceralFat?: Figure;
  visceralFatCategory?: string | null;
  proteinPercentage?: Figure;
  proteinPercentageCategory?: string | null;
  /** Lean body mass in kilograms. */
  lbm2?: Figure;
  subcutaneousFatMeasurement?: Figure;
  subcutaneousFatCategory?: string | null;
  metabolicAge?: Figure;
}

/** The vital readings of a window of time. */
export interface KpiReadingsReply {
  bloodGlucoseList?: (Reading & { testType?: string })[] | null;
  bloodPressureList?: { time?: Instant; systolic?: number; diastolic?: number; src?: string }[] | null;
  bodyWeightList?: Weighing[] | null;
  spO2List?: Reading[] | null;
  heartRateList?: Reading[] | null;
  waistSizeList?: Reading[] | null;
  hbA1cList?: Reading[] | null;
  ldlList?: Reading[] | null;
  showCGM?: boolean;
}

export interface MonthSummary {
  month?: number | string;
  min?: number | null;
  median?: number | null;
  max?: number | null;
  src?: string;
}

/** A year's vital readings by month. */
export interface YearlyKpiReply {
  bodyWeight?: MonthSummary[] | null;
  bloodPressure?: { systolic?: MonthSummary[] | null; diastolic?: MonthSummary[] | null } | null;
  bloodGlucose?: {
    fasting?: MonthSummary[] | null;
    preLunch?: MonthSummary[] | null;
    preDinner?: MonthSummary[] | null;
    postPrandial?: MonthSummary[] | null;
    random?: MonthSummary[] | null;
  } | null;
  spO2List?: Reading[] | null;
  heartRateList?: Reading[] | null;
  waistSizeList?: Reading[] | null;
  latestWeight?: number | null;
}
