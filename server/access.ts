import type { FastifyRequest } from 'fastify';
import { checkNavigator } from '@/domain/people/roles';
import { SentFile } from './forms';
import { Refusal } from './refusal';
import type { Server } from './service';

/** Where requests name the people whom they are about. */
const subjects = [
  'person',
  'email',
  'participantId',
  'userId',
  'senderId',
  'expertId',
  'navigatorId',
  'suspended_by',
  'deleted_by',
];
/** Where they name who wrote a record. */
const writers = ['createdBy', 'updatedBy', 'uploadedBy'];

/** Everybody whom a record names in these fields, at any depth. */
function named(record: unknown, fields: readonly string[], judged?: string): (string | number)[] {
  if (typeof record !== 'object' || record === null || record instanceof SentFile) return [];
  return Object.entries(record).flatMap(([field, value]: [string, unknown]) => {
    if (field === judged) return [];
    if (!fields.includes(field)) return named(value, fields, judged);
    if (value === undefined || value === null || value === '') return [];
    // A list or a record in place of a name could be read as one later on.
    if (typeof value !== 'string' && typeof value !== 'number') throw new Refusal(400, `"${field}" couldn't be read.`);
    return [value];
  });
}

/**
 * Lets a request through only if its session may act for everyone whom it names: in its address as
 * it was understood, and anywhere in its body or form.
 */
export function checkAccess(request: FastifyRequest, { sessions, world }: Server) {
  const { params, query, body } = request;
  if (typeof body !== 'object' && body !== undefined) throw new Refusal(400, "The request couldn't be read.");
  const whole = [params, query, body];
  const { judges } = request.routeOptions.config;
  for (const name of new Set(named(whole, subjects, judges))) sessions.check(request, name);
  // Coaches write in the records of many. That is no reason to end a participant's session.
  for (const name of new Set(named(whole, writers, judges))) {
    const writer = world.find(name);
    if (writer && !checkNavigator(writer.profile.role) && !sessions.mayActFor(request, name)) {
      throw new Refusal(403, 'Nobody can write in the name of somebody else.');
    }
  }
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
