import type { FastifyRequest } from 'fastify';

/** The demo data name their files without the host, which only the request knows. */
export const withHost = (json: string, { protocol, host }: FastifyRequest) =>
  json.replace(/"(\/(?:content|site)\/)/g, `"${protocol}://${host}$1`);
