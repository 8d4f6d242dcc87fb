import { calculateYearlyyKpi } from '@/domain/readings/vitalSeries';
import type { ProgressRecord, KpiReadingsReply, YearlyKpiReply } from '@/services/records';
import { people, signedIn, testServer } from './testing';

const server = testServer();
type Ask = Awaited<ReturnType<typeof signedIn>>;

const asha = () => signedIn(server.app, people.asha);
const send = (ask: Ask, readings: object) =>
  ask({
    method: 'POST',
    url: '/data_capture_v2/devicecapture',
    payload: { participantId: 'participant-asha', ...readings },
  });
/** Of a day long before everything that the demo people did. */
const on = async <Body>(ask: Ask, kind: 'data' | 'progress', date: string) => {
  const [start, end] = ['00:00:00.000', '23:59:59.999'].map((clock) => Date.parse(`${date}T${clock}+05:30`));
  const all = kind === 'data' ? '/0/ALL' : '';
  return (await ask({ url: `/data_capture_v2/${kind}/asha@tavo.example/${start}/${end}${all}` })).json<Body>();
};

it('keeps the weight and the body fat that a scale dates alike, however often they are sent', async () => {
  const ask = await asha();
  const date = '2024-03-05T01:30:00.000Z';
  for (let time = 0; time < 2; time++) {
    await send(ask, { bodyWeight: [{ date, reading: '71.5' }], bodyFatPercentage: [{ date, reading: 31 }] });
  }
  const { bodyWeightList } = await on<KpiReadingsReply>(ask, 'data', '2024-03-05');
  expect(bodyWeightList?.map(({ reading, bodyFat }) => [reading, bodyFat])).toEqual([
    [71.5, undefined],
    [null, 31],
  ]);
});

it('names all sources of a month in its year, wherever its first value is from', async () => {
  const ask = await asha();
  const bodyWeight = [{ date: '2024-03-05T01:30:00.000Z', reading: '71.5' }];
  const payload = { participantId: 'participant-asha', bodyWeight };
  await ask({ method: 'POST', url: '/data_capture_v2/devicecapture_v2/healthConnect', payload });
  const typed = {
    email: 'asha@tavo.example',
    deviceReading: { bodyWeight: { reading: '71', time: '2024-03-09T01:30:00.000Z' } },
  };
  await ask({ method: 'POST', url: '/data_capture_v2/dataCapture', payload: typed });
  const year = (await ask({ url: '/data_capture_v2/yearlyData/asha@tavo.example/2024' })).json<YearlyKpiReply>();
  const goals = { DietGoalCal: 1800, FitnessGoal: 8000, WeightGoal: 60 };
  expect(calculateYearlyyKpi(year, 2024, goals).weightSourceYearly).toBe('Health Connect, Manual');
});

it.each([
  ['bloodGlucoseTest', { reading: '9000000200' }, 'between 10 and 900 mg/dL'],
  ['bloodGlucoseTest', { reading: '5.6' }, 'between 10 and 900 mg/dL'],
  ['bodyWeight', { reading: '715' }, 'between 1 and 500 kg'],
  ['spO2', { reading: '970' }, 'between 20 and 100 %'],
  ['heartRate', { reading: '720' }, 'between 15 and 350 bpm'],
  ['bloodPressure', { systolic: '1200', diastolic: '80' }, 'between 20 and 300 mmHg'],
  ['bloodPressure', { systolic: '80', diastolic: '120' }, 'The systolic value must be the higher one'],
])('refuses a typed %s of %j with the reason', async (kind, typed, reason) => {
  const deviceReading = { [kind]: { testType: 'fasting', time: new Date().toISOString(), ...typed } };
  const payload = { email: 'asha@tavo.example', deviceReading };
  const refused = await (await asha())({ method: 'POST', url: '/data_capture_v2/dataCapture', payload });
  expect([refused.statusCode, refused.body]).toEqual([400, expect.stringContaining(reason)]);
});

it('keeps what a health platform has collected beside a mistyped value', async () => {
  const ask = await asha();
  const glucose = (date: string, reading: number) => ({ date, testType: 'Random', reading });
  await send(ask, {
    bloodGlucose: [glucose('2024-03-07T04:00:00.000Z', 1200), glucose('2024-03-07T05:00:00.000Z', 118)],
  });
  const { bloodGlucoseList } = await on<KpiReadingsReply>(ask, 'data', '2024-03-07');
  expect(bloodGlucoseList?.map(({ reading }) => reading)).toEqual([118]);
});

it('leaves the sum of a day when the first minutes of the next one come under its date', async () => {
  const ask = await asha();
  const [evening, afterMidnight] = ['2024-03-05T14:00:00.000Z', '2024-03-05T18:28:00.000Z'];
  const next = '2024-03-06T04:00:00.000Z';
  const batch = (pastDate: string, ...sums: [date: string, sum: number][]) => ({
    pastDate,
    steps: sums.map(([date, stepsTaken]) => ({ date, stepsTaken })),
    bodyCalories: sums.map(([date, reading]) => ({ date, reading })),
  });
  await send(ask, batch('2024-03-04T18:30:00.000Z', [evening, 6000]));
  await send(ask, batch('2024-03-05T18:30:00.000Z', [afterMidnight, 12], [next, 900]));
  await send(ask, batch('2024-03-05T18:30:00.000Z', [afterMidnight, 12], [next, 800]));
  const sums = async (date: string) => {
    const { steps, burnCaloriesData } = await on<ProgressRecord>(ask, 'progress', date);
    return [steps?.map(({ stepsTaken }) => stepsTaken), burnCaloriesData?.map(({ reading }) => reading)];
  };
  expect(await sums('2024-03-05')).toEqual([[6000], [6000]]);
  expect(await sums('2024-03-06')).toEqual([[800], [800]]);
});

it.each([
  ['a health platform', { bloodGlucose: [{ testType: 'Random', reading: 120 }] }, 'devicecapture'],
  [
    'a sensor',
    { currentBloodGlucosevalue: 900, history: [{ participantId: 'participant-asha', rawValue: 900, date: 'today' }] },
    'nfc/tokenCapture',
  ],
])('refuses a reading of %s without a time, and still shows the year', async (_, payload, path) => {
  const ask = await asha();
  const sent = await ask({
    method: 'POST',
    url: `/data_capture_v2/${path}`,
    payload: { participantId: 'participant-asha', ...payload },
  });
  expect(sent.statusCode).toBe(400);
  const year = await ask({ url: `/data_capture_v2/yearlyData/asha@tavo.example/${new Date().getFullYear()}` });
  expect(year.json<YearlyKpiReply>().latestWeight).toBeGreaterThan(0);
});

it.each(['Mars/Base', ''])('answers a phone whose zone is "%s" by the clocks of India', async (zone) => {
  const ask = await signedIn(server.app, people.asha, zone);
  const [first] = (await ask({ url: '/diet_v2/v2/user/category/v2/asha@tavo.example' })).json<{ time: string }[]>();
  expect(first?.time).toMatch(/\+05:30$/);
});
