import { healthPlatform } from '@/platform/healthPlatform';
import type { AppleSampleKind, HealthConnectRecords } from '@/platform/healthPlatform';

/** Reads one kind of record; what can't be read counts as no records, so that the other kinds still arrive. */
const reader =
  <Kind extends keyof HealthConnectRecords>(kind: Kind, name: string) =>
  async (startTime: string, endTime: string): Promise<HealthConnectRecords[Kind][]> => {
    try {
      return await healthPlatform.readRecords(kind, startTime, endTime);
    } catch (error) {
      console.debug(`Error reading ${name}:`, error);
      return [];
    }
  };

export const getHealthConnectBloodGlucoseData = reader('BloodGlucose', 'blood glucose');
export const getHealthConnectBloodPressureData = reader('BloodPressure', 'blood pressure');
export const getHealthConnectWeightData = reader('Weight', 'weight');
export const getHealthConnectStepsData = reader('Steps', 'steps');
export const getHealthConnectBodyFatPercentage = reader('BodyFat', 'body fat');
export const getHealthConnectTotalCaloriesBurnedData = reader('TotalCaloriesBurned', 'total calories burned');
export const getHealthConnectActiveCaloriesBurnedData = reader('ActiveCaloriesBurned', 'active calories');
export const getHealthConnectSleepData = reader('SleepSession', 'sleep');

/** Reads one kind of sample of Apple's health platform; what can't be read counts as none. */
export const readAppleSamples = (kind: AppleSampleKind, startDate: string, endDate: string) =>
  healthPlatform.readSamples(kind, startDate, endDate).catch(() => []);

const SHIFT = 3 * 60 * 1000;

/** The date that the server expects of most readings: their second, three minutes earlier. */
export const readingDate = (time: string) => new Date(new Date(time).setMilliseconds(0) - SHIFT).toISOString();

interface StepSample {
  stepsTaken: number;
  date: string;
}

/** The steps that Apple's health platform counted itself. */
export async function getStepsData(startDate: string, endDate: string): Promise<StepSample[]> {
  const walks = await readAppleSamples('walking', startDate, endDate);
  return walks
    .filter(({ tracked }) => tracked)
    .map((walk) => ({ stepsTaken: walk.value ?? 0, date: readingDate(walk.startDate) }));
}

export async function getStepsObserverData(startDate: string, endDate: string): Promise<{ steps?: StepSample[] }> {
  const steps = await getStepsData(startDate, endDate);
  return steps.length > 0 ? { steps } : {};
}
