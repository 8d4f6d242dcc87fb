import type { FastifyInstance, FastifyRequest } from 'fastify';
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

/** A field of the body that the request can't do without. */
export function required(request: FastifyRequest, field: string): string {
  const text = textOf(request.body, field);
  if (!text) throw new Refusal(400, `The request lacks "${field}".`);
  return text;
}

export const zoneOf = (request: FastifyRequest) => String(request.headers['time-zone'] ?? 'Asia/Kolkata');

/** The person whom the path names. Access was checked before. */
export const personIn = ({ world }: Server, request: FastifyRequest): Person => world.get(parameter(request, 'person'));

export function windowIn(request: FastifyRequest): [number, number] {
  const window: [number, number] = [Number(parameter(request, 'start')), Number(parameter(request, 'end'))];
  if (window.some(Number.isNaN)) throw new Refusal(400, 'The request names no period.');
  return window;
}

/** Answers that all went well to a request whose reply nobody reads. */
export const done = () => ({ status: 'Success' });
