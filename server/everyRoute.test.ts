import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { InjectOptions, RouteOptions } from 'fastify';
import type { Order } from './orders';
import { people, signedIn, testServer } from './testing';
import { World } from './world';

/**
 * Asks every route of the API, those of tomorrow included, for somebody else's record: by each of the
 * person's names, written in each odd way, in every place where a request can name somebody.
 */
const routes: { method: InjectOptions['method']; url: string }[] = [];
const server = testServer({
  onRoute: ({ method, url, config }: RouteOptions) => {
    if (/^\/(?:test|outside|content|site|\.ws|session|$)/.test(url) || config?.open) return;
    for (const one of [method].flat()) {
      if (one !== 'HEAD' && one !== 'OPTIONS') routes.push({ method: one as InjectOptions['method'], url });
    }
  },
});

const now = new Date().toISOString();
const [id, email, mobile] = ['participant-isha', 'isha@tavo.example', people.isha];
/** Stands in whatever belongs to the other person, and in no request. */
const SECRET = 'Menon';

/** Every field by which the server's code could look for a person or a record. */
const sources = ['.', 'routes', 'lifePlans', 'assessments']
  .map((folder) => join(__dirname, folder))
  .flatMap((folder) => {
    try {
      return readdirSync(folder).map((file) => join(folder, file));
    } catch {
      return [];
    }
  })
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n');
const namesIn = (pattern: RegExp) => [...new Set([...sources.matchAll(pattern)].map(([, name = '']) => name))];
const naming = namesIn(/\b(\w*(?:id|Id|email|Email|mobile|Mobile|_by|By|person|user))\b/g);
const others = namesIn(/(?:required|recordIn<\w+>|textOf)\((?:request|request\.body), '(\w+)'/g).filter(
  (name) => !naming.includes(name),
);

/** What a route may want beside: something that it can read. */
const plausible = (name: string) => {
  if (/date|time|start|end|for/i.test(name)) return now;
  return /count|quantity|kg|value|length|lasts/i.test(name) ? 30 : 'Lunch';
};
const filled = (fields: readonly string[], value: unknown) => ({
  ...Object.fromEntries(others.map((name) => [name, plausible(name)])),
  ...Object.fromEntries(fields.map((name) => [name, value])),
});

/** A form, whose fields hold records and lists as text. */
const formOf = (fields: object): Pick<InjectOptions, 'headers' | 'payload'> => ({
  headers: { 'content-type': 'multipart/form-data; boundary=end' },
  payload: Object.entries(fields)
    .map(([name, value]: [string, unknown]) => {
      const text = typeof value === 'string' ? value : JSON.stringify(value);
      return `--end\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${text}\r\n`;
    })
    .concat('--end--\r\n')
    .join(''),
});

type Ask = Awaited<ReturnType<typeof signedIn>>;

/** The fields that the one check looks at; a route that finds people by another one lets everybody through. */
async function checkedFields(ask: Ask) {
  const url = (field: string) => `/chat_v2/getAllPlans?${field}=${encodeURIComponent(email)}`;
  const answers = await Promise.all(naming.map((field) => ask({ url: url(field) })));
  return naming.filter((_, place) => answers[place]?.statusCode !== 200);
}

/** The address of a route; what isn't a time names somebody or something. */
const addressOf = (url: string, name: string) =>
  url.replace(/:(\w+)/g, (_, parameter: string) => {
    if (/date|from|to$/.test(parameter)) return now.slice(0, 10);
    return /start|end|year|count|days|status/.test(parameter) ? '30' : name;
  });

const coded = (text: string) =>
  [...text].map((letter) => `%${letter.charCodeAt(0).toString(16).padStart(2, '0')}`).join('');

/** A world with one record of each kind that belongs to the other person, and little of the long past. */
function findWorld() {
  const find = jest.spyOn(World.prototype, 'find');
  return () => {
    const world = find.mock.contexts[0] as World;
    const isha = world.get(id);
    for (const list of Object.values(isha.history) as unknown[][]) list.splice(2);
    isha.food.splice(2);
    isha.documents = [{ id: 'report-of-isha', path: SECRET }];
    const clock = { startTime: now, endTime: now, day: 'Monday', meetLink: SECRET };
    const meeting = { slotId: 'slot-of-isha', participant: id, coach: 'coach-anita', ...clock };
    const order: Order = {
      id: 'order-of-isha',
      createdAt: now,
      wanted: { type: 'product', product: 'glucometer' },
      currency: 'INR',
      state: 'open',
      address: { id: 'address-of-isha', address: SECRET },
    };
    const list = { id: 'list-of-anita', navigatorId: 'coach-anita', title: SECRET };
    const leave = { id: 'leave-of-anita', navigatorId: 'coach-anita', reason: SECRET, startTime: now, endTime: now };
    world.meetings.push(meeting);
    isha.orders = [order];
    isha.cart = order.id;
    world.broadcastLists.push(list);
    world.leaves.push(leave);
    const kept = () => {
      const all: object[] = [world.people, world.meetings, isha.orders, world.broadcastLists, world.leaves].flat();
      return JSON.stringify(
        [isha, meeting, order, list, leave].map((record) => [record, all.includes(record)]),
        (_, value: unknown) => (value instanceof Map ? [...value] : value),
      );
    };
    isha.appointments = [{ uuid: 'appointment-of-isha', service: { name: SECRET }, startDateTime: Date.now() }];
    isha.labBooking = { orderId: 'lab-test-of-isha', status: 1, company: SECRET, bookedAt: Date.now() };
    isha.nominees = [{ id: 'nominee-of-isha', nomineeName: SECRET }];
    isha.collectionAddresses = [{ id: 'home-of-isha', address: SECRET } as (typeof isha.collectionAddresses)[number]];
    const records = [
      'appointment-of-isha',
      'lab-test-of-isha',
      isha.profile.patientUuid,
      'report-of-isha',
      meeting.slotId,
      order.id,
      list.id,
      leave.id,
      'nominee-of-isha',
      'home-of-isha',
      isha.careTeam[0]?.thread,
      isha.food[0]?.id,
    ];
    return { isha, kept, records: records.map(String) };
  };
}

it.each([
  ['a participant', people.asha],
  ['a coach', people.coach],
])(
  'no route shows or changes the record of a stranger to %s',
  async (_, asker) => {
    const worldOf = findWorld();
    const ask = await signedIn(server.app, asker);
    const { isha, kept, records } = worldOf();
    const handedOut = jest.spyOn(World.prototype, 'get');
    const checked = await checkedFields(ask);
    const unchecked = naming.filter((name) => !checked.includes(name));
    expect(checked).toEqual(expect.arrayContaining(['email', 'participantId', 'userId', 'createdBy']));

    const shapes: [string, unknown][] = [
      ['text', id],
      ['capitals', ` ${email.toUpperCase()} `],
      ['a number', Number(mobile)],
      ['a list', [id]],
      ['a list in a list', [[email]]],
      ['a record', { id, email }],
    ];
    const bodies: [string, object][] = [
      ...shapes.map(([shape, value]): [string, object] => [`${shape} in the body`, filled(checked, value)]),
      ['a field that nobody checks', filled(unchecked, id)],
      ['a list of records', filled(unchecked, records)],
      ...records.map((record): [string, object] => [`the record ${record}`, filled(unchecked, record)]),
    ];
    const queries: [string, string][] = [
      ['the query', checked.map((field) => `${field}=${email}`).join('&')],
      ['a doubled query', checked.map((field) => `${field}=${email}&${field}=${email}`).join('&')],
      ['a coded query', checked.map((field) => `${coded(field)}=${coded(email)}`).join('&')],
      ['an unchecked query', unchecked.map((field) => `${field}=${email}`).join('&')],
    ];

    const holes: string[] = [];
    let before = kept();
    const attempt = async (way: string, request: InjectOptions & { url: string }) => {
      handedOut.mockClear();
      const reply = await ask(request);
      const after = kept();
      const reached = reply.statusCode < 400 && handedOut.mock.results.some(({ value }) => value === isha);
      if (reached || after !== before || reply.body.includes(SECRET)) {
        holes.push(`${request.method} ${request.url}: ${way}`);
      }
      before = after;
    };

    expect(routes.length).toBeGreaterThan(80);
    for (const { method, url } of routes) {
      const own = addressOf(url, asker === people.asha ? 'asha@tavo.example' : 'meera@tavo.example');
      for (const name of [id, email.toUpperCase(), mobile, coded(email), `%20${id}`, ...records]) {
        await attempt('the path', { method, url: addressOf(url, name), ...(method !== 'GET' && { payload: {} }) });
      }
      // What belongs to the person who asks, and one record that doesn't.
      for (const record of records) {
        const mixed = url.replace(/:person/, 'asha@tavo.example');
        if (mixed.includes(':')) await attempt('a path of two', { method, url: addressOf(mixed, record) });
      }
      for (const [way, text] of queries) await attempt(way, { method, url: `${own}?${text}` });
      if (method === 'GET') continue;
      for (const [way, body] of bodies) {
        await attempt(way, { method, url: own, payload: body });
        await attempt(`${way}, in a list`, { method, url: own, payload: [body] });
        const deep = { ...filled(checked, 'asha@tavo.example'), history: [body], medication: [body] };
        await attempt(`${way}, in a record`, { method, url: own, payload: deep });
        await attempt(`${way}, in a form`, { method, url: own, ...formOf(body) });
        await attempt(`${way}, in a record of a form`, {
          method,
          url: own,
          ...formOf({ data: { reportSave: [body] } }),
        });
      }
    }
    expect(holes).toEqual([]);
  },
  120_000,
);
