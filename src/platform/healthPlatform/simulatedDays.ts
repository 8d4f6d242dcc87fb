import type { AppleSample, Collected } from './types';

const HOUR = 3_600_000;

/** What a simulated phone has measured today and on the two days before. */
export function fewDays(now: Date): Collected {
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  const days = [2, 1, 0].map((ago) => midnight - ago * 24 * HOUR);
  const at = (day: number, hour: number) => new Date(day + hour * HOUR).toISOString();
  const sample = (day: number, hour: number, value: number, hours = 0): AppleSample => ({
    startDate: at(day, hour),
    endDate: at(day, hour + hours),
    value,
    tracked: true,
  });
  return {
    records: {
      Steps: days.map((day, place) => ({ count: 5200 + 900 * place, endTime: at(day, 23.9) })),
      SleepSession: days.map((day) => ({ startTime: at(day, -1), endTime: at(day, 6.5) })),
      Weight: days.map((day, place) => ({ weight: { inKilograms: 71.6 - 0.1 * place }, time: at(day, 7) })),
      BloodGlucose: days.map((day) => ({ level: { inMilligramsPerDeciliter: 104 }, time: at(day, 7.5) })),
      BloodPressure: days.map((day) => ({
        systolic: { inMillimetersOfMercury: 124 },
        diastolic: { inMillimetersOfMercury: 81 },
        time: at(day, 8),
      })),
      TotalCaloriesBurned: days.map((day) => ({ energy: { inKilocalories: 1780 }, startTime: at(day, 0) })),
    },
    samples: {
      walking: days.map((day, place) => sample(day, 9, 5200 + 900 * place, 1)),
      sleep: days.map((day) => sample(day, -1, 0, 7.5)),
      weight: days.map((day, place) => sample(day, 7, 71_600 - 100 * place)),
      bloodGlucose: days.map((day) => sample(day, 7.5, 104)),
      bloodPressure: days.map((day) => ({ ...sample(day, 8, 0), systolic: 124, diastolic: 81 })),
      basalEnergy: days.map((day) => sample(day, 9, 1400)),
      activeEnergy: days.map((day) => sample(day, 9, 380)),
    },
  };
}
