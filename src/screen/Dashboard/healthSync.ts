import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { platformKind } from '@/platform/device';
import { store } from '@/store';
import { getAppleLastSyncTime } from '@/store/actions';
import { readHealthPlatform, submitHealthReadings } from '@/store/healthPlatform';
import { logDashboardError } from './useDetails';

/** Sends what the phone's health platform has measured since the last exchange. True when something was sent. */
export async function syncHealthPlatform(): Promise<boolean> {
  const { profileDetails, productData } = store.getState().product;
  const link = { ios: productData?.appleFitAuth, android: productData?.healthConnectAuth, web: undefined }[
    platformKind()
  ];
  if (!profileDetails.id || Number(link?.active) !== 1) return false;
  try {
    const reply = await getAppleLastSyncTime({ userId: profileDetails.id });
    if (reply.status !== 200) throw new Error('last sync api error');
    const { latestDate } = (await reply.json()) as { latestDate?: number | string | null };
    const last = latestDate ? new Date(Number(latestDate)) : new Date();
    const readings = await readHealthPlatform(startOfDay(last).toISOString(), endOfDay(new Date()).toISOString());
    await submitHealthReadings(readings, productData?.id ?? '');
    return true;
  } catch (error) {
    logDashboardError(error, 'syncHealthPlatform');
    return false;
  }
}
