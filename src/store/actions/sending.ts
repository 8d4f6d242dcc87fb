import { path } from '@/services/addresses';
import {
  AcceptAllApiData,
  getApiData,
  patchApiData,
  postApiData,
  putApiData,
  timeoutGetApiData,
} from '@/services/apiData';

/** What stands in place of a reply that never came. */
export interface NoReply {
  message: string;
  status?: undefined;
}

/** Any reply of the server, whatever its status, or the failure that kept it away. */
export type Outcome = Response | NoReply;

const JSON_TEXT = 'application/json';

/** What may take its time, such as an address or a plan that the server computes anew. */
export const LONG_PATIENCE = 30_000;

/** How long a person is left waiting for an answer, in milliseconds. */
export const PATIENCE = 5000;

export const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** Hands back what a request led to; it never fails. The remark goes to the debug console when no reply came. */
export async function outcomeOf(request: Promise<Response>, remark?: string): Promise<Outcome> {
  try {
    return await request;
  } catch (error) {
    if (remark) console.debug(remark);
    return error instanceof Error ? error : { message: String(error) };
  }
}

export { path };

export const read = (address: string, remark?: string) => outcomeOf(getApiData(address), remark);

/** Reads what a person waits for, and gives up after a while. */
export const readSoon = (address: string, remark?: string) => outcomeOf(timeoutGetApiData(address, PATIENCE), remark);

export const post = (address: string, body: unknown, remark?: string) =>
  outcomeOf(postApiData(address, body, true, JSON_TEXT), remark);

export const postNothing = (address: string) => outcomeOf(postApiData(address, '', false, JSON_TEXT));

export const put = (address: string, body: unknown) => outcomeOf(putApiData(address, body, true));

export const patchNothing = (address: string) => outcomeOf(patchApiData(address, '', false, JSON_TEXT));

type ChangingMethod = 'POST' | 'PUT' | 'DELETE';

/** Sends a change and takes any kind of answer; without a body none is sent. */
export const change = (method: ChangingMethod, address: string, body?: unknown, timeout = PATIENCE) =>
  AcceptAllApiData(address, method, body ?? '', JSON_TEXT, timeout, body !== undefined);
