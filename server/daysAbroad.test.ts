import type { InjectOptions } from 'fastify';
import { calculateDailyData } from '@/domain/day/daySummary';
import { dayOfOwner } from '@/domain/day/lifePlanDay';
import type { DayMedication, EnteredFoodItem, LifePlan, ProgressRecord } from '@/services/records';
import { dateIn, markInstant, timeIn } from './days';
import { people, signedIn, testServer } from './testing';

/** People whose phones show different dates: a participant who travels, and her coach in India. */

const at = (time: string) =>
  jest.useFakeTimers({ now: Date.parse(time), doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] });
// Grace's evening is Meera's next morning.
beforeEach(() => at('2026-12-28T22:40:00-05:00'));
afterEach(() => jest.useRealTimers());
const server = testServer();

type Ask = Awaited<ReturnType<typeof signedIn>>;
const offsets = { 'America/New_York': '-05:00', 'Europe/London': '+00:00', 'Asia/Kolkata': '+05:30' };
type Zone = keyof typeof offsets;
/** Grace, whose phone has just been heard from there. */
async function graceIn(zone: Zone) {
  const ask = await signedIn(server.app, '9000000205', zone);
  await ask({ url: '/microservice_v3/pra_v2/grace@tavo.example' });
  return ask;
}
const meera = () => signedIn(server.app, people.coach);

/** From midnight to midnight by the clocks of whoever asks. */
function dayOf(date: string, zone: Zone) {
  const start = Date.parse(`${date}T00:00:00${offsets[zone]}`);
  return `${start}/${start + 86_399_999}`;
}
const progress = async (ask: Ask, date: string, zone: Zone) =>
  (await ask({ url: `/data_capture_v2/progress/grace@tavo.example/${dayOf(date, zone)}` })).json<ProgressRecord>();

const medication = (method: 'POST' | 'PUT', medicine: object): InjectOptions => ({
  method,
  url: `/microservice_v3/${method === 'PUT' ? 'v3/medication' : 'v2/medication/'}`,
  payload: { email: 'grace@tavo.example', medication: method === 'PUT' ? medicine : [medicine] },
});
const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const metformin = { drugId: 'metformin', drugName: 'Metformin', drugMeasure: '850', days };
const twice = { ...metformin, timings: ['After breakfast', 'After dinner'] };
const dosesOn = async (ask: Ask, date: string, name = 'Metformin') =>
  (await ask({ url: `/microservice_v3/v1/rxRegime/participant-grace/${date}` }))
    .json<DayMedication[]>()
    .filter(({ drugName }) => drugName === name);
const described = (doses: DayMedication[]) =>
  doses.map(({ drugMeasure, time }) => `${drugMeasure} at ${time?.slice(11, 16)}`);

describe('medicines that participant and coach plan while their phones show different dates', () => {
  test.each([['Grace first'], ['Meera first']])('a change that both make counts once: %s', async (order) => {
    const [grace, coach] = [await graceIn('America/New_York'), await meera()];
    const before = described(await dosesOn(grace, '2026-12-27'));
    const score = async () =>
      calculateDailyData(await progress(grace, '2026-12-27', 'America/New_York'), { DietGoalCal: 1, FitnessGoal: 1 });
    const { MedicationPercentage } = await score();
    // Whoever looks, and from wherever: the plan's day is Grace's own.
    await coach({ url: '/microservice_v3/pra_v2/grace@tavo.example' });
    for (const ask of order === 'Grace first' ? [grace, coach] : [coach, grace]) {
      expect((await ask(medication('PUT', twice))).statusCode).toBe(200);
    }
    for (const date of ['2026-12-28', '2026-12-29', '2027-01-03']) {
      expect(described(await dosesOn(grace, date))).toEqual(['850 at 09:00', '850 at 20:30']);
    }
    expect(described(await dosesOn(grace, '2026-12-27'))).toEqual(before);
    expect((await score()).MedicationPercentage).toBe(MedicationPercentage);
    // Nothing is missed on a day that has yet to begin for her.
    expect((await progress(coach, '2026-12-29', 'Asia/Kolkata')).medication).toHaveLength(0);
  });

  it('one that is changed by one and deleted by the other is gone, and one that both add stands once', async () => {
    const [grace, coach] = [await graceIn('America/New_York'), await meera()];
    await coach(medication('PUT', twice));
    const url = '/microservice_v3/v2/medication/grace@tavo.example';
    const mistaken = { drugName: 'Pioglitazone', drugMeasure: '40', days, timings: ['After dinner'] };
    await coach(medication('POST', mistaken));
    for (const drugName of ['Metformin', 'Pioglitazone']) {
      const doses = await dosesOn(grace, '2026-12-28', drugName);
      expect(doses).not.toEqual([]);
      for (const dose of doses) await grace({ method: 'DELETE', url, payload: [dose] });
      expect(await dosesOn(coach, '2026-12-29', drugName)).toEqual([]);
    }
    // Nor are they missed when a page that lay open still says so.
    const time = '2026-12-28T20:30:00+00:00';
    const missed = { type: 'selfmedication', time: '2026-12-28T22:40:00-05:00' };
    const marks = ['Metformin', 'Pioglitazone'].map((drugName) => ({ drugName, time, status: 'Ignored' }));
    await grace({
      method: 'PUT',
      url: '/microservice_v3/v2/endofdaystatus',
      payload: { email: 'grace@tavo.example', ...missed, medication: marks },
    });
    const { medication: told } = await progress(grace, '2026-12-28', 'America/New_York');
    expect(told?.filter(({ drugName = '' }) => ['Metformin', 'Pioglitazone'].includes(drugName))).toEqual([]);

    const another = { drugName: 'Glimepiride', drugMeasure: '2', days, timings: ['Before breakfast'] };
    const answers = [await coach(medication('POST', another)), await grace(medication('POST', another))];
    expect(answers.map(({ statusCode }) => statusCode)).toEqual([200, 406]);
    // That morning was over when it was added, and nothing of it was missed.
    expect((await progress(grace, '2026-12-28', 'America/New_York')).medication).not.toContainEqual(
      expect.objectContaining({ drugName: 'Glimepiride' }),
    );
    jest.setSystemTime(Date.parse('2026-12-29T22:40:00-05:00'));
    expect((await progress(grace, '2026-12-29', 'America/New_York')).medication).toContainEqual(
      expect.objectContaining({ drugName: 'Glimepiride' }),
    );
    expect(await dosesOn(grace, '2026-12-29', 'Glimepiride')).toHaveLength(1);
  });

  it('whoever has flown west can still change what began on the day that they live again', async () => {
    const inIndia = await graceIn('Asia/Kolkata');
    await inIndia(medication('PUT', twice));
    const inNewYork = await graceIn('America/New_York');
    await inNewYork(medication('PUT', { ...twice, drugMeasure: '1000' }));
    expect(described(await dosesOn(inNewYork, '2026-12-29'))).toEqual(['1000 at 09:00', '1000 at 20:30']);
  });
});

/** Ticks one dose of Metformin. */
const take = (ask: Ask, time: string) =>
  ask({
    method: 'PUT',
    url: '/microservice_v3/v2/endofdaystatus',
    payload: {
      email: 'grace@tavo.example',
      type: 'selfmedication',
      time,
      medication: [{ drugName: 'Metformin', time, status: 'Taken' }],
    },
  });
/** What has become of a day's doses of Metformin, in the order of time. */
async function marksOn(ask: Ask, date: string) {
  const { medication: doses } = await progress(ask, date, 'America/New_York');
  return doses
    ?.filter(({ drugName }) => drugName === 'Metformin')
    .sort((one, other) => String(one.time).localeCompare(String(other.time)))
    .map(({ adherence }) => (adherence ? 'taken' : 'open'))
    .join(', ');
}

test.each([
  [['After lunch', 'Before dinner'], 'taken, open'],
  [['Before dinner'], 'taken'],
  [['After breakfast', 'Before dinner'], 'taken, open'],
  // Nobody has missed what was added when its time had passed.
  [['Before breakfast', 'After lunch', 'After dinner'], 'taken, open'],
])(
  'a dose that was taken in the morning isn’t asked for again once the medicine moves to %j',
  async (timings, marks) => {
    const time = '2026-12-29T09:00:00+00:00';
    const tick = (ask: Ask) => take(ask, time);
    const move = (ask: Ask) => ask(medication('PUT', { ...metformin, timings }));
    const moveToNoon = (ask: Ask) =>
      ask(medication('PUT', { ...metformin, timings: ['On empty stomach', 'Before lunch'] }));
    const moveElsewhere = (ask: Ask) =>
      ask(medication('PUT', { ...metformin, timings: ['Before breakfast', 'After dinner'] }));
    /** A page that has been opened since saves what it shows. */
    const saveAnew = async (ask: Ask) => {
      const { medication: marks = [] } = await progress(ask, '2026-12-29', 'America/New_York');
      const isTaken = ({ time = '' }: DayMedication) =>
        marks?.some((mark) => mark.adherence && mark.drugName === 'Metformin' && mark.time === markInstant(time));
      await take(ask, String((await dosesOn(ask, '2026-12-29')).find(isTaken)?.time));
    };
    // Her page may still show the old time while the coach moves the medicine.
    for (const steps of [
      [tick, move],
      [move, tick],
      // What is saved a second time, since the first answer got lost, changes nothing more.
      [move, move, tick],
      [move, tick, tick],
      [tick, move, saveAnew, tick],
      [moveToNoon, move, tick],
      [tick, moveElsewhere, move],
    ]) {
      jest.setSystemTime(Date.parse('2026-12-28T22:40:00-05:00'));
      await server.app.inject({ method: 'POST', url: '/test/reset' });
      const grace = await graceIn('America/New_York');
      jest.setSystemTime(Date.parse('2026-12-29T22:40:00-05:00'));
      for (const step of steps) await step(grace);
      expect(await marksOn(grace, '2026-12-29')).toBe(marks);
    }
  },
);

it('a dose that stays is still asked for when the one that was taken beside it goes', async () => {
  const grace = await graceIn('America/New_York');
  jest.setSystemTime(Date.parse('2026-12-29T22:40:00-05:00'));
  await grace(medication('PUT', twice));
  await take(grace, '2026-12-29T09:00:00+00:00');
  await grace(medication('PUT', { ...twice, timings: ['After dinner'] }));
  expect(await marksOn(grace, '2026-12-29')).toBe('taken, open');
});

describe('what belongs to a day', () => {
  const save = (ask: Ask, type: string, section: object) =>
    ask({
      method: 'PUT',
      url: '/microservice_v3/v2/endofdaystatus',
      payload: { email: 'grace@tavo.example', type, ...section },
    });
  const guava = (insertedFor: string, quantity = 1) => ({
    userId: 'participant-grace',
    dietGroup: 'Dinner',
    dietObjectId: 'dish-guava',
    insertedFor,
    dietTime: insertedFor,
    quantity,
  });
  const log = async (ask: Ask, insertedFor: string, quantity?: number) =>
    expect(
      (await ask({ method: 'POST', url: '/diet_v2/v2/user', payload: [guava(insertedFor, quantity)] })).statusCode,
    ).toBe(200);
  /** What was logged at dinner of guava and by photo, by the clocks of whoever asks. */
  const eaten = async (ask: Ask, date: string, zone: Zone) =>
    (await ask({ url: `/diet_v2/user/data/v2/participant-grace/${dayOf(date, zone)}` }))
      .json<EnteredFoodItem[]>()
      .filter(({ dietGroup, dietObject }) => dietGroup === 'Dinner' && (!dietObject || dietObject.id === 'dish-guava'));

  it('stays on its date after a flight', async () => {
    const inLondon = await graceIn('Europe/London');
    await save(inLondon, 'steps', { time: '2026-12-24T20:00:00Z', stepsTaken: 7100 });
    await save(inLondon, 'sleep', {
      time: '2026-12-24T20:00:00Z',
      sleepData: { bedTime: '2026-12-24T22:00:00Z', wakeupTime: '2026-12-25T04:40:00Z' },
    });
    await log(inLondon, '2026-12-25T20:00:00Z');

    const inIndia = await graceIn('Asia/Kolkata');
    await save(inIndia, 'steps', { time: '2026-12-25T00:00:00+05:30', stepsTaken: 8200 });
    await save(inIndia, 'sleep', {
      time: '2026-12-26T08:00:00+05:30',
      sleepData: { bedTime: '2026-12-25T22:00:00+05:30', wakeupTime: '2026-12-26T05:00:00+05:30' },
    });
    await log(inIndia, '2026-12-26T20:00:00+05:30');

    const figures = async (date: string) => {
      const { steps, sleepData } = await progress(inIndia, date, 'Asia/Kolkata');
      const meals = await eaten(inIndia, date, 'Asia/Kolkata');
      return [steps?.map(({ stepsTaken }) => stepsTaken), sleepData?.map(({ wakeupTime }) => wakeupTime), meals.length];
    };
    expect(await figures('2026-12-24')).toEqual([[7100], expect.any(Array), 0]);
    expect(await figures('2026-12-25')).toEqual([[8200], ['2026-12-24T23:10:00.000Z'], 1]);
    expect(await figures('2026-12-26')).toEqual([expect.any(Array), ['2026-12-26T05:00:00+05:30'], 1]);
  });

  it('a coach in India logs and corrects the dinner that somebody in New York has in the evening there', async () => {
    const [grace, coach] = [await graceIn('America/New_York'), await meera()];
    const calories = async (ask: Ask, zone: Zone) =>
      (await progress(ask, '2026-12-27', zone)).calories?.map((day) => day.calories);
    const without = await calories(grace, 'America/New_York');
    await log(coach, '2026-12-27T19:30:00+05:30');
    const [logged] = await eaten(coach, '2026-12-27', 'Asia/Kolkata');
    expect(logged).toMatchObject({ insertedFor: '2026-12-27T14:00:00.000Z', quantity: 1 });
    await coach({ method: 'PUT', url: `/diet_v2/user/v2/${logged?.id}`, payload: guava(logged!.insertedFor!, 2) });
    expect(await eaten(grace, '2026-12-27', 'America/New_York')).toMatchObject([
      { id: logged?.id, insertedFor: '2026-12-28T00:30:00.000Z', quantity: 2 },
    ]);
    expect(await calories(grace, 'America/New_York')).not.toEqual(without);
    expect(await calories(coach, 'Asia/Kolkata')).toEqual(await calories(grace, 'America/New_York'));
  });

  it('a coach learns from the plan which day the participant lives, and what is logged for a day stands there', async () => {
    const [grace, coach] = [await graceIn('America/New_York'), await meera()];
    const plan = (await coach({ url: '/microservice_v3/pra_v2/grace@tavo.example' })).json<LifePlan>();
    const day = dayOfOwner(plan.lifePlanRequests, new Date());
    expect(day.getDate()).toBe(28);
    await log(coach, '2026-12-28T19:30:00+05:30');
    const { dietObjectId: _, ...meal } = guava('2026-12-28T19:30:00+05:30');
    const photo = { ...meal, dietObjectId: null, description: 'Soup', additionalComment: '', imageUrl: '/soup.png' };
    await coach({ method: 'POST', url: '/diet_v2/v2/user/suggestion/imagebase/', payload: photo });
    const evening = { insertedFor: '2026-12-29T00:30:00.000Z', dietTime: '2026-12-29T00:30:00.000Z' };
    expect(await eaten(grace, '2026-12-28', 'America/New_York')).toMatchObject([evening, evening]);
    expect(await eaten(coach, '2026-12-28', 'Asia/Kolkata')).toHaveLength(2);
    // A later day that was chosen is meant, also while it is the evening before for her.
    await log(coach, '2026-12-29T08:30:00+05:30');
    expect(await eaten(grace, '2026-12-29', 'America/New_York')).toHaveLength(1);
  });
});

test.each([
  ['a phone that names no zone', ''],
  ['a phone that names one that there isn’t', 'Mars/Olympus_Mons'],
])('%s leaves the participant where they were last heard from', async (_, zone) => {
  const grace = await graceIn('America/New_York');
  await grace({ url: '/microservice_v3/pra_v2/grace@tavo.example', headers: { 'time-zone': zone } });
  await (
    await meera()
  )(medication('PUT', twice));
  expect(described(await dosesOn(grace, '2026-12-28'))).toContain('850 at 09:00');
});

// Where clocks are put forward at midnight, there is no such hour.
test.each([
  ['America/Havana', '2026-03-08'],
  ['Asia/Beirut', '2026-03-29'],
  ['America/New_York', '2026-11-01'],
])('the day begins on its own date in %s on %s', (zone, date) =>
  expect(dateIn(zone, Date.parse(timeIn(zone, date, '00:00')))).toBe(date),
);
