import { EndpointTable } from '@/services/endpoints';
import { sendLog } from '@/services/errorLog';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showAlert, showToast } from '@/services/notices';
import type { CityRecord } from '@/services/records';
import { request } from '@/services/apiData';

/** Every city to choose from, or nothing when the list can't be had; `quietly` says nothing about it. */
export async function loadAllCities(quietly: boolean): Promise<CityRecord[] | undefined> {
  let reply: Response;
  try {
    reply = await request(`${EndpointTable.SEARCHLOCATION}/IND`);
  } catch (error) {
    if (!quietly) showAlert('Please check your network connection');
    sendLog('Search Location Api Error', { error: error instanceof Error ? error.message : '' });
    return undefined;
  }
  const cities: unknown = await reply.json().catch(() => undefined);
  if (reply.ok && Array.isArray(cities)) return cities as CityRecord[];
  if (!quietly) showToast(SOMETHING_WENT_WRONG, 'long');
  return undefined;
}
