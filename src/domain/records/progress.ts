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

/** The vital readings of a window of time. */
export interface VitalsRecord {
  bloodGlucoseList?: (Reading & { testType?: string })[] | null;
  bloodPressureList?: { time?: Instant; systolic?: number; diastolic?: number; src?: string }[] | null;
  bodyWeightList?: (Reading & { bodyFat?: number | null; bmi?: number; bodyFatPercentage?: number })[] | null;
  spO2List?: Reading[] | null;
  heartRateList?: Reading[] | null;
  waistSizeList?: Reading[] | null;
  hbA1cList?: Reading[] | null;
  ldlList?: Reading[] | null;
  showCGM?: boolean;
}

export interface MonthFigures {
  month?: number | string;
  min?: number | null;
  median?: number | null;
  max?: number | null;
  src?: string;
}

/** A year's vital readings by month. */
export interface YearVitalsRecord {
  bodyWeight?: MonthFigures[] | null;
  bloodPressure?: { systolic?: MonthFigures[] | null; diastolic?: MonthFigures[] | null } | null;
  bloodGlucose?: {
    fasting?: MonthFigures[] | null;
    preLunch?: MonthFigures[] | null;
    preDinner?: MonthFigures[] | null;
    postPrandial?: MonthFigures[] | null;
    random?: MonthFigures[] | null;
  } | null;
  spO2List?: Reading[] | null;
  heartRateList?: Reading[] | null;
  waistSizeList?: Reading[] | null;
  latestWeight?: number | null;
}
