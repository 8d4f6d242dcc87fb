/** The records of Android's health platform that the app reads; times are ISO 8601 texts. */
export interface HealthConnectRecords {
  BloodGlucose: { level: { inMilligramsPerDeciliter: number }; time: string };
  BloodPressure: {
    systolic: { inMillimetersOfMercury: number };
    diastolic: { inMillimetersOfMercury: number };
    time: string;
  };
  Weight: { weight: { inKilograms: number }; time: string };
  BodyFat: { percentage: number; time: string };
  ActiveCaloriesBurned: { energy: { inKilocalories: number }; startTime: string };
  TotalCaloriesBurned: { energy: { inKilocalories: number }; startTime: string };
  SleepSession: { startTime: string; endTime: string };
  /** The steps of one day each. */
  Steps: { count: number; endTime: string };
}

export type AppleSampleKind =
  /** Milligrams per decilitre. */
  | 'bloodGlucose'
  | 'bloodPressure'
  /** Grams. */
  | 'weight'
  /** Steps. */
  | 'walking'
  /** A fraction. */
  | 'bodyFat'
  | 'basalEnergy'
  | 'activeEnergy'
  | 'sleep';

/** One reading of Apple's health platform. */
export interface AppleSample {
  startDate: string;
  endDate: string;
  value?: number;
  systolic?: number;
  diastolic?: number;
  /** False for a walk that was entered by hand. */
  tracked?: boolean;
}

/** What the phone's own health app has collected. */
export interface HealthPlatform {
  /** Whether the phone has a health platform that the app can read; one may have to be updated first. */
  availability(): Promise<'available' | 'missing' | 'outdated'>;
  /**
   * Asks the person to let the app read; fails when the platform is missing or refuses. Without `again` the system's page comes at most once in a run of the app.
   */
  askForAccess(options?: { again?: boolean }): Promise<void>;
  readRecords<Kind extends keyof HealthConnectRecords>(
    kind: Kind,
    startTime: string,
    endTime: string,
  ): Promise<HealthConnectRecords[Kind][]>;
  readSamples(kind: AppleSampleKind, startTime: string, endTime: string): Promise<AppleSample[]>;
}

/** What a simulated platform has collected. */
export interface Collected {
  records?: { [Kind in keyof HealthConnectRecords]?: HealthConnectRecords[Kind][] };
  samples?: Partial<Record<AppleSampleKind, AppleSample[]>>;
}
