import { sendLog } from '../errorLog';
import {
  getDailyPentagon,
  getDailyProgressTrackerData,
  getEODData,
  getHealthDataBasedonCount,
  getYearlyKpiData,
} from './progress';

jest.mock('../errorLog', () => ({ sendLog: jest.fn(), logErrorToConsole: jest.fn() }));

const fetched = jest.spyOn(global, 'fetch');
const answer = (status: number, body: unknown) =>
  fetched.mockResolvedValueOnce(new Response(JSON.stringify(body), { status }));
const asked = () => String(fetched.mock.lastCall?.[0]).split('/data_capture_v2/')[1];

const goals = { DietGoalCal: 1800, FitnessGoal: 8000, WeightGoal: 60 };
const question = { email: 'asha@tavo.example', goals, date: new Date(2024, 2, 10, 15) };

beforeEach(() => {
  fetched.mockReset().mockRejectedValue(new TypeError('Failed to fetch'));
  jest.mocked(sendLog).mockClear();
});

test('a day is asked for from midnight to midnight of the day itself', async () => {
  answer(200, {});
  expect(await getDailyPentagon(question)).toMatchObject({ ok: true, body: { SleepPercentage: 0 } });
  const [start, end] = [new Date(2024, 2, 10).getTime(), new Date(2024, 2, 11).getTime() - 1];
  expect(asked()).toBe(`progress/asha@tavo.example/${start}/${end}`);
});

test('a year is asked for by its number, the newest readings by their count', async () => {
  await getYearlyKpiData(question);
  expect(asked()).toBe('yearlyData/asha@tavo.example/2024');
  await getHealthDataBasedonCount('asha@tavo.example', 2, 'BODY_WEIGHT');
  expect(asked()).toBe('data/asha@tavo.example/-1/-1/2/BODY_WEIGHT');
});

test.each([
  ['a refusal', () => answer(500, { steps: [{ time: 1, stepsTaken: 500 }] })],
  ['a body of another kind', () => answer(200, ['nothing'])],
  ['a lost connection', () => undefined],
])('%s is never taken for an idle day', async (_, next) => {
  for (const load of [getDailyProgressTrackerData, getEODData, getDailyPentagon]) {
    next();
    expect((await load(question)).ok).toBe(false);
  }
  expect(sendLog).toHaveBeenCalledTimes(3);
  expect(sendLog).toHaveBeenCalledWith('get progress tracker data Api Error', { error: expect.any(String) });
});
