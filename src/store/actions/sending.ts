import { path } from '@/services/addresses';
import { getApiData, postApiData } from '@/services/apiData';

/** What stands in place of a reply that never came. */
export interface NoReply {
  message: string;
  status?: undefined;
}

/** Any reply of the server, whatever its status, or the failure that kept it away. */
export type Outcome = Response | NoReply;

const JSON_TEXT = 'application/json';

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

export const post = (address: string, body: unknown, remark?: string) =>
  outcomeOf(postApiData(address, body, true, JSON_TEXT), remark);
