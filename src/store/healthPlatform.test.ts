/*
 * Feeds simulated samples and records to `readHealthPlatform` and compares the whole batch that
 * comes back, once as iOS and once as Android. The platform kind and the simulated data are shared
 * state, so both are set before the read. The expected times hold where local time is five and a
 * half hours ahead of UTC: the range from `start` to `end` is then one local day, 1 May.
 */
import { setPlatformKind } from '@/platform/device';
import { simulateHealthPlatform } from '@/platform/healthPlatform';
import { readHealthPlatform } from './healthPlatform';

const start = '2024-04-30T18:30:00.000Z';
const end = '2024-05-01T18:29:59.999Z';
const at = (time: string) => ({ startDate: `2024-05-01T${time}Z`, endDate: `2024-05-01T${time}Z` });

// Samples end up three minutes earlier and on the whole second: 10:15:30.400 becomes 10:12:30.000.
// That gives the two energy samples, 40 and 60, one date, and they come out as 100. The 5000
// untracked steps are left out.
test("Apple's readings are dated and summed up for the server", async () => {
  setPlatformKind('ios');
  simulateHealthPlatform({
    samples: {
      bloodGlucose: [{ ...at('10:15:30.400'), value: 110 }],
      weight: [{ ...at('06:00:00.000'), value: 72000 }],
      bodyFat: [{ ...at('06:00:00.000'), value: 0.25 }],
      walking: [
        { ...at('07:00:00.000'), value: 900, tracked: true },
        { ...at('08:00:00.000'), value: 5000, tracked: false },
      ],
      basalEnergy: [{ ...at('09:00:00.100'), value: 40 }],
      activeEnergy: [{ ...at('09:00:00.900'), value: 60 }],
      sleep: [{ startDate: '2024-04-30T17:00:00.000Z', endDate: '2024-05-01T00:30:00.000Z' }],
    },
  });
  // Blood pressure has no samples, so its key must be missing; an empty list would fail here.
  expect(await readHealthPlatform(start, end)).toEqual({
    bloodGlucose: [{ testType: 'Random', reading: 110, remark: '', unit: 'mg/dL', date: '2024-05-01T10:12:30.000Z' }],
    bodyWeight: [{ remark: '', unit: 'Kgs', reading: '72.0', date: '2024-05-01T05:57:00.000Z' }],
    bodyFatPercentage: [{ remark: '', unit: 'Percentage', reading: 25, date: '2024-05-01T05:57:00.000Z' }],
    steps: [{ stepsTaken: 900, date: '2024-05-01T06:57:00.000Z' }],
    bodyCalories: [{ remark: 'Activity + Basal', unit: 'calorie', reading: 100, date: '2024-05-01T08:57:00.000Z' }],
    sleepData: [
      {
        bedTime: '2024-04-30T17:00:00.000Z',
        sleepTime: '2024-04-30T17:00:00.000Z',
        wakeupTime: '2024-05-01T00:30:00.000Z',
      },
    ],
    pastDate: start,
    currentDate: expect.any(String),
  });
});

test("Android's readings say where they come from, and a day's steps belong to its last minutes", async () => {
  setPlatformKind('android');
  simulateHealthPlatform({
    records: {
      BloodPressure: [
        {
          systolic: { inMillimetersOfMercury: 120 },
          diastolic: { inMillimetersOfMercury: 80 },
          time: '2024-05-01T10:15:30.400Z',
        },
      ],
      Steps: [
        { count: 4000, endTime: '2024-04-30T18:30:00.000Z' },
        { count: 7000, endTime: '2024-05-01T18:29:59.999Z' },
      ],
    },
  });
  // Blood pressure loses its milliseconds but keeps its minute. The 4000 steps end exactly at
  // local midnight and count for 30 April.
  expect(await readHealthPlatform(start, end)).toEqual({
    bloodPressure: [{ systolic: 120, diastolic: 80, remark: '', unit: 'mmHg', date: '2024-05-01T10:15:30.000Z' }],
    steps: [
      { stepsTaken: 4000, date: '2024-04-30T18:24:59.999Z' },
      { stepsTaken: 7000, date: '2024-05-01T18:24:59.999Z' },
    ],
    source: 'healthConnect',
    pastDate: start,
    currentDate: expect.any(String),
  });
});
