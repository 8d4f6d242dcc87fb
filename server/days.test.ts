/*
 * Tests through the server's routes how a day is put together from food, marks, sleep, steps,
 * weighings and medicines. Most tests sign in, save something and read the day back with
 * progressOf, so they check what an app would receive rather than what is stored. The clock is
 * faked before each test and stands at 18:00 UTC on DAY unless a test moves it. Times ending in
 * +00:00 in marks and doses are clock times of the person, while windows are real instants worked
 * out from an offset.
 */
import type { InjectOptions } from 'fastify';
import { storedMarks } from '@/domain/day/dayMarks';
import { calculateDailyData } from '@/domain/day/daySummary';
import type { ProgressRecord, KpiReadingsReply } from '@/services/records';
import { people, signedIn, testServer } from './testing';

/**
 * A Monday. The medicines planned for Mondays below depend on it.
 */
const DAY = '2026-12-21';

// The demo people's past ends on this day.
beforeEach(() =>
  jest.useFakeTimers({ now: Date.parse(`${DAY}T18:00:00Z`), doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] }),
);
// Also undoes the clock that some tests move with setSystemTime.
afterEach(() => jest.useRealTimers());
const server = testServer();

type Ask = Awaited<ReturnType<typeof signedIn>>;

/** From midnight to midnight where the person is. */
function windowOf(date: string, offset: string) {
  // At +05:30 the day starts at 18:30 UTC on the date before. The end is the last millisecond,
  // 86,400,000 − 1 later, which supposes a day of 24 hours.
  const start = Date.parse(`${date}T00:00:00${offset}`);
  return `${start}/${start + 86_399_999}`;
}

const progressOf = async (ask: Ask, name = 'asha', date = DAY, offset = '+05:30') =>
  (
    await ask({ url: `/data_capture_v2/progress/${name}@tavo.example/${windowOf(date, offset)}` })
  ).json<ProgressRecord>();

/**
 * The section is spread last and replaces the filler of the same name. Only `type` tells the
 * server which section is meant.
 */
const save = (ask: Ask, type: string, section: object, name = 'Asha') =>
  ask({
    method: 'PUT',
    url: '/microservice_v3/v2/endofdaystatus',
    // Every section goes along each time, the others with what the screen happened to show.
    payload: {
      email: `${name}@tavo.example`,
      type,
      time: `${DAY}T06:00:00Z`,
      medication: [],
      test: [],
      stepsTaken: 0,
      calories: 0,
      sleepData: { bedTime: `${DAY}T00:00:00Z`, wakeupTime: `${DAY}T01:00:00Z` },
      ...section,
    },
  });

it('counts logged food into the calories of its day, and takes it out again', async () => {
  const asha = await signedIn(server.app, people.asha);
  const calories = async () => Number((await progressOf(asha)).calories?.[0]?.calories ?? 0);
  // Meal, dish and time are the same at each call, so only the quantity differs between the
  // entries.
  const log = (quantity: number) =>
    asha({
      method: 'POST',
      url: '/diet_v2/v2/user',
      payload: [
        {
          userId: 'participant-asha',
          dietGroup: 'Lunch',
          dietObjectId: 'dish-oats-porridge',
          insertedFor: `${DAY}T07:30:00Z`,
          quantity,
        },
      ],
    });
  // The demo food already counts on this day, so the test compares with the earlier total instead
  // of a fixed number.
  const before = await calories();
  await log(1);
  await log(2);
  expect(await calories()).toBe(before + 300);
  // The weekly graph has its own route and must arrive at the same total for the day.
  const graph = await asha({ url: `/diet_v2/user/graphData/v2/participant-asha/weekly/${windowOf(DAY, '+05:30')}` });
  expect(graph.json()).toMatchObject({ totalData: [{ calories: { value: before + 300 } }] });
  // A quantity of 0 is how an entry is taken out, and the total has to return exactly to where it
  // began.
  await log(0);
  expect(await calories()).toBe(before);
});

it.each([
  ['Asia/Kolkata', '+05:30'],
  ['America/New_York', '-05:00'],
  ['Pacific/Auckland', '+13:00'],
])(
  'keeps marks five and a half hours behind their clock and gives them back with their day in %s',
  async (zone, offset) => {
    const asha = await signedIn(server.app, people.asha, zone);
    // The clock is what the person's watch shows, whatever the zone, although the text ends in
    // +00:00.
    const mark = (drugName: string, clock: string, status: string) => ({
      drugName,
      time: `${DAY}T${clock}:00+00:00`,
      status,
    });
    await save(asha, 'selfmedication', {
      medication: [mark('Aspirin', '00:30', 'Taken'), mark('Ramipril', '21:00', 'Taken')],
    });
    // Marks the same dose again: the later status must win, and Ramipril, which is not sent this
    // time, must keep its mark.
    await save(asha, 'selfmedication', { medication: [mark('Aspirin', '00:30', 'Ignored')] });
    // Carries a contrary mark for Aspirin in a save of steps. It must have no effect, or a stale
    // screen could overwrite a mark.
    await save(asha, 'steps', { medication: [mark('Aspirin', '00:30', 'Taken')], stepsTaken: 4000 });
    const { medication } = await progressOf(asha, 'asha', DAY, offset);
    // 00:30 less 5:30 is 19:00 on the 20th, and 21:00 less 5:30 is 15:30. In New York the window
    // only starts at 05:00 UTC on the 21st, yet the Aspirin mark has to come back with that day.
    expect(medication?.filter(({ drugName = '' }) => ['Aspirin', 'Ramipril'].includes(drugName))).toEqual([
      { drugName: 'Aspirin', time: '2026-12-20T19:00:00.000Z', adherence: false },
      { drugName: 'Ramipril', time: `${DAY}T15:30:00.000Z`, adherence: true },
    ]);
  },
);

it('counts the doses and tests that were planned, not only those that were marked', async () => {
  const asha = await signedIn(server.app, people.asha);
  await save(asha, 'selfmedication', {
    medication: [{ drugName: 'Metformin', time: `${DAY}T09:00:00+00:00`, status: 'Taken' }],
  });
  const record = await progressOf(asha);
  const goals = { DietGoalCal: 1600, FitnessGoal: 8000 };
  // One of three planned doses is taken, which gives 33.3 percent, and two of three tests are
  // done, which gives 66.7. Counting marked doses alone would give 100 percent for the medicines.
  expect(calculateDailyData(record, goals)).toMatchObject({
    MedicationLength: 3,
    MedicationPercentage: expect.closeTo(33.3, 1),
    SelfTestLength: 3,
    // Today's blood pressure has yet to be measured.
    SelfTestPercentage: expect.closeTo(66.7, 1),
  });
  // What nobody has marked or measured is neither done nor left out on the list of the day.
  expect(storedMarks(record)).toMatchObject({
    doses: [{ drugName: 'Metformin', status: 'Taken' }],
    tests: [{ testName: 'blood glucose' }, { testName: 'weight' }],
  });
  // The next day has not begun, so none of its doses is asked for yet.
  expect((await progressOf(asha, 'asha', '2026-12-22')).medication).toEqual([]);
});

// Both moments fall on another date abroad: 06:10 in India is 19:40 on the 20th in New York, and
// 23:10 in New York is 09:40 on the 22nd in India.
it.each([
  ['Asia/Kolkata', '06:10+05:30', 'America/New_York', '-05:00'],
  ['America/New_York', '23:10-05:00', 'Asia/Kolkata', '+05:30'],
])('takes a test as done on the day that was lived in %s when its value was entered', async (zone, clock, ...next) => {
  const asha = await signedIn(server.app, people.asha, zone);
  // A second session of the same person, in the other zone, does the reading.
  const [abroad, offset] = [await signedIn(server.app, people.asha, next[0]), next[1]];
  const time = Date.parse(`${DAY}T${clock}`);
  // Two days on, both days that are read have passed, and the value is sent long after the time it
  // carries. That time has to decide the day, not the moment of sending.
  jest.setSystemTime(time + 86_400_000 * 2);
  // Gives the blood pressure status of DAY and of the day after; undefined means neither done nor
  // left out.
  const outcomes = async () => {
    const days = await Promise.all([DAY, '2026-12-22'].map((date) => progressOf(abroad, 'asha', date, offset)));
    return days.map(({ tests }) => tests?.find(({ testName }) => testName === 'blood pressure')?.status);
  };
  expect(await outcomes()).toEqual([undefined, undefined]);
  const bloodPressure = { systolic: '128', diastolic: '82', time: new Date(time).toISOString() };
  const payload = { email: 'asha@tavo.example', deviceReading: { bloodPressure } };
  await asha({ method: 'POST', url: '/data_capture_v2/dataCapture', payload });
  expect(await outcomes()).toEqual([true, undefined]);
  // Unless somebody says otherwise.
  const test = [{ testName: 'blood pressure', time: `${DAY}T08:15:00+00:00`, status: 'Ignored' }];
  // A mark set by hand outweighs the measured value, so true turns into false.
  await save(asha, 'selftest', { test });
  expect(await outcomes()).toEqual([false, undefined]);
});

it.each([
  ['Asia/Kolkata', '+05:30'],
  ['America/New_York', '-05:00'],
])('asks at 08:05 for nothing that is planned later in %s', async (zone, offset) => {
  const asha = await signedIn(server.app, people.asha, zone);
  jest.setSystemTime(Date.parse(`${DAY}T08:05:00${offset}`));
  const { medication, tests } = await progressOf(asha, 'asha', DAY, offset);
  // Telmisartan is due at 08:00, five minutes earlier; the next dose is at 09:00.
  expect(medication?.map(({ drugName }) => drugName)).toEqual(['Telmisartan']);
  // Glucose at 07:00 and weight at 06:45 are due, while blood pressure follows at 08:15.
  expect(tests?.map(({ testName }) => testName)).toEqual(['blood glucose', 'weight']);
});

it('replaces the night that was shown, leaves the nap, and refuses a night that ends before it begins', async () => {
  const asha = await signedIn(server.app, people.asha);
  const period = (bedTime: string, wakeupTime: string) => ({ sleepData: { bedTime, wakeupTime } });
  const nap = period(`${DAY}T08:00:00.000Z`, `${DAY}T08:30:00.000Z`);
  const night = period('2026-12-20T17:00:00.000Z', `${DAY}T01:00:00.000Z`);
  await save(asha, 'sleep', night);
  // The nap arrives by the route for devices, not as the night of the day's screen, so replacing
  // the night must not touch it.
  await asha({
    method: 'POST',
    url: '/data_capture_v2/devicecapture_v2/manual',
    payload: {
      participantId: 'participant-asha',
      sleepData: [{ sleepTime: nap.sleepData.bedTime, wakeupTime: nap.sleepData.wakeupTime }],
    },
  });
  await save(asha, 'sleep', period('2026-12-20T18:00:00.000Z', `${DAY}T00:30:00.000Z`));
  // Bedtime at 02:00 with waking at 01:00 is refused, and the list below shows that it left
  // nothing behind.
  expect((await save(asha, 'sleep', period(`${DAY}T02:00:00Z`, `${DAY}T01:00:00Z`))).statusCode).toBe(400);
  const { sleepData } = await progressOf(asha);
  // The first night, from 17:00, is gone. Sorting keeps the test free of the order in which
  // periods are returned.
  expect(sleepData?.map(({ sleepTime }) => sleepTime).sort()).toEqual([
    '2026-12-20T18:00:00.000Z',
    `${DAY}T08:00:00.000Z`,
  ]);
});

it("counts a day's steps once, however often the phone sends them, and trusts the source that comes first", async () => {
  const kavya = await signedIn(server.app, people.withWatch);
  // 18:24:59.999 UTC is 23:54 at +05:30, so the steps still belong to DAY.
  const send = (stepsTaken: number) =>
    kavya({
      method: 'POST',
      url: '/data_capture_v2/devicecapture_v2/healthConnect',
      payload: { participantId: 'participant-kavya', steps: [{ stepsTaken, date: `${DAY}T18:24:59.999Z` }] },
    });
  const steps = async () => (await progressOf(kavya, 'kavya')).steps?.map(({ stepsTaken, src }) => [stepsTaken, src]);
  await save(kavya, 'steps', { stepsTaken: 9000 }, 'Kavya');
  expect(await steps()).toEqual([[9000, 'manual']]);
  await send(3000);
  await send(4100);
  // The second count replaces the first, or the sum would be 7100. The phone's figure also comes
  // before the larger one entered by hand.
  expect(await steps()).toEqual([[4100, 'healthConnect']]);
  // Puts entry by hand in first place and Health Connect in second.
  const userDeviceMapping = ['manual', 'Health Connect'].map((deviceName, place) => ({
    userId: 'participant-kavya',
    catName: 'fitness',
    deviceName,
    sequence: place + 1,
  }));
  await kavya({ method: 'POST', url: '/data_capture_v2/saveDevice', payload: { userDeviceMapping } });
  // The 9000 entered earlier return without being sent again, so the order of sources is applied
  // on reading and must not discard the other figure.
  expect(await steps()).toEqual([[9000, 'manual']]);
});

it("shows a weighing in the day's series and as the latest weight", async () => {
  const asha = await signedIn(server.app, people.asha);
  await asha({
    method: 'POST',
    url: '/data_capture_v2/participantMeasurements',
    payload: { participantId: 'participant-asha', weightInKg: 70.4, impedance: 500 },
  });
  // Takes the rest of the path, as the same route serves both a day's series and the latest value.
  const vitals = async (end: string) =>
    (await asha({ url: `/data_capture_v2/data/asha@tavo.example/${end}` })).json<KpiReadingsReply>();
  const today = (await vitals(`${windowOf(DAY, '+05:30')}/0/ALL`)).bodyWeightList ?? [];
  expect(today[0]).toMatchObject({ reading: 70.4 });
  // Has to be the very record that leads the day's series, and the only one.
  expect((await vitals('-1/-1/1/BODY_WEIGHT')).bodyWeightList).toEqual([today[0]]);
});

describe('medicines', () => {
  it('that are taken off the list are no longer missed', async () => {
    const asha = await signedIn(server.app, people.asha);
    const mark = (clock: string, status: string) => ({
      drugName: 'Metformin',
      time: `${DAY}T${clock}:00+00:00`,
      status,
    });
    await save(asha, 'selfmedication', { medication: [mark('09:00', 'Taken'), mark('20:30', 'Ignored')] });
    const outcomes = async () => (await progressOf(asha)).medication?.map(({ adherence }) => adherence);
    // The third dose of the day is unmarked and therefore undefined, not false.
    expect(await outcomes()).toEqual([true, false, undefined]);
    await asha({
      method: 'DELETE',
      url: '/microservice_v3/v2/medication/asha@tavo.example',
      payload: [{ drugId: 'metformin', time: `${DAY}T20:30:00+00:00` }],
    });
    // The mark goes with its dose: nothing counts as ignored any more, and two doses remain.
    expect(await outcomes()).toEqual([true, undefined]);
  });

  // Two slots on one weekday, so it makes two doses on a Monday and none on other days.
  const medicine = {
    drugName: 'Glimepiride',
    drugForm: 'Tablet',
    drugMeasure: '2',
    drugMeasureUnit: 'mg',
    timings: ['Before breakfast', 'Before Dinner'],
    days: ['Monday'],
  };
  // Only builds the request, so that Asha and her coach can both send it.
  const add = (medication: object[]): InjectOptions => ({
    method: 'POST',
    url: '/microservice_v3/v2/medication/',
    payload: { email: 'asha@tavo.example', medication },
  });
  // Keeps this one medicine, so the demo medicines of the day do not disturb the comparison.
  const dosesOn = async (ask: Ask, date: string) =>
    (await ask({ url: `/microservice_v3/v1/rxRegime/participant-asha/${date}T10:00:00+05:30` }))
      .json<{ drugName: string; drugId: string; drugMeasure: string; time: string }[]>()
      .filter(({ drugName }) => drugName === 'Glimepiride');

  it('become doses of the day and of the plan, by slot and weekday', async () => {
    const asha = await signedIn(server.app, people.asha);
    expect((await asha(add([medicine]))).statusCode).toBe(200);
    // The slot is already taken by this medicine. The different capitals in 'before dinner' must
    // not hide that.
    expect((await asha(add([{ ...medicine, timings: ['before dinner'] }]))).statusCode).toBe(406);
    const monday = await dosesOn(asha, DAY);
    expect(monday.map(({ time }) => time)).toEqual([`${DAY}T08:00:00+00:00`, `${DAY}T19:30:00+00:00`]);
    expect(await dosesOn(asha, '2026-12-22')).toEqual([]);

    // Sends back only the 08:00 dose; the one at 19:30 has to stay.
    await asha({
      method: 'DELETE',
      url: '/microservice_v3/v2/medication/asha@tavo.example',
      payload: monday.slice(0, 1),
    });
    const plan = (await asha({ url: '/microservice_v3/pra_v2/asha@tavo.example' })).json<{
      lifePlanRequests: { rxRegime: { drugName: string }[] };
    }>();
    // The plan names the fields differently: the form is drugType, the amount '2' is strength, and
    // the unit 'mg' is drugMeasure.
    expect(plan.lifePlanRequests.rxRegime.filter(({ drugName }) => drugName === 'Glimepiride')).toEqual([
      {
        drugName: 'Glimepiride',
        drugType: 'Tablet',
        strength: '2',
        drugMeasure: 'mg',
        time: `${DAY}T19:30:00+00:00`,
        day: 'Monday',
        scheduleDay: false,
      },
    ]);
  });

  it('change the lists of today and later, and leave those of the days before', async () => {
    const asha = await signedIn(server.app, people.asha);
    const listOn = async (date: string) => {
      const url = `/microservice_v3/v1/rxRegime/participant-asha/${date}`;
      return (await asha({ url })).json<{ drugId: string; drugName: string; drugMeasure: string; time: string }[]>();
    };
    // Shortens a dose to name, amount and the HH:mm of its time, as in 'Metformin 500 20:30'.
    const namesOn = async (date: string) =>
      (await listOn(date)).map(({ drugName, drugMeasure, time }) => `${drugName} ${drugMeasure} ${time.slice(11, 16)}`);
    // Yesterday's list is read before anything changes, to be compared afterwards.
    const [yesterday, before] = ['2026-12-20', await listOn('2026-12-20')];
    const listed = await namesOn(yesterday);
    expect(listed).toContain('Metformin 500 20:30');

    // These doses carry yesterday's date. Removing them must still work from today on and leave
    // yesterday alone.
    const doses = before.filter(({ drugName, time }) => drugName === 'Vitamin D3' || time.includes('T20:30'));
    const removed = await asha({
      method: 'DELETE',
      url: '/microservice_v3/v2/medication/asha@tavo.example',
      payload: doses,
    });
    expect(removed.statusCode).toBe(200);
    // Keeps the id of the demo medicine but takes the slots and the Monday from `medicine`, so one
    // daily dose becomes two on Mondays.
    const stronger = { ...medicine, drugId: 'telmisartan', drugName: 'Telmisartan', drugMeasure: '80' };
    await asha({
      method: 'PUT',
      url: '/microservice_v3/v3/medication',
      payload: { email: 'asha@tavo.example', medication: stronger },
    });
    await asha(add([medicine]));

    expect(await namesOn(yesterday)).toEqual(listed);
    expect((await namesOn(DAY)).sort()).toEqual([
      'Glimepiride 2 08:00',
      'Glimepiride 2 19:30',
      'Metformin 500 09:00',
      'Telmisartan 80 08:00',
      'Telmisartan 80 19:30',
    ]);
    // The 27th is a Sunday, so both Monday medicines are absent, and the removed doses must not
    // return.
    expect(await namesOn('2026-12-27')).toEqual(['Metformin 500 09:00']);
  });

  it('can be changed by the coach, and never get a dose at a time that nobody chose', async () => {
    const coach = await signedIn(server.app, people.coach);
    const [wrong, right] = [[{ ...medicine, timings: ['At noon'] }], [medicine]];
    // 'At noon' is not a known slot. The whole request is refused rather than given a guessed
    // time.
    expect((await coach(add(wrong))).statusCode).toBe(400);
    expect((await coach(add(right))).statusCode).toBe(200);
    // The first of two doses is enough, as its drugId stands for the whole medicine.
    const [dose] = await dosesOn(coach, DAY);
    const change = {
      email: 'asha@tavo.example',
      updatedBy: 'coach-meera',
      medication: { ...medicine, drugId: dose?.drugId, drugMeasure: '1', timings: ['After lunch'] },
    };
    expect((await coach({ method: 'PUT', url: '/microservice_v3/v3/medication', payload: change })).statusCode).toBe(
      200,
    );
    // The doses at 08:00 and 19:30 give way to a single one after lunch, with the new amount.
    expect((await dosesOn(coach, DAY)).map(({ drugMeasure, time }) => [drugMeasure, time])).toEqual([
      ['1', `${DAY}T13:30:00+00:00`],
    ]);
  });
});
