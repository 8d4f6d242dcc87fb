/** @jest-environment node */
import { connect, type Connection } from '@/platform/realtimeDatabase';
import { settings } from '@/platform/settings';
import type { DashboardDetails } from '@/services/records';
import { messageKey } from './chatMessages';
import { demoTalk } from './data/talk';
import { people, sessionFor, signedIn, testServer } from './testing';
import { Threads } from './threads';

const server = testServer();
/**
 * The thread's name joins the ids of its two ends, the participant's first. The server takes it
 * from this path to find out who may listen and write.
 */
const path = '/live/thread/participant-asha-coach-meera/message';
let open: Connection[] = [];

// The client also writes down each refusal, which these tests want to see.
jest.spyOn(console, 'warn').mockImplementation();

// Port 0 lets the system choose a free port, so the address is known only once the server listens,
// and the client's settings need it before a test connects.
beforeAll(async () => {
  jest.replaceProperty(settings, 'localServer', (await server.app.listen({ port: 0 })) as never);
});
afterEach(async () => {
  await Promise.all(open.map((one) => one.close()));
  open = [];
});

const [ASHA, MEERA, ISHA] = ['participant-asha', 'coach-meera', 'participant-isha'];

/**
 * Signs somebody in, opens a connection and listens to the thread. The mobile number and the id
 * must belong to the same person, since the server checks the user_id of a message against the
 * owner of the session.
 */
async function enter(mobile: string, user_id: string) {
  const token = await sessionFor(server.app, mobile);
  const connection = connect(token);
  open.push(connection);
  // Replaced at each call, as the listener is given a list of messages and not just the new one. A
  // refusal leaves the one word 'refused', so hears can wait for that like for a message.
  let heard: unknown[] = [];
  connection.listen(
    path,
    (children) => (heard = children.map(({ body }) => body)),
    () => (heard = ['refused']),
  );
  // The defaults are worked out at each call, so a message gets a new key unless the test brings
  // its own.
  const put = (body: string, writer = user_id, key = connection.newKey(path)) =>
    connection.put(path, key, { body, user_id: writer });
  return {
    token,
    put,
    newKey: () => connection.newKey(path),
    wake: connection.wake,
    /** Waits until the person's newest message is the expected one. */
    hears: async (expected: string) => {
      // Looks at the newest message only, every 5 ms. A test must wait for the last of several,
      // since an earlier one can be passed over between two looks. Jest's time limit is what ends
      // a wait in vain.
      while (heard.at(-1) !== expected) await new Promise((resolve) => setTimeout(resolve, 5));
      return heard;
    },
  };
}

it('carries messages between the two ends of a thread, and to nobody else', async () => {
  const [asha, meera] = [await enter(people.asha, ASHA), await enter(people.coach, MEERA)];
  await asha.put('one');
  await asha.put('two');
  expect((await meera.hears('two')).slice(-2)).toEqual(['one', 'two']);

  const stranger = await enter(people.isha, ISHA);
  await stranger.hears('refused');
  await expect(stranger.put('spy')).rejects.toThrow('PERMISSION_DENIED');
  // Asha's name doesn't help the stranger: the session decides who is writing, and user_id only
  // has to fit it.
  await expect(stranger.put('spy', ASHA)).rejects.toThrow('PERMISSION_DENIED');
  // Serves as a marker: once 'three' has reached Asha, a 'spy' let through before it would be in
  // her list too.
  await meera.put('three');
  expect(await asha.hears('three')).not.toContain('spy');
});

it("lets a coach write as nobody else, and a participant's app greet as the coach", async () => {
  const [asha, meera] = [await enter(people.asha, ASHA), await enter(people.coach, MEERA)];
  await expect(meera.put('I feel great', ASHA)).rejects.toThrow('PERMISSION_DENIED');
  await asha.put('Hi Asha,', MEERA);
  expect(await meera.hears('Hi Asha,')).not.toContain('I feel great');
});

it('hears and takes nothing more on an open connection once its session has ended', async () => {
  const [asha, meera] = [await enter(people.asha, ASHA), await enter(people.coach, MEERA)];
  await meera.put('before');
  const heard = await asha.hears('before');
  // Ends the session while the socket stays open. The server looks the session up again for each
  // message, so the connection loses its rights without being closed.
  await server.app.inject({ method: 'DELETE', url: '/session', headers: { authorization: `Bearer ${asha.token}` } });
  await meera.put('after');
  await expect(asha.put('still here')).rejects.toThrow('PERMISSION_DENIED');
  expect(heard).not.toContain('after');
});

it('takes no message for somebody whose account is on hold', async () => {
  const meera = await enter(people.coach, MEERA);
  await meera.put('before');
  const asha = await signedIn(server.app, people.asha);
  await asha({ method: 'POST', url: '/register_v2/suspendAccount?email=asha@tavo.example' });
  // Meera's own session is still good. She is refused because the server looks whether the
  // thread's participant is on hold, whoever writes.
  await expect(meera.put('after')).rejects.toThrow('PERMISSION_DENIED');
});

it('begins a long thread with its newest messages, and goes on with the whole', async () => {
  const asha = await enter(people.asha, ASHA);
  await Promise.all(Array.from({ length: 70 }, (_, place) => asha.put(`${place}`)));
  const connection = connect(asha.token);
  open.push(connection);
  const lengths: number[] = [];
  const whole = new Promise<void>((resolve) => {
    // push returns the new length, so the promise resolves at the second call: the first brings
    // the newest messages, the second the whole thread.
    connection.listen(path, ({ length }) => lengths.push(length) > 1 && resolve(), jest.fn());
  });
  await whole;
  // The 82 are the 70 from above and 12 that the thread held already.
  expect(lengths).toEqual([60, 82]);
  await asha.put('one more');
  while (lengths.length < 3) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(lengths.at(-1)).toBe(83);
});

it('takes a message once when the word of its arrival got lost', async () => {
  const asha = await enter(people.asha, ASHA);
  await asha.put('Hello');
  // Mutes the sockets that are open now: the server still takes messages in, but its answers get
  // lost. Meera has to enter after this, or she would hear nothing either.
  for (const socket of server.app.websocketServer.clients) jest.spyOn(socket, 'send').mockImplementation();
  const meera = await enter(people.coach, MEERA);
  const sent = asha.put('again');
  await meera.hears('again');
  asha.wake();
  await sent;
  // Had the message been kept twice, the last two would be 'again' and 'again'.
  expect((await asha.hears('again')).slice(-2)).toEqual(['Hello', 'again']);
});

it('counts what each end has not seen, whoever looks', async () => {
  const [asha, meera] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.coach)];
  const rowOf = async (ask: typeof asha, reader: string, other: string) =>
    (await ask({ url: `/chat_v2/list/${reader}/1` }).then((reply) => reply.json<{ id: string }[]>())).find(
      ({ id }) => id === other,
    );
  expect(await rowOf(meera, MEERA, ASHA)).toMatchObject({ unread: 0, senderId: ASHA, receiverId: MEERA });
  await (await enter(people.asha, ASHA)).put('news');
  expect(await rowOf(meera, MEERA, ASHA)).toMatchObject({ unread: 1 });
  expect(await rowOf(asha, ASHA, MEERA)).toMatchObject({ unread: 0 });
  const look = (ask: typeof asha, reader: string) =>
    ask({ method: 'POST', url: `/chat_v2/bubble/${reader}/participant-asha-coach-meera` });
  // Meera can't mark the thread as seen in Asha's name. In her own she can, which brings her count
  // from 1 back to 0.
  expect((await look(meera, ASHA)).statusCode).not.toBe(200);
  expect((await look(meera, MEERA)).statusCode).toBe(200);
  expect(await rowOf(meera, MEERA, ASHA)).toMatchObject({ unread: 0 });
});

it('a participant’s home page announces what waits to be read, and nothing else', async () => {
  const asha = await signedIn(server.app, people.asha);
  // Asks for the home page anew each time. Entries of another type become empty lists, which
  // flatMap drops.
  const announced = async () => {
    const { connectNow } = (await asha({ url: `/microservice_v3/dashboard/v10/${ASHA}` })).json<DashboardDetails>();
    return connectNow?.flatMap(({ type, chat }) => (type === 'newMessage' ? [chat?.receiver_id] : []));
  };
  expect(await announced()).toEqual(['coach-arjun']);
  await asha({ method: 'POST', url: `/chat_v2/bubble/${ASHA}/participant-asha-coach-arjun` });
  expect(await announced()).toEqual([]);
  await (await enter(people.coach, MEERA)).put('news');
  expect(await announced()).toEqual([MEERA]);
});

it('begins a day with nothing that comes from later on, and so stays unread', () => {
  const threads = new Threads();
  // Months count from 0, so this is midnight on 16 December 2026, local time.
  const begins = new Date(2026, 11, 16);
  demoTalk(threads, begins);
  const waiting = [`${ASHA}-coach-arjun`, `participant-kiran-${MEERA}`];
  expect(waiting.map((thread) => threads.latest(thread))).toEqual([begins.getTime(), begins.getTime()]);
});

it('puts an answer below what it answers, though that came from a phone whose clock is ahead', async () => {
  const [asha, meera] = [await enter(people.asha, ASHA), await enter(people.coach, MEERA)];
  await asha.put('Ten units?', ASHA, messageKey(Date.now() + 600_000, 'abcdefghijkl'));
  // Meera must have the question before she answers. Its key is 600,000 ms, or ten minutes, ahead,
  // so a key from her clock alone would sort above it.
  await meera.hears('Ten units?');
  await meera.put('No, eight.');
  expect((await asha.hears('No, eight.')).slice(-2)).toEqual(['Ten units?', 'No, eight.']);
});
