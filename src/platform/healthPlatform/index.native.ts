import {
  isHealthDataAvailable,
  queryCategorySamples,
  queryCorrelationSamples,
  queryQuantitySamples,
  queryStatisticsCollectionForQuantity,
  requestAuthorization,
} from '@kingstinct/react-native-healthkit';
import { Platform } from 'react-native';
import {
  aggregateGroupByPeriod,
  getGrantedPermissions,
  getSdkStatus,
  initialize,
  readRecords,
  requestPermission,
  SdkAvailabilityStatus,
} from 'react-native-health-connect';
import { inTurn } from '../permissions/inTurn';
import type { AppleSample, AppleSampleKind, Collected, HealthConnectRecords, HealthPlatform } from './types';

export type * from './types';

export const simulateHealthPlatform = (_data: Collected) => {};

const recordTypes = [
  'Steps',
  'BloodGlucose',
  'SleepSession',
  'BloodPressure',
  'Weight',
  'BodyFat',
  'ActiveCaloriesBurned',
  'TotalCaloriesBurned',
] as const;

const pressure = {
  systolic: 'HKQuantityTypeIdentifierBloodPressureSystolic',
  diastolic: 'HKQuantityTypeIdentifierBloodPressureDiastolic',
} as const;

const measured = {
  bloodGlucose: ['HKQuantityTypeIdentifierBloodGlucose', 'mg/dL'],
  weight: ['HKQuantityTypeIdentifierBodyMass', 'g'],
  bodyFat: ['HKQuantityTypeIdentifierBodyFatPercentage', '%'],
} as const;

const counted = {
  walking: ['HKQuantityTypeIdentifierStepCount', 'count'],
  basalEnergy: ['HKQuantityTypeIdentifierBasalEnergyBurned', 'kcal'],
  activeEnergy: ['HKQuantityTypeIdentifierActiveEnergyBurned', 'kcal'],
} as const;

const MILLIMETRES_IN_KILOPASCAL = 7.50062;

const SLEEP = 'HKCategoryTypeIdentifierSleepAnalysis';

/** The system's page comes once in a run of the app, and only while access is missing. */
let asked = false;

async function askOnAndroid(again: boolean) {
  if (!(await initialize())) throw new Error('Health Connect cannot start.');
  const granted = await getGrantedPermissions();
  const missing = recordTypes.filter((type) => !granted.some(({ recordType }) => recordType === type));
  if (missing.length === 0 || (asked && !again)) return;
  asked = true;
  const wanted = missing.map((recordType) => ({ accessType: 'read' as const, recordType }));
  const given = await inTurn(() => requestPermission(wanted));
  // Of several kinds some may be refused; they are simply not read.
  if (granted.length + given.length === 0) throw new Error('The person has refused.');
}

/** Health Connect hands out its records in pages. */
async function allRecords<Kind extends keyof HealthConnectRecords>(kind: Kind, startTime: string, endTime: string) {
  const timeRangeFilter = { operator: 'between' as const, startTime, endTime };
  const found: unknown[] = [];
  let pageToken: string | undefined;
  do {
    const page = await readRecords(kind, { timeRangeFilter, pageToken });
    found.push(...page.records);
    pageToken = page.pageToken || undefined;
  } while (pageToken);
  return found as HealthConnectRecords[Kind][];
}

/** One sum for each day; the slices' times are local and name no zone. */
async function stepsByDay(startTime: string, endTime: string): Promise<HealthConnectRecords['Steps'][]> {
  const days = await aggregateGroupByPeriod({
    recordType: 'Steps',
    timeRangeFilter: { operator: 'between', startTime, endTime },
    timeRangeSlicer: { period: 'DAYS', length: 1 },
  });
  return days.map(({ result, endTime: end }) => ({
    count: Number(result.COUNT_TOTAL) || 0,
    endTime: new Date(end).toISOString(),
  }));
}

/**
 * What is counted, in hours. A phone and a watch both count the same steps; only Apple's own sums tell them once. Steps
 * that were typed in are left out.
 */
async function hourlySums(kind: keyof typeof counted, start: string, end: string): Promise<AppleSample[]> {
  const [type, unit] = counted[kind];
  const filter = { date: { startDate: new Date(start), endDate: new Date(end) } };
  const hours = await queryStatisticsCollectionForQuantity(
    type,
    ['cumulativeSum'],
    new Date(start),
    { hour: 1 },
    { filter, unit },
  );
  const steps = kind === 'walking' ? await queryQuantitySamples(type, { limit: 0, filter, unit }) : [];
  const typed = steps.filter(({ metadata }) => metadata.HKWasUserEntered);
  return hours.flatMap(({ startDate: from, endDate: to, sumQuantity }) => {
    if (!from || !to || !sumQuantity) return [];
    const ofHour = typed.filter(({ startDate }) => startDate >= from && startDate < to);
    const value = ofHour.reduce((left, { quantity }) => left - quantity, sumQuantity.quantity);
    // Its beginning may be midnight, which dates that are moved a little leave for the day before.
    const middle = new Date((from.getTime() + to.getTime()) / 2);
    return value > 0 ? [{ startDate: middle.toISOString(), endDate: to.toISOString(), value, tracked: true }] : [];
  });
}

const isCounted = (kind: AppleSampleKind): kind is keyof typeof counted => kind in counted;

async function appleSamples(kind: AppleSampleKind, start: string, end: string): Promise<AppleSample[]> {
  if (isCounted(kind)) return hourlySums(kind, start, end);
  const range = {
    // All of them.
    limit: 0,
    ascending: true,
    filter: { date: { startDate: new Date(start), endDate: new Date(end) } },
  };
  const times = ({ startDate, endDate }: { startDate: Date; endDate: Date }) => ({
    startDate: startDate.toISOString(),
    endDate: endDate.toISOString(),
  });
  if (kind === 'sleep') return (await queryCategorySamples(SLEEP, range)).map(times);
  if (kind === 'bloodPressure') {
    const pairs = await queryCorrelationSamples('HKCorrelationTypeIdentifierBloodPressure', range);
    return pairs.map((pair) => {
      const valueOf = (type: string) => {
        const found = pair.objects.find((sample) => 'quantity' in sample && sample.quantityType === type);
        if (!found || !('quantity' in found)) return undefined;
        // Pairs come in the unit that the person has chosen in Apple's app.
        return found.unit === 'kPa' ? Math.round(found.quantity * MILLIMETRES_IN_KILOPASCAL) : found.quantity;
      };
      return { ...times(pair), systolic: valueOf(pressure.systolic), diastolic: valueOf(pressure.diastolic) };
    });
  }
  const [type, unit] = measured[kind];
  const samples = await queryQuantitySamples(type, { ...range, unit });
  return samples.map((sample) => ({ ...times(sample), value: sample.quantity }));
}

export const healthPlatform: HealthPlatform = {
  async availability() {
    if (Platform.OS === 'ios') return isHealthDataAvailable() ? 'available' : 'missing';
    const status = await getSdkStatus();
    if (status === SdkAvailabilityStatus.SDK_AVAILABLE) return 'available';
    return status === SdkAvailabilityStatus.SDK_UNAVAILABLE ? 'missing' : 'outdated';
  },
  async askForAccess({ again = false } = {}) {
    if (Platform.OS === 'android') return askOnAndroid(again);
    const quantities = Object.values({ ...measured, ...counted }).map(([type]) => type);
    const toRead = [...quantities, ...Object.values(pressure), SLEEP] as const;
    await inTurn(() => requestAuthorization({ toRead }));
  },
  readRecords: (kind, startTime, endTime) =>
    kind === 'Steps'
      ? (stepsByDay(startTime, endTime) as Promise<HealthConnectRecords[typeof kind][]>)
      : allRecords(kind, startTime, endTime),
  readSamples: appleSamples,
};
