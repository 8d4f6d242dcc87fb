import { sendLog } from '@/services/errorLog';
import { SOMETHING_WENT_WRONG } from '@/services/failureTexts';
import { showAlert, showToast } from '@/services/notices';
import type { CityRecord } from '@/services/records';
import { getAllCities } from '@/services/requests/places';

/** Every city to choose from, or nothing when the list can't be had; `quietly` says nothing about it. */
export async function loadAllCities(quietly: boolean): Promise<CityRecord[] | undefined> {
  const answer = await getAllCities();
  if (answer.ok) return answer.body;
  if (answer.status === undefined) sendLog('Search Location Api Error', { error: answer.reason });
  if (quietly) return undefined;
  if (answer.status === undefined) showAlert(answer.reason);
  else showToast(SOMETHING_WENT_WRONG, 'long');
  return undefined;
}
