import type { FastifyRequest } from 'fastify';
import type { Sessions } from './sessions';

/** Where requests name the person whom they are about. */
const inQuery = ['email', 'participantId', 'userId', 'senderId', 'expertId', 'suspended_by', 'deleted_by'];
const inBody = ['email', 'participantId', 'userId', 'navigatorId', 'createdBy', 'updatedBy'];

function named(record: unknown, fields: readonly string[]): unknown[] {
  if (Array.isArray(record)) return record.flatMap((entry) => named(entry, fields));
  if (typeof record !== 'object' || record === null) return [];
  return fields
    .map((field) => (record as Record<string, unknown>)[field])
    .filter((value) => value !== undefined && value !== null && value !== '');
}

/** Lets a request through only if its session may act for everyone whom it names. */
export function checkAccess(request: FastifyRequest, sessions: Sessions) {
  sessions.emailOf(request);
  const names = [
    ...named(request.params, ['person']),
    ...named(request.query, inQuery),
    ...named(request.body, inBody),
  ];
  for (const name of new Set(names)) sessions.require(request, name);
}
