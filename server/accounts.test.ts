/*
 * Follows people through the ways into an account: a code by mobile number or email, a new
 * password, a registration, a Google token and a sign-in link, up to the consent that some plans
 * wait for. A code has to be requested first, is then fetched with codeFor, and goes back to the
 * server in the next request, so the steps within a case can't change places. Some cases send
 * wrong attempts before the right one, to show what an attempt uses up and what it leaves.
 */
import { codeFor, people, signedIn, testServer } from './testing';

const server = testServer();

const post = (path: string, payload: object) =>
  server.app.inject({ method: 'POST', url: `/register_v2/${path}`, payload });

it('takes a code once, from its receiver, and never a missing one', async () => {
  const ask = (otp: unknown, mobile = people.asha) =>
    post('mobile/verifyMobileAndLogin', { mobileNumber: `91${mobile}`, otp });
  // Sent before this case has requested a code: a missing code must not count as equal to one that
  // was never made.
  expect((await ask(null)).json()).toEqual({ message: 'Invalid OTP' });
  await post('mobile/generateOtp', { mobileNumber: `91${people.asha}` });
  const code = await codeFor(server.app, people.asha);
  // From 100000 up, a code has no leading zero, so it survives being sent as a number, as a later
  // case does.
  expect(Number(code)).toBeGreaterThanOrEqual(100_000);
  // A try from the wrong number must not use up the code, which its receiver hands in next.
  expect((await ask(code, people.coach)).json()).toEqual({ message: 'Invalid OTP' });
  const accepted = await ask(code);
  expect(accepted.json()).toEqual({ data: { email: 'asha@tavo.example' } });
  expect(accepted.headers['set-cookie']).toMatch(/HttpOnly; SameSite=Lax/);
  // Without an x-session header in the request, the token comes only in the HttpOnly cookie, where
  // scripts of a page can't read it.
  expect(accepted.headers['x-session-token']).toBeUndefined();
  expect((await ask(code)).json()).toEqual({ message: 'Invalid OTP' });
});

it('gives up a code after a few wrong guesses, and after its time', async () => {
  const email = 'asha@tavo.example';
  const ask = async (otp: string) => (await post('validateOtp', { email, password: 'new', otp })).statusCode;
  const request = () => server.app.inject(`/register_v2/generateOtp?email=${email}`);
  await request();
  for (let guess = 0; guess < 5; guess++) expect(await ask('1')).toBe(503);
  // The sixth try has the right code and fails all the same, because five wrong ones have spent
  // it.
  expect(await ask(await codeFor(server.app, email))).toBe(503);

  await request();
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 3_600_000);
  expect(await ask(await codeFor(server.app, email))).toBe(503);
  // After an hour the code was refused, yet at nine minutes the same one is taken. Its time
  // therefore ends somewhere between the two, and a late try doesn't remove it.
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 9 * 60_000);
  expect(await ask(await codeFor(server.app, email))).toBe(200);
});

it('opens a session for a new password, and again only for the same request', async () => {
  const email = 'asha@tavo.example';
  await server.app.inject(`/register_v2/generateOtp?email=${email}`);
  const otp = Number(await codeFor(server.app, email));
  const set = async (password: string) => {
    const reply = await post('validateOtp', { email, password, otp });
    return [reply.statusCode, Boolean(reply.headers['set-cookie'])];
  };
  expect(await set('new')).toEqual([200, true]);
  // The used code is refused with another password, but the exact repeat after it gets a session
  // again, so a client that missed the first reply can simply ask once more.
  expect(await set('other')).toEqual([503, false]);
  expect(await set('new')).toEqual([200, true]);
});

it.each([
  ['New+one@tavo.example', 200, 200],
  ['hema@tavo.example', 200, 302],
  ['gita@tavo.example', 200, 508],
  ['asha@tavo.example', 208, 203],
  ['someone@office.example', 304, 203],
])('%s gets %i for the wish to register and %i for a code', async (email, asked, registered) => {
  // Unencoded, the plus in New+one would be read as a blank in a query.
  const code = await server.app.inject(`/register_v2/v4/generateOtp?email=${encodeURIComponent(email)}`);
  expect(code.statusCode).toBe(asked);
  const otp = await codeFor(server.app, email.toLowerCase());
  // A digit added to the code makes it wrong whatever it was. This try must leave the real code
  // usable for the next request.
  const wrong = await post('v3/register', { email, password: 'secret', otp: `${otp}0` });
  expect([wrong.statusCode, wrong.headers['set-cookie']]).toEqual([203, undefined]);

  const reply = await post('v3/register', { email, password: 'secret', otp });
  // A 302 without a location gives a client nothing to follow, so it gets to see the status
  // itself.
  expect([reply.statusCode, reply.headers.location]).toEqual([registered, undefined]);
  expect(Boolean(reply.headers['set-cookie'])).toBe([200, 302].includes(registered));
});

it('refuses an identity token that it has not signed, and a sign-in link the second time', async () => {
  // The last part, where a signature belongs, is empty. The readable email in the middle must not
  // be enough.
  const forged = `e30.${Buffer.from('{"email":"asha@tavo.example","aud":"google"}').toString('base64url')}.`;
  const open = { method: 'POST', url: '/session', payload: { provider: 'google', identityToken: forged } } as const;
  expect((await server.app.inject(open)).statusCode).toBe(403);

  const made = await server.app.inject({
    method: 'POST',
    url: '/test/sign-in-link',
    payload: { email: 'asha@tavo.example' },
  });
  const { payload } = made.json<{ payload: string }>();
  // The payload of a sign-in link doesn't pass as an identity token, and trying it must not use up
  // the link, which is followed next.
  expect(
    (await server.app.inject({ ...open, payload: { provider: 'google', identityToken: payload } })).statusCode,
  ).toBe(403);
  const follow = { method: 'POST', url: '/appuser/decryptPayload', payload: { payload } } as const;
  expect((await server.app.inject(follow)).json()).toEqual({ email: 'asha@tavo.example' });
  expect((await server.app.inject(follow)).statusCode).toBe(400);
});

it.each([
  ['Asha', 200, 200],
  ['Noor', 200, 203],
  ['Hema', 503, 503],
  ['Joy', 508, 200],
])('%s, who comes through Google, is answered with %i and then %i', async (name, registered, plan) => {
  const { body } = await server.app.inject('/outside/identity/google');
  // Each match holds the answer as JSON and then the first name. A name that isn't on the page
  // leaves the token undefined, so no session would open.
  const answers = [...body.matchAll(/data-answer='([^']+)'>(\w+)/g)];
  const { identityToken } = JSON.parse(answers.find(([, , first]) => first === name)?.[1] ?? '{}') as {
    identityToken: string;
  };
  const opened = await server.app.inject({
    method: 'POST',
    url: '/session',
    payload: { provider: 'google', identityToken },
  });
  // A cookie header takes only the name and value, so the attributes after the first semicolon are
  // cut off.
  const headers = { cookie: String(opened.headers['set-cookie']).split(';')[0] };
  const email = name === 'Noor' ? 'newcomer@tavo.example' : `${name.toLowerCase()}@tavo.example`;
  const record = await server.app.inject({
    method: 'POST',
    url: '/register_v2/v2/masterRecord',
    headers,
    payload: { id: 1, email, type: 'google' },
  });
  expect(record.statusCode).toBe(registered);
  expect((await server.app.inject({ url: `/microservice_v3/pra_v2/${email}`, headers })).statusCode).toBe(plan);
});

// A row's fourth value is the plan's status after consent; without it the status is expected to
// stay. For nila 203 becomes 200, and for omar 404 becomes 403.
it.each([
  ['9000000200', 'asha', 200],
  ['9000000203', 'nila', 203, 200],
  ['9000000404', 'omar', 404, 403],
  ['9000000403', 'pia', 403],
  ['9000000409', 'ravi', 409],
  ['9000000422', 'sara', 422],
  ['9000000400', 'tara', 400],
  ['9000000500', 'uma', 500],
  ['9000000503', 'vikram', 503],
  ['9000000508', 'wasim', 508],
  ['9000000418', 'xenia', 418],
  ['9100000403', 'charu', 403],
])('%s starts with %s, whose plan is answered with %i', async (mobile, name, status, afterConsent = status) => {
  const ask = await signedIn(server.app, mobile);
  const email = `${name}@tavo.example`;
  const plan = async () => (await ask({ url: `/microservice_v3/pra_v2/${email}` })).statusCode;
  expect(await plan()).toBe(status);
  const consent = await ask({
    method: 'POST',
    url: '/microservice_v3/v1/consent',
    payload: { id: 1, email, is_accepted: true },
  });
  // Consent is accepted only where it changes the plan's answer in these rows; for everybody else
  // it gets 406.
  expect(consent.statusCode).toBe(afterConsent === status ? 406 : 200);
  expect(await plan()).toBe(afterConsent);
});
