import type { FastifyRequest } from 'fastify';
import { Refusal } from './refusal';

/** A file that came with a form. */
export class SentFile {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly data: Buffer,
  ) {}
}

/** A record or list that a form holds as text. */
function readable(value: unknown): unknown {
  if (typeof value !== 'string' || !/^\s*[{[]/.test(value)) return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

/** A form as a record of its fields, so that it is read and checked as any other body. */
export async function formIn(request: FastifyRequest): Promise<Record<string, unknown>> {
  const fields = new Map<string, unknown>();
  let isDoubled = false;
  for await (const part of request.parts()) {
    isDoubled ||= fields.has(part.fieldname);
    const value =
      part.type === 'file' ? new SentFile(part.filename, part.mimetype, await part.toBuffer()) : readable(part.value);
    fields.set(part.fieldname, value);
  }
  if (isDoubled) throw new Refusal(400, 'The form names a field twice.');
  return Object.fromEntries(fields);
}
