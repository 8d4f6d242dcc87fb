import { timeZone } from '@/platform/device';
import { queryValue } from './addresses';
import { EndpointTable } from './endpoints';
import { request } from './apiData';
import { readable } from './readable';

const PATIENCE = 10_000;
const SHORT_PATIENCE = 5_000;

/** Read once: a change of the zone shows after the next start. */
const zone = timeZone();

interface Exchange {
  body: unknown;
  ok: boolean;
}

async function exchange(address: string, method: string, body: unknown, timeout: number): Promise<Exchange> {
  const path = address.split('?')[0];
  console.debug('url', path);
  try {
    const reply = await request(address, {
      method,
      timeout,
      headers: { 'Content-Type': 'application/json', 'Time-Zone': zone },
      ...(body !== undefined && { body: JSON.stringify(body) }),
    });
    if (reply.ok) console.debug('response.status', reply.status);
    else console.debug('api err: ', path, reply.status);
    const text = await reply.text();
    return { body: readable(text), ok: reply.ok };
  } catch {
    throw new Error('something went wrong');
  }
}

/** Hands back the reply's body; a refusal's body is thrown. */
async function accepted(asked: Promise<Exchange>): Promise<unknown> {
  const { body, ok } = await asked;
  if (!ok) throw body;
  return body;
}

const base = EndpointTable.BASEURL;

const asQuery = (query: Record<string, string | number | boolean> = {}) => {
  const pairs = Object.entries(query).map(([name, value]) => `${queryValue(name)}=${queryValue(value)}`);
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
};

/** Requests of the questionnaire that makes a life plan: paths are relative, replies come read. */
export const sendGetRequest = (path: string, query?: Record<string, string | number | boolean>) =>
  accepted(exchange(base + path + asQuery(query), 'GET', undefined, PATIENCE));

/** The caller judges the body: a refusal is handed back like any other reply. */
export const sendPostRequest = async (path: string, body: unknown) =>
  (await exchange(base + path, 'POST', body, PATIENCE)).body;

export const sendPostRequestTwo = async (address: string, body: unknown) =>
  (await exchange(address, 'POST', body, SHORT_PATIENCE)).body;

export const sendPutRequest = (path: string, body: unknown) => accepted(exchange(base + path, 'PUT', body, PATIENCE));

export const deleteRequest = (path: string, body?: unknown) =>
  accepted(exchange(base + path, 'DELETE', body, PATIENCE));
