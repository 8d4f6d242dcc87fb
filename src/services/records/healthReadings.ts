/** What the phone's health platform has measured in a window of time; a kind without readings is left out. */
export interface HealthReadingBatch {
  bloodGlucose?: object[];
  bloodPressure?: object[];
  bodyWeight?: object[];
  steps?: { stepsTaken: number; date: string }[];
  bodyFatPercentage?: object[];
  bodyCalories?: object[];
  sleepData?: { bedTime: string; sleepTime: string; wakeupTime: string }[];
  pastDate?: string;
  currentDate?: string;
  source?: 'healthConnect';
  participantId?: string;
}
