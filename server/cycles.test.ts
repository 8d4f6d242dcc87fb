import type { PeriodTrackerRecord } from '@/services/records';
import { beginPeriod, cyclesOf } from './cycles';
import type { NotedCycles } from './cycles';
import { newPerson } from './people';
import { signedIn, testServer } from './testing';

const server = testServer();
const lila = '9000000225';

const told = (cycles: Partial<NotedCycles>, day: string, today = day) =>
  cyclesOf(
    newPerson({
      profile: { id: 'one', email: 'one@tavo.example' },
      cycles: { periods: [{ start: '2026-03-05' }], cycleLength: 28, periodLasts: 5, ...cycles },
    }),
    day,
    today,
  );

it.each<[string, number, string | null, string | null, string | null]>([
  ['2026-03-05', 28, '2026-03-19', '2026-03-14', '2026-03-20'],
  ['2026-03-05', 18, '2026-03-09', '2026-03-05', '2026-03-10'],
  ['2026-03-05', 15, '2026-03-06', '2026-03-05', '2026-03-07'],
  ['2026-03-05', 14, null, null, null],
  ['2026-12-20', 28, '2027-01-03', '2026-12-29', '2027-01-04'],
  ['2028-02-20', 28, '2028-03-05', '2028-02-29', '2028-03-06'],
])('from %s a cycle of %i days has its ovulation on %s', (start, cycleLength, ovulationDate, from, to) => {
  expect(told({ periods: [{ start }], cycleLength }, start).currentPeriodCycle).toMatchObject({
    ovulationDate,
    fertileWindowStartDate: from,
    fertileWindowEndDate: to,
  });
});

it("tells a cycle's true length once the next one has begun, over a change of the clocks too", () => {
  const periods = [{ start: '2026-03-05', end: '2026-03-08' }, { start: '2026-04-04' }];
  expect(told({ periods }, '2026-04-06')).toMatchObject({
    pastPeriodCycles: [
      { periodEndDate: '2026-03-08', isActualPeriodEndDate: true, cycleLength: 30, isActualCycleLength: true },
    ],
    currentPeriodCycle: { periodEndDate: '2026-04-08', isActualPeriodEndDate: false, isActualCycleLength: false },
  });
});

it('a period without an end is over when the next one begins', () => {
  const periods = [{ start: '2026-03-05' }, { start: '2026-03-07' }, { start: '2026-03-08' }];
  expect(told({ periods }, '2026-03-08').pastPeriodCycles).toMatchObject([
    { periodEndDate: '2026-03-06' },
    { periodEndDate: '2026-03-07' },
  ]);
});

it.each([
  ['2026-03-04', ['2026-03-04']],
  ['2026-02-28', ['2026-02-28']],
  ['2026-02-27', ['2026-02-27', '2026-03-05']],
])('a start on %s moves the one that follows within its bleeding', (start, starts) => {
  const cycles = { periods: [{ start: '2026-03-05' }], cycleLength: 28, periodLasts: 5 };
  beginPeriod(cycles, start);
  expect(cycles.periods.map((one) => one.start)).toEqual(starts);
});

it.each(['2026-03-10', '2026-09-21', '2031-05-30'])('knows what comes after %s', (day) => {
  const { currentPeriodCycle, futurePeriodCycles } = told({}, day, '2026-03-10');
  expect(currentPeriodCycle?.periodStartDate && currentPeriodCycle.periodStartDate <= day).toBe(true);
  expect(futurePeriodCycles?.[0]?.periodStartDate?.localeCompare(day)).toBe(1);
  expect([...(futurePeriodCycles ?? [])].pop()?.periodStartDate?.localeCompare('2027-03-10')).toBe(1);
});

/** It is two in the morning of 5 March in India, and the afternoon of the 4th in New York. */
async function asLila(zone: string) {
  const ask = await signedIn(server.app, lila, zone);
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-03-04T20:30:00Z'));
  const send = (method: 'GET' | 'POST' | 'PATCH' | 'DELETE' | 'PUT', path: string, payload?: object) =>
    ask({ method, url: `/pcos/${path}`, payload });
  const setUp = (periodStartDate: string, lengths = {}) =>
    send('POST', 'save/lastperioddata', {
      participantId: 'participant-lila',
      periodStartDate,
      cycleLength: 28,
      periodLasts: 5,
      ...lengths,
    });
  return { ask, send, setUp };
}
afterEach(() => jest.restoreAllMocks());

it.each([
  ['Asia/Kolkata', 200],
  ['America/New_York', 400],
])('goes by the day in %s', async (zone, status) => {
  const { send, setUp } = await asLila(zone);
  expect((await setUp('2026-03-05')).statusCode).toBe(status);
  expect((await send('POST', 'save/cycledata/periodstart/participant-lila/2026-03-05')).statusCode).toBe(status);
});

it('refuses what can be no cycle, and goes on answering', async () => {
  const { send, setUp } = await asLila('Asia/Kolkata');
  for (const start of ['', 'yesterday', '2026-02-30', '2026-13-01', '2026-03-06', '1026-03-01']) {
    expect([start, (await setUp(start)).statusCode]).toEqual([start, 400]);
  }
  expect((await setUp('2026-02-01', { cycleLength: 5 })).statusCode).toBe(400);
  expect((await setUp('2026-02-01', { cycleLength: 6 })).statusCode).toBe(200);
  await setUp('2026-02-01');
  const path = (change: string, value: string) => `${change}/participant-lila/${value}`;
  const statuses = [
    send('POST', path('save/cycledata/periodstart', '2026-02-03')),
    send('POST', path('save/cycledata/periodstart', 'x')),
    send('PATCH', path('update/cycledata/periodend', '2026-03-06')),
    send('PATCH', path('update/cycledata/periodend', '2026-01-31')),
    send('PATCH', path('update/cycledata/periodend', '2026-03-01')),
    send('PATCH', path('update/cycledata/periodend', '2026-02-28')),
    send('PATCH', path('replace/cycledata/cyclelength', '5')),
    send('PATCH', path('replace/cycledata/cyclelength', '6')),
    send('GET', path('get/cycledata', '9999-12-31')),
    send('GET', path('get/cycledata', '2026-03-05')),
  ].map(async (reply) => (await reply).statusCode);
  expect(await Promise.all(statuses)).toEqual([400, 400, 400, 404, 400, 200, 400, 200, 400, 200]);
});

it('has one log a day, which keeps its name and what the app does not know', async () => {
  const { send } = await asLila('Asia/Kolkata');
  const day = 'get/datewisehealthdata/participant-lila/2026-03-04';
  expect(await send('GET', day)).toMatchObject({ statusCode: 200, body: '' });
  const log = { participantId: 'participant-lila', selectedDate: '2026-03-04', temperature: 36.6 };
  const first = (await send('PUT', 'saveorupdate/datewisehealthdata', log)).json<{ id: string }>();
  await send('PUT', 'saveorupdate/datewisehealthdata', { ...log, feelings: 'Fine' });
  const kept = { ...log, feelings: 'Fine', id: first.id, partnerShortCode: 'QV' };
  expect((await send('GET', day)).json()).toEqual(kept);
  const until = async (last: string) =>
    (await send('GET', `get/datewisehealthdata/participant-lila/2026-03-01/${last}`)).json<object[]>();
  expect([await until('2026-03-03'), await until('2026-03-04')]).toEqual([[], [kept]]);
});

it('calls somebody set up as long as there is an entry, and tells cycles to nobody else', async () => {
  const { ask, send, setUp } = await asLila('Asia/Kolkata');
  const isOnboarded = async () =>
    (await ask({ url: '/microservice_v3/dashboard/v10/participant-lila' })).json<{ pcosResponse: object }>()
      .pcosResponse;
  expect(await isOnboarded()).toMatchObject({ isOnboarded: false });
  await setUp('2026-03-01');
  expect(await isOnboarded()).toMatchObject({ isOnboarded: true });
  await send('DELETE', 'delete/cycledata/participant-lila/2026-03-01');
  expect(await isOnboarded()).toMatchObject({ isOnboarded: false });
  expect((await send('GET', 'get/cycledata/participant-lila/2026-03-01')).json<PeriodTrackerRecord>()).toMatchObject({
    pastPeriodCycles: [],
    currentPeriodCycle: null,
    futurePeriodCycles: [],
  });
  jest.restoreAllMocks();
  const ownCoach = await signedIn(server.app, '9000000101');
  expect((await ownCoach({ url: '/pcos/get/cycledata/participant-lila/2026-03-01' })).statusCode).toBe(403);
});
