import type { FastifyRequest } from 'fastify';
import { Refusal } from './refusal';
import type { Sessions } from './sessions';

/** Where requests name the person whom they are about. */
const inQuery = ['email', 'participantId', 'userId', 'senderId', 'expertId', 'suspended_by', 'deleted_by'];
const inBody = ['email', 'participantId', 'userId', 'navigatorId', 'createdBy', 'updatedBy'];

/** Everybody whom a record names, at any depth. */
function named(record: unknown, fields: readonly string[]): unknown[] {
  if (typeof record !== 'object' || record === null) return [];
  return Object.entries(record).flatMap(([field, value]: [string, unknown]) => {
    if (typeof value === 'object') return named(value, fields);
    return fields.includes(field) && value !== undefined && value !== '' ? [value] : [];
  });
}

/** Lets a request through only if its session may act for everyone whom it names. */
export function checkAccess(request: FastifyRequest, sessions: Sessions) {
  sessions.emailOf(request);
  const names = [
    ...named(request.params, ['person']),
    ...named(request.query, inQuery),
    ...named(request.body, inBody),
  ];
  for (const name of new Set(names)) sessions.check(request, name);
}

function hostOf(origin: string) {
  try {
    return new URL(origin).host;
  } catch {
    return undefined;
  }
}

/** Refuses requests of other sites' pages: the browser would add the session's cookie to them. */
export function checkOrigin(request: FastifyRequest, allowedOrigins: readonly string[]) {
  const { origin, 'sec-fetch-site': site } = request.headers;
  const isOwn = origin
    ? hostOf(origin) === request.host || allowedOrigins.includes(origin)
    : site !== 'cross-site' && site !== 'same-site';
  if (!isOwn) throw new Refusal(403, 'This page may not use the server.');
}
