import type { FastifyRequest } from 'fastify';

/** How an address without its host begins, in a field or a list that holds addresses: people may write such a text. */
const addressWithoutHost =
  /\/(?=(?:content|site)\/)(?<="\w*(?:url|link|path|image|picture|logo|thumbnail|video|measurement)s?":(?:\[(?:"[^"]*",)*)?"\/)/gi;

/** The demo data name their files without the host, which only the request knows. */
export const withHost = (json: string, { protocol, host }: FastifyRequest) =>
  json.replace(addressWithoutHost, `${protocol}://${host}/`);
