/*
 * Checks with injected requests whose data a session may read or write, which pages may use the
 * server, and how long a session lasts. The cases share one server, and those that need a session
 * sign in for themselves; only the restart case builds servers of its own, two in a row on one
 * file. Refusals are told apart by status, so the numbers matter as much as the refusal itself.
 */
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { InjectOptions } from 'fastify';
import { buildServer } from './app';
import { people, signedIn, testServer } from './testing';

/**
 * This origin differs from the host that the cases below use, so it gets in only by being listed
 * here.
 */
const server = testServer({ allowedOrigins: ['http://localhost:8081'] });

const profile = (email: string): InjectOptions => ({ url: `/microservice_v3/profile/${email}` });

it('answers nobody without a session, and names no way to sign in that a browser would open', async () => {
  const replies = await Promise.all([
    server.app.inject(profile('asha@tavo.example')),
    server.app.inject('/data_capture_v2/yearlyData/asha@tavo.example/2026'),
    server.app.inject({ ...profile('asha@tavo.example'), headers: { cookie: 'session=guessed' } }),
  ]);
  // A browser answers a challenge in www-authenticate with a sign-in window of its own, so the
  // header has to be missing from each 401.
  expect(replies.map(({ statusCode, headers }) => [statusCode, headers['www-authenticate']])).toEqual(
    replies.map(() => [401, undefined]),
  );
});

it('lets a coach see the own participants, and a participant nobody else', async () => {
  const [asha, coach] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.coach)];
  const statuses = (ask: typeof asha) =>
    Promise.all(
      ['ASHA@tavo.example', 'meera@tavo.example', 'isha@tavo.example', 'nobody@tavo.example'].map(
        async (email) => (await ask(profile(email))).statusCode,
      ),
    );
  // In turn: the own address in capitals, the coach's, another participant's and an unknown one.
  // The last two get the same answer, so it doesn't tell a participant which accounts exist.
  expect(await statuses(asha)).toEqual([200, 401, 401, 401]);
  expect(await statuses(coach)).toEqual([200, 200, 403, 403]);
});

const now = new Date().toISOString();
const food = { dietGroup: 'Lunch', dietObjectId: 'dish-white-rice', insertedFor: now, quantity: 1 };
const reading = { testType: 'Random', rawValue: 400, date: now };

/**
 * The facts land in an entry of history, so a name there lies below a list and a record, and only
 * a search at any depth finds it.
 */
const tokens = (facts: object): InjectOptions => ({
  method: 'POST',
  url: '/data_capture_v2/nfc/tokenCapture',
  payload: { currentBloodGlucosevalue: 900, history: [{ ...reading, ...facts }] },
});
/**
 * A multipart body written by hand: the header sets the boundary to "end", so --end opens the one
 * part, the empty line divides its header from the value, and --end-- closes the form.
 */
const form = (name: string, value: string): InjectOptions => ({
  method: 'POST',
  url: '/microservice_v3/locker/broadcastAttachment',
  headers: { 'content-type': 'multipart/form-data; boundary=end' },
  payload: `--end\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${value}\r\n--end--\r\n`,
});

// Each row names somebody other than asha, in another place or spelling. A 401 means that the name
// was understood and compared. A 400 means that a list or a record stood where a name belongs, as
// with the doubled query, whose two emails are parsed into a list. In the coded path %70 is p and
// %69 is i, so the check has to work on the decoded address.
it.each<[string, number, InjectOptions]>([
  [
    'a list',
    401,
    {
      method: 'POST',
      url: '/diet_v2/v2/user',
      payload: [
        { ...food, userId: 'participant-asha' },
        { ...food, userId: 'participant-isha' },
      ],
    },
  ],
  ['the depth of a record', 401, tokens({ participantId: 'participant-isha' })],
  ['a list in place of a name', 400, tokens({ participantId: ['participant-isha'] })],
  ['a record in place of a name', 400, tokens({ participantId: { id: 'participant-isha' } })],
  ['a mobile number', 401, tokens({ participantId: 9000000202 })],
  ['capitals and blanks', 401, tokens({ participantId: ' Participant-ISHA ' })],
  [
    'a query',
    401,
    { method: 'POST', url: '/register_v2/deleteAccount?email=isha@tavo.example&deleted_by=asha@tavo.example' },
  ],
  [
    'a doubled query',
    400,
    { method: 'POST', url: '/register_v2/deleteAccount?email=asha@tavo.example&email=isha@tavo.example' },
  ],
  ['a path', 401, { method: 'PATCH', url: '/pcos/replace/cycledata/cyclelength/participant-isha/40' }],
  ['a coded path', 401, { method: 'PATCH', url: '/%70cos/replace/cycledata/cyclelength/participant-%69sha/40' }],
  ['a form', 401, form('email', 'isha@tavo.example')],
  ['the record in a form', 401, form('data', '{"reportSave":[{"participantId":"participant-isha"}]}')],
])('compares everybody whom %s names', async (_, status, request) => {
  const asha = await signedIn(server.app, people.asha);
  expect((await asha(request)).statusCode).toBe(status);
});

// A writer is refused only if the name is known, belongs to no coach, and isn't one that the
// session may act for. An unknown name therefore passes, and participant-isha gets 403 here, not
// the 401 that the same name gets as the subject of a record.
it.each([
  ['a coach', 'coach-meera', 200],
  ['somebody who left', 'coach-of-last-year', 200],
  ['another participant', 'participant-isha', 403],
])('a record that %s wrote ends no session', async (_, writer, status) => {
  const asha = await signedIn(server.app, people.asha);
  const saved = await asha({
    method: 'PUT',
    url: '/pcos/saveorupdate/datewisehealthdata',
    payload: { participantId: 'participant-asha', selectedDate: '2026-01-31', createdBy: writer, updatedBy: writer },
  });
  expect(saved.statusCode).toBe(status);
});

it("gives a coach no say over a participant's account", async () => {
  const coach = await signedIn(server.app, people.coach);
  const remove = await coach({
    method: 'POST',
    url: '/register_v2/deleteAccount?email=asha@tavo.example&deleted_by=meera@tavo.example',
  });
  expect(remove.statusCode).toBe(403);
  // The refusal must leave both the account and the coach's session as they were, so the same
  // session reads the profile once more.
  expect((await coach(profile('asha@tavo.example'))).statusCode).toBe(200);
});

it('tells nobody what others have asked a partner', async () => {
  // One number, three sessions: its holder gets 200, while another participant and even a coach
  // get 403.
  const enquiry = { url: '/appuser/onboarding/kzt/9100000403' };
  const statuses = ['9100000403', people.asha, people.coach].map(
    async (mobile) => (await (await signedIn(server.app, mobile))(enquiry)).statusCode,
  );
  expect(await Promise.all(statuses)).toEqual([200, 403, 403]);
});

it('ends a session when asked to, and a week after its last use by itself', async () => {
  // Two sessions of one person: ending the first must not end the second, whose token is used for
  // the rest of the case.
  const [left, forgotten] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.asha)];
  await left({ method: 'DELETE', url: '/session' });
  expect((await left(profile('asha@tavo.example'))).statusCode).toBe(401);
  // The token is taken from the header that was sent and goes into a cookie below, so the server
  // has to accept it in either place.
  const token = String((await forgotten(profile('asha@tavo.example'))).raw.req.headers.authorization).split(' ')[1];
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now');
  const inBrowser = { ...profile('asha@tavo.example'), headers: { cookie: `session=${token}` } };
  for (const [day, status, cookie] of [
    [5, 200, expect.stringContaining(`${token}; Path=/; HttpOnly; SameSite=Lax; Max-Age=604800`)],
    [5.1, 200, undefined],
    [11, 200, expect.any(String)],
    [19, 401, undefined],
  ] as const) {
    // Day 5 renews the cookie for 604800 seconds, which is 7 days. Day 5.1 is too soon for
    // another. Day 11 is past 7 days from the start but only 6 from day 5, so the session still
    // lives. Day 19 is 8 days after the last use, and it has ended.
    clock.mockReturnValue(start + day * 86_400_000);
    const reply = await server.app.inject(inBrowser);
    expect([reply.statusCode, reply.headers['set-cookie']]).toEqual([status, cookie]);
  }
  // The server is shared, so a clock left 19 days ahead would reach the cases that follow.
  clock.mockRestore();
});

it('knows people again after a restart, though what it keeps signs nobody in', async () => {
  // A fresh folder keeps the sessions of earlier runs out of this one.
  const sessionFile = join(mkdtempSync(join(tmpdir(), 'sessions-')), 'sessions.json');
  const before = await buildServer({ sessionFile });
  const asha = await signedIn(before, people.asha);
  const { headers } = (await asha(profile('asha@tavo.example'))).raw.req;
  await before.close();
  // The file may not hold the token itself, yet the second server has to recognise that token with
  // nothing but this file to go by.
  expect(readFileSync(sessionFile, 'utf8')).not.toContain(headers.authorization?.replace('Bearer ', ''));

  const after = await buildServer({ sessionFile });
  const ask = async (url: string) =>
    (await after.inject({ url, headers: { authorization: headers.authorization } })).statusCode;
  expect(await ask('/microservice_v3/profile/asha@tavo.example')).toBe(200);
  expect(await ask('/microservice_v3/profile/isha@tavo.example')).toBe(401);
  await after.close();
});

// With the host localhost:4100, the origin of port 4100 matches it and 8081 is on the list. The
// text "null" is no address, so it has no host and is refused. Without an origin, sec-fetch-site
// decides, and without either header the request passes.
it.each([
  [{}, 200],
  [{ origin: 'http://localhost:4100' }, 200],
  [{ origin: 'http://localhost:8081' }, 200],
  [{ origin: 'http://localhost:9999' }, 403],
  [{ origin: 'https://elsewhere.example' }, 403],
  [{ origin: 'null' }, 403],
  [{ 'sec-fetch-site': 'same-site' }, 403],
])('answers a page that sends %j with %i', async (headers, status) => {
  const asha = await signedIn(server.app, people.asha);
  const own = { host: 'localhost:4100', ...headers };
  expect((await asha({ method: 'POST', url: '/register_v2/v2/updateToken', headers: own })).statusCode).toBe(status);
  // This address is asked for with GET and is still held to the same rule as the POST above. As
  // %72 is r, both spellings lead to one route and must get one answer.
  for (const service of ['register_v2', '%72egister_v2']) {
    const restore = `/${service}/reactiveSuspendAccount?email=asha@tavo.example`;
    expect((await asha({ url: restore, headers: own })).statusCode).toBe(status);
  }
});

it('keeps the ways of tests to this machine, however they are written', async () => {
  // An injected request counts as coming from this machine unless remoteAddress says otherwise.
  // The 200 for the content shows that the other machine isn't shut out altogether.
  const ask = async (url: string) => (await server.app.inject({ url, remoteAddress: '192.168.1.20' })).statusCode;
  expect(await Promise.all(['/test/messages', '/%74est/messages', '/content/TOS.json'].map(ask))).toEqual([
    403, 403, 200,
  ]);
});

it('tells a page of an allowed site what it may send, and no other', async () => {
  const preflight = (origin: string) =>
    server.app.inject({
      method: 'OPTIONS',
      url: '/microservice_v3/v2/medication/asha@tavo.example',
      headers: { origin, 'access-control-request-method': 'DELETE', 'access-control-request-headers': 'time-zone' },
    });
  const { headers } = await preflight('http://localhost:8081');
  // A browser sends the real request only if the method and the header are allowed here, and lets
  // the page read a reply to a request with cookies only if credentials are allowed too.
  expect(headers).toMatchObject({
    'access-control-allow-origin': 'http://localhost:8081',
    'access-control-allow-credentials': 'true',
    'access-control-allow-methods': expect.stringContaining('DELETE'),
    'access-control-allow-headers': expect.stringContaining('Time-Zone'),
  });
  expect((await preflight('https://elsewhere.example')).headers).not.toHaveProperty('access-control-allow-origin');
});
