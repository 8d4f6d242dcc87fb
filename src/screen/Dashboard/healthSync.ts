/*
 * Asks the server how far earlier readings go, reads the phone's health platform from there to the
 * end of today and submits the result. Without a profile id or an active link for this platform
 * nothing is asked; a failure during the exchange is logged and comes back as false.
 */
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { platformKind } from '@/platform/device';
import { bodyOf } from '@/services/ask';
import { getAppleLastSyncTime, submitHealthReadings } from '@/services/requests/devices';
import { store } from '@/store';
import { readHealthPlatform } from '@/store/healthPlatform';
import { logDashboardError } from './useDetails';

/** Sends what the phone's health platform has measured since the last exchange. True when something was sent. */
export async function syncHealthPlatform(): Promise<boolean> {
  const { profileDetails, productData } = store.getState().product;
  const link = { ios: productData?.appleFitAuth, android: productData?.healthConnectAuth, web: undefined }[
    platformKind()
  ];
  if (!profileDetails.id || Number(link?.active) !== 1) return false;
  try {
    const { latestDate } = bodyOf(await getAppleLastSyncTime({ userId: profileDetails.id }));
    // Without a date from the server the window is today alone. With one it begins at the start of
    // that day, so that day is read again in full.
    const last = latestDate ? new Date(Number(latestDate)) : new Date();
    const readings = await readHealthPlatform(startOfDay(last).toISOString(), endOfDay(new Date()).toISOString());
    bodyOf(await submitHealthReadings(readings, productData?.id ?? ''));
    return true;
  } catch (error) {
    logDashboardError(error, 'syncHealthPlatform');
    return false;
  }
}
