/*
 * Turns what the phone's health platform has measured into one batch of readings for the server.
 * `readHealthPlatform` asks for access and then takes the path of the platform, `getData` on iOS
 * or `getHealthConnectData` otherwise. Both read one kind after another, shape the entries with
 * the same small builders and let `batchOf` drop the empty lists and add the dates. A read that
 * rejects rejects the whole batch.
 */
import { combineAndAdd } from '@/domain/day/readings';
import { platformKind } from '@/platform/device';
import { healthPlatform } from '@/platform/healthPlatform';
import type { AppleSample, AppleSampleKind } from '@/platform/healthPlatform';
import type { HealthReadingBatch } from '@/services/records';
import {
  getHealthConnectBloodGlucoseData,
  getHealthConnectBloodPressureData,
  getHealthConnectBodyFatPercentage,
  getHealthConnectSleepData,
  getHealthConnectStepsData,
  getHealthConnectTotalCaloriesBurnedData,
  getHealthConnectWeightData,
  getStepsData,
  readAppleSamples,
  readingDate,
} from './actions/healthPlatform';

const glucose = (reading: number, date: string) => ({ testType: 'Random', reading, remark: '', unit: 'mg/dL', date });
const pressure = (systolic: number, diastolic: number, date: string) => ({
  systolic,
  diastolic,
  remark: '',
  unit: 'mmHg',
  date,
});
/**
 * `toFixed` rounds to one decimal and gives a string, so 72 kilograms go out as '72.0', unlike the
 * numeric readings of the other builders.
 */
const weight = (kilograms: number, date: string) => ({
  remark: '',
  unit: 'Kgs',
  reading: kilograms.toFixed(1),
  date,
});
const bodyFat = (reading: number, date: string) => ({ remark: '', unit: 'Percentage', reading, date });
const energy = (reading: number, date: string, remark = '') => ({ remark, unit: 'calorie', reading, date });
const sleep = (start: string, end: string) => ({ bedTime: start, sleepTime: start, wakeupTime: end });

/** The same local time on the day before: a night begins, and a day's steps are counted, before midnight. */
function dayBefore(time: string): string {
  // `setDate` works in local time and rolls over the month: day 0 of May is 30 April.
  const day = new Date(time);
  day.setDate(day.getDate() - 1);
  return day.toISOString();
}

/** Leaves out the kinds without readings. */
function batchOf(lists: Partial<HealthReadingBatch>, start: string): HealthReadingBatch {
  // A value that is no list, such as `source`, passes the filter untouched. The dates are added
  // afterwards, so a batch without readings still carries both.
  const found = Object.entries(lists).filter(([, list]) => !Array.isArray(list) || list.length > 0);
  return { ...Object.fromEntries(found), pastDate: start, currentDate: new Date().toISOString() };
}

/** What Apple's health platform has collected. */
export async function getData(start: string, end: string): Promise<HealthReadingBatch> {
  // Takes the end of a sample as its time and a missing value as 0. The sample itself goes along
  // as the third argument, for kinds that one value can't hold, such as blood pressure.
  const read = async <Entry>(
    kind: AppleSampleKind,
    convert: (value: number, date: string, sample: AppleSample) => Entry,
  ) =>
    (await readAppleSamples(kind, start, end)).map((sample) =>
      convert(sample.value ?? 0, readingDate(sample.endDate), sample),
    );
  const bloodGlucose = await read('bloodGlucose', glucose);
  const bloodPressure = await read('bloodPressure', (_, date, { systolic = 0, diastolic = 0 }) =>
    pressure(systolic, diastolic, date),
  );
  // Weights arrive in grams: 72000 becomes 72 and then '72.0'.
  const bodyWeight = await read('weight', (grams, date) => weight(grams / 1000, date));
  const steps = await getStepsData(start, end);
  // A fraction comes in and a percentage goes out: 0.25 becomes 25.
  const bodyFatPercentage = await read('bodyFat', (fraction, date) => bodyFat(fraction * 100, date));
  const basal = await read('basalEnergy', (value, date) => energy(value, date, 'Basal Energy'));
  const active = await read('activeEnergy', (value, date) => energy(value, date, 'Activity Energy'));
  // A night that began at 22:30 lies before a `start` at midnight, so the search opens one day
  // earlier.
  const nights = await readAppleSamples('sleep', dayBefore(start), end);
  return batchOf(
    {
      bloodGlucose,
      bloodPressure,
      bodyWeight,
      steps,
      bodyFatPercentage,
      bodyCalories: combineAndAdd(basal, active),
      sleepData: nights.map(({ startDate, endDate }) => sleep(startDate, endDate)),
    },
    start,
  );
}

/** The server takes a day's steps as counted shortly before midnight. */
function stepsDate(endOfDay: string): string {
  // `readingDate` moves the time back by a few minutes first. Without that, a count that ends
  // exactly at midnight would land on the day that begins there: 00:00 on 1 May becomes 23:57 on
  // 30 April, and then 23:54:59.999 of that day.
  const day = new Date(readingDate(endOfDay));
  day.setHours(23, 54, 59, 999);
  return day.toISOString();
}

/**
 * Cuts the milliseconds off and leaves the minute alone, where `readingDate` would shift it.
 * `setMilliseconds` returns a timestamp, hence the second `Date`.
 */
const wholeSecond = (time: string) => new Date(new Date(time).setMilliseconds(0)).toISOString();

/** What Android's health platform has collected. */
export async function getHealthConnectData(start: string, end: string): Promise<HealthReadingBatch> {
  const levels = await getHealthConnectBloodGlucoseData(start, end);
  const pressures = await getHealthConnectBloodPressureData(start, end);
  const weights = await getHealthConnectWeightData(start, end);
  const days = await getHealthConnectStepsData(dayBefore(start), end);
  const fats = await getHealthConnectBodyFatPercentage(start, end);
  const calories = await getHealthConnectTotalCaloriesBurnedData(start, end);
  const nights = await getHealthConnectSleepData(dayBefore(start), end);
  return batchOf(
    {
      bloodGlucose: levels.map(({ level, time }) => glucose(level.inMilligramsPerDeciliter, readingDate(time))),
      bloodPressure: pressures.map(({ systolic, diastolic, time }) =>
        pressure(systolic.inMillimetersOfMercury, diastolic.inMillimetersOfMercury, wholeSecond(time)),
      ),
      bodyWeight: weights.map((record) => weight(record.weight.inKilograms, record.time)),
      steps: days.map(({ count, endTime }) => ({ stepsTaken: count, date: stepsDate(endTime) })),
      bodyFatPercentage: fats.map(({ percentage, time }) => bodyFat(percentage, time)),
      bodyCalories: calories.map((record) => energy(record.energy.inKilocalories, record.startTime)),
      sleepData: nights.map(({ startTime, endTime }) => sleep(startTime, endTime)),
      source: 'healthConnect',
    },
    start,
  );
}

/** Reads the phone's own health platform, once the person has let the app do so. */
export async function readHealthPlatform(start: string, end: string): Promise<HealthReadingBatch> {
  if (platformKind() === 'ios') {
    // People may refuse single kinds; what they allow is read all the same.
    await healthPlatform.askForAccess().catch(() => console.debug('[ERROR] Cannot grant permissions!'));
    return getData(start, end);
  }
  // Here a refusal isn't caught: it goes to the caller and nothing is read. Any platform but iOS
  // comes this way.
  await healthPlatform.askForAccess();
  return getHealthConnectData(start, end);
}
