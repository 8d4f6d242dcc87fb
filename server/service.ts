import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/domain/basics/values';
import { instantOf } from '@/domain/time/dateWindows';
import { dateIn } from './days';
import { Refusal } from './refusal';
import type { Messages } from './messages';
import type { Person } from './people';
import type { Sessions } from './sessions';
import type { World } from './world';

/** What the routes of every service work with. */
export interface Server {
  world: World;
  sessions: Sessions;
  messages: Messages;
}

/** The routes of one service of the API, below its prefix. */
export type Service = (app: FastifyInstance, server: Server) => void;

/** For routes that people use before they are signed in. */
export const open = { config: { open: true } };

export const textOf = (record: unknown, field: string): string => {
  const value = (record as Record<string, unknown> | null | undefined)?.[field];
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
};

export const parameter = (request: FastifyRequest, name: string) => textOf(request.params, name);
export const query = (request: FastifyRequest, name: string) => textOf(request.query, name);

/** A field of the body that the request can't do without; blanks alone say nothing. */
export function required(request: FastifyRequest, field: string): string {
  const text = textOf(request.body, field);
  if (!text.trim()) throw new Refusal(400, `The request lacks "${field}".`);
  return text;
}

/** What a table holds under a name from outside, which may be one that every record has: "constructor". */
export const entryIn = <Value>(table: Partial<Record<string, Value>>, name: string): Value | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;

/** The body as a record that has at least these fields. */
export function recordIn<Body extends object>(request: FastifyRequest, ...fields: (keyof Body & string)[]): Body {
  const { body } = request;
  if (!isRecord(body)) throw new Refusal(400, "The request couldn't be read.");
  const lacking = fields.find((field) => body[field] === undefined || body[field] === null);
  if (lacking) throw new Refusal(400, `The request lacks "${lacking}".`);
  return body as Body;
}

/** A list of records, as a body or one of its fields holds it. */
export function recordsIn<Item extends object>(list: unknown): Item[] {
  if (!Array.isArray(list) || !list.every(isRecord)) throw new Refusal(400, "The request couldn't be read.");
  return list as Item[];
}

/** The zone that a request names, if there is one of that name. */
export function namedZone({ headers }: FastifyRequest): string | undefined {
  const zone = headers['time-zone'];
  try {
    return typeof zone === 'string' && dateIn(zone, 0) ? zone : undefined;
  } catch {
    return undefined;
  }
}

/** The zone of the sender's clocks: the last one that their phone has named, or India's. */
export const zoneOf = ({ zone }: FastifyRequest) => zone;

/** The person whom the path names. Access was checked before. */
export const personIn = ({ world }: Server, request: FastifyRequest): Person => world.get(parameter(request, 'person'));

export function windowIn(request: FastifyRequest): [number, number] {
  const instant = (name: string) => instantOf(Number(parameter(request, name)));
  const window: [number, number] = [instant('start'), instant('end')];
  if (window.some(Number.isNaN)) throw new Refusal(400, 'The request names no period.');
  return window;
}

/** What a sign-in tells of its account: the app asks whether one on hold comes back. */
export const accountOf = ({ profile, suspended }: Person) => ({
  email: profile.email,
  ...(suspended && { accountType: 'restore' }),
});

/** Answers that all went well to a request whose reply nobody reads. */
export const done = () => ({ status: 'Success' });
