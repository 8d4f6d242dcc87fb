import type { FastifyReply, FastifyRequest } from 'fastify';

/** The bytes that a request asks for; nothing if it wants, or gets, them all. */
function rangeOf(
  { method, headers }: FastifyRequest,
  size: number,
  version: unknown,
): [first: number, last: number] | undefined {
  if (method !== 'GET') return undefined;
  // Whoever has a part of the file wants another one only if it is the same file still.
  if (headers['if-range'] && headers['if-range'] !== version) return undefined;
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(headers.range ?? '') ?? [];
  if (from) return [Number(from), to ? Math.min(Number(to), size - 1) : size - 1];
  return to ? [Math.max(size - Number(to), 0), size - 1] : undefined;
}

/**
 * Sends a file whole or in parts, whichever the request asks for. Players jump in films and sounds
 * that way, and some play nothing without it.
 */
export function partOf(request: FastifyRequest, reply: FastifyReply, file: Buffer): Buffer | string {
  void reply.header('X-Content-Type-Options', 'nosniff').header('Accept-Ranges', 'bytes');
  const range = rangeOf(request, file.length, reply.getHeader('ETag'));
  if (!range) return file;
  const [first, last] = range;
  if (first > last || first >= file.length) {
    void reply.code(416).type('text/plain').header('Content-Range', `bytes */${file.length}`);
    return '';
  }
  void reply.code(206).header('Content-Range', `bytes ${first}-${last}/${file.length}`);
  return file.subarray(first, last + 1);
}
