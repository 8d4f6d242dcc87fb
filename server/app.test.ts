/*
 * Sends whole requests to one server in memory and checks what later requests show of them. One
 * server serves all cases, and a request to /test/reset goes ahead of each. To act as somebody,
 * signedIn requests a code, reads it back through codeFor and trades it for a token, then returns
 * a function that sends requests with that token. The cases about saved data also hold the clock
 * at a fixed day, since their windows and doses depend on the date.
 */
import type { FastifyInstance, InjectOptions } from 'fastify';
import { buildServer } from './app';

/**
 * Set in beforeAll, so the helpers below can be called only from hooks and cases, not while the
 * file loads.
 */
let app: FastifyInstance;

beforeAll(async () => {
  app = await buildServer();
});
// The promise is returned so that a case starts only once the reset is through.
beforeEach(() => app.inject({ method: 'POST', url: '/test/reset' }));
afterAll(() => app.close());

/**
 * Several codes may have gone to one receiver, so the last one counts.
 */
const codeFor = async (to: string) => {
  const sent = (await app.inject('/test/messages')).json<{ to: string; code: string }[]>();
  return sent.filter((message) => message.to === to).at(-1)?.code ?? '';
};

async function signedIn(mobile: string) {
  // The server is given the number with 91 in front, while its messages are looked up without it.
  const mobileNumber = `91${mobile}`;
  await app.inject({ method: 'POST', url: '/register_v2/mobile/generateOtp', payload: { mobileNumber } });
  // The x-session header asks for the token in a reply header, which signing in otherwise leaves
  // out. The code is read while the payload is being built, after the request for it has been
  // awaited.
  const reply = await app.inject({
    method: 'POST',
    url: '/register_v2/mobile/verifyMobileAndLogin',
    headers: { 'x-session': 'bearer' },
    payload: { mobileNumber, otp: await codeFor(mobile) },
  });
  const headers = { authorization: `Bearer ${reply.headers['x-session-token']}`, 'time-zone': 'Asia/Kolkata' };
  // The headers come after the options and replace any that a case passes in.
  return (options: InjectOptions) => app.inject({ ...options, headers });
}

const ASHA = '9000000200';
const COACH = '9000000100';
const profile = (email: string): InjectOptions => ({ url: `/microservice_v3/profile/${email}` });

describe('who may see what', () => {
  it('answers nobody without a session', async () => {
    expect((await app.inject(profile('asha@tavo.example'))).statusCode).toBe(401);
    expect((await app.inject('/data_capture_v2/yearlyData/asha@tavo.example/2026')).statusCode).toBe(401);
  });

  it('lets a coach see the own participants, and a participant nobody else', async () => {
    const [asha, coach] = [await signedIn(ASHA), await signedIn(COACH)];
    const statuses = async (ask: typeof asha) =>
      Promise.all(
        ['ASHA@tavo.example', 'meera@tavo.example', 'isha@tavo.example', 'nobody@tavo.example'].map(
          async (email) => (await ask(profile(email))).statusCode,
        ),
      );
    expect(await statuses(asha)).toEqual([200, 401, 401, 401]);
    expect(await statuses(coach)).toEqual([200, 200, 401, 401]);
  });

  it('compares everybody whom a body names, in lists too', async () => {
    const asha = await signedIn(ASHA);
    const food = { dietGroup: 'Lunch', dietObjectId: 'dish-rice', insertedFor: new Date().toISOString(), quantity: 1 };
    // The first entry is asha's own and would pass, so only a check of the whole list finds the
    // other participant in the second.
    const payload = [
      { ...food, userId: 'participant-asha' },
      { ...food, userId: 'participant-isha' },
    ];
    expect((await asha({ method: 'POST', url: '/diet_v2/v2/user', payload })).statusCode).toBe(401);
  });

  it('takes a code once, from its receiver, and never a missing one', async () => {
    const ask = (otp: unknown, mobileNumber = `91${ASHA}`) =>
      app.inject({ method: 'POST', url: '/register_v2/mobile/verifyMobileAndLogin', payload: { mobileNumber, otp } });
    expect((await ask(null)).json()).toEqual({ message: 'Invalid OTP' });
    await app.inject({ method: 'POST', url: '/register_v2/mobile/generateOtp', payload: { mobileNumber: `91${ASHA}` } });
    const code = await codeFor(ASHA);
    // The right code from the wrong number fails without being used up, or the next try couldn't
    // succeed.
    expect((await ask(code, `91${COACH}`)).json()).toEqual({ message: 'Invalid OTP' });
    const accepted = await ask(code);
    expect(accepted.json()).toEqual({ data: { email: 'asha@tavo.example' } });
    expect(accepted.headers['set-cookie']).toMatch(/HttpOnly; SameSite=Lax/);
    expect(accepted.headers['x-session-token']).toBeUndefined();
    expect((await ask(code)).json()).toEqual({ message: 'Invalid OTP' });
  });

  it('gives up a code after a few wrong guesses', async () => {
    const url = '/register_v2/validateOtp';
    await app.inject('/register_v2/generateOtp?email=asha@tavo.example');
    const ask = (otp: string) => app.inject({ method: 'POST', url, payload: { email: 'asha@tavo.example', password: 'new', otp } });
    // Each guess is awaited before the next, so all five are counted by the time the right code is
    // tried.
    for (let guess = 0; guess < 5; guess++) expect((await ask('1')).statusCode).toBe(503);
    expect((await ask(await codeFor('asha@tavo.example'))).statusCode).toBe(503);
  });

  it('ends a session', async () => {
    const asha = await signedIn(ASHA);
    await asha({ method: 'DELETE', url: '/session' });
    // The client still sends its old token after signing out, so the 401 shows that the server has
    // dropped the session.
    expect((await asha(profile('asha@tavo.example'))).statusCode).toBe(401);
  });

  it('refuses an identity token that it has not signed, and a sign-in link the second time', async () => {
    const forged = `e30.${Buffer.from('{"email":"asha@tavo.example","aud":"google"}').toString('base64url')}.`;
    const open = { method: 'POST', url: '/session', payload: { provider: 'google', identityToken: forged } } as const;
    expect((await app.inject(open)).statusCode).toBe(403);

    const made = await app.inject({ method: 'POST', url: '/test/sign-in-link', payload: { email: 'asha@tavo.example' } });
    // The reply already has the shape that this address expects, so it is passed on whole. The
    // link works for the first request and gets 400 for the second.
    const follow = { method: 'POST', url: '/appuser/decryptPayload', payload: made.json<object>() } as const;
    expect((await app.inject(follow)).json()).toEqual({ email: 'asha@tavo.example' });
    expect((await app.inject(follow)).statusCode).toBe(400);
  });
});

describe('what one request saves, the next one shows', () => {
  const day = '2026-12-21';
  // Midnight at +05:30 is 18:30 UTC on 20 December. Adding 86,399,999 milliseconds, a day less
  // one, ends the window just before the next local midnight.
  const start = Date.parse(`${day}T00:00:00+05:30`);
  const window = `${start}/${start + 86_399_999}`;
  const progress: InjectOptions = { url: `/data_capture_v2/progress/asha@tavo.example/${window}` };

  // The clock stands at 18:00 UTC, which is 23:30 in the zone that signedIn sends, so it is still
  // the same day there. The three functions left real are ones that requests may wait on; faked,
  // they would never fire by themselves. The reset of the outer hook runs before this, on the real
  // clock.
  beforeEach(() => jest.useFakeTimers({ now: Date.parse(`${day}T18:00:00Z`), doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] }));
  afterEach(() => jest.useRealTimers());

  it('counts logged food into the calories of its day, and takes it out again', async () => {
    const asha = await signedIn(ASHA);
    // A day without an entry counts as 0.
    const calories = async () => (await asha(progress)).json<{ calories: { calories: number }[] }>().calories[0]?.calories ?? 0;
    // Person, meal, dish and time are the same in each call, and only the quantity differs. The
    // time, 07:30 UTC, is 13:00 at +05:30 and so lies within the window.
    const log = (quantity: number) =>
      asha({
        method: 'POST',
        url: '/diet_v2/v2/user',
        payload: [{ userId: 'participant-asha', dietGroup: 'Lunch', dietObjectId: 'dish-rice', insertedFor: `${day}T07:30:00Z`, quantity }],
      });
    // Sums are compared with this one, so food that the day already holds doesn't matter.
    const before = await calories();
    await log(1);
    await log(2);
    expect(await calories()).toBe(before + 330);
    await log(0);
    // A quantity of 0 has to remove what was logged, as adding nothing would leave the sum at 330
    // more.
    expect(await calories()).toBe(before);
  });

  it('keeps each mark five and a half hours behind its clock, and drops none that a request leaves out', async () => {
    const asha = await signedIn(ASHA);
    // The address has a capital here and none in the progress request, and both must reach the
    // same person.
    const save = (drugName: string, clock: string, status: string) =>
      asha({
        method: 'PUT',
        url: '/microservice_v3/v2/endofdaystatus',
        payload: {
          email: 'Asha@tavo.example',
          type: 'selfmedication',
          time: `${day}T06:00:00Z`,
          medication: [{ drugName, time: `${day}T${clock}:00+00:00`, status }],
          stepsTaken: 0,
        },
      });
    await save('Aspirin', '08:00', 'Taken');
    await save('Ramipril', '09:00', 'Taken');
    // The same medicine at the same time replaces its earlier mark, so one Aspirin entry is left,
    // now with adherence false. Ramipril isn't in this request and has to stay.
    await save('Aspirin', '08:00', 'Ignored');
    const { medication } = (await asha(progress)).json<{ medication: { drugName: string; time: string; adherence: boolean }[] }>();
    // The clock time sent as 08:00 comes back as 02:30 UTC and 09:00 as 03:30, each five and a
    // half hours earlier. Other medicines of the day are filtered out.
    expect(medication.filter(({ drugName }) => ['Aspirin', 'Ramipril'].includes(drugName))).toEqual([
      { drugName: 'Aspirin', time: `${day}T02:30:00.000Z`, adherence: false },
      { drugName: 'Ramipril', time: `${day}T03:30:00.000Z`, adherence: true },
    ]);
  });

  it('turns the slots and days of a new medicine into doses of the day and of the plan', async () => {
    const asha = await signedIn(ASHA);
    // Two timings on one weekday make two doses a week.
    const medicine = { drugName: 'Glimepiride', drugForm: 'Tablet', drugMeasure: '2', drugMeasureUnit: 'mg', timings: ['Before breakfast', 'Before dinner'], days: ['Monday'] };
    const add = { method: 'POST', url: '/microservice_v3/v2/medication/', payload: { email: 'asha@tavo.example', medication: [medicine] } } as const;
    expect((await asha(add)).statusCode).toBe(200);
    // The repeat is refused, and the two doses found below, not four, show that it added nothing.
    expect((await asha(add)).statusCode).toBe(406);

    const dosesOn = async (date: string) =>
      (await asha({ url: `/microservice_v3/v1/rxRegime/participant-asha/${date}T10:00:00+05:30` }))
        .json<{ drugName: string; drugId: string; time: string }[]>()
        .filter(({ drugName }) => drugName === 'Glimepiride');
    const monday = await dosesOn(day);
    // 21 December 2026 is a Monday, so both slots appear: before breakfast at 08:00 and before
    // dinner at 19:30, clock times written with +00:00. The day after has none.
    expect(monday.map(({ time }) => time)).toEqual([`${day}T08:00:00+00:00`, `${day}T19:30:00+00:00`]);
    expect(await dosesOn('2026-12-22')).toEqual([]);

    // Only the 08:00 dose is sent for deletion, just as it was read, so the evening one must
    // remain in the plan.
    await asha({ method: 'DELETE', url: '/microservice_v3/v2/medication/asha@tavo.example', payload: monday.slice(0, 1) });
    const plan = (await asha({ url: '/microservice_v3/pra_v2/asha@tavo.example' })).json<{
      lifePlanRequests: { rxRegime: { drugName: string }[] };
    }>();
    // The plan names the fields differently: drugForm becomes drugType, the drugMeasure of 2
    // becomes strength, and the unit mg takes the name drugMeasure.
    expect(plan.lifePlanRequests.rxRegime.filter(({ drugName }) => drugName === 'Glimepiride')).toEqual([
      {
        drugName: 'Glimepiride',
        drugType: 'Tablet',
        strength: '2',
        drugMeasure: 'mg',
        time: `${day}T19:30:00+00:00`,
        day: 'Monday',
        scheduleDay: false,
      },
    ]);
  });
});

it('names an address that it does not know, and takes disturbances one request at a time', async () => {
  const unknown = await app.inject('/diet_v2/getMealPlansByStatus/participant-asha/active');
  expect([unknown.statusCode, unknown.body]).toEqual([
    501,
    'This server has no answer to GET /diet_v2/getMealPlansByStatus/participant-asha/active.',
  ]);
  await app.inject({ method: 'POST', url: '/test/faults', payload: { path: '/content/TOS.json', status: 503 } });
  // The second request starts only after the first has its reply. Sent together, it wouldn't be
  // certain which one met the fault; in turn, the first uses it up with 503 and the second gets
  // 200.
  const statuses = [await app.inject('/content/TOS.json'), await app.inject('/content/TOS.json')];
  expect(statuses.map(({ statusCode }) => statusCode)).toEqual([503, 200]);
});
