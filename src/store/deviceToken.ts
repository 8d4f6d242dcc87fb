import { buildNumber, ipAddress, platformKind } from '@/platform/device';
import { nfcSupported } from '@/platform/nfc';
import { getfirebaseToken } from '@/services/device';
import { sendLog } from '@/services/errorLog';
import type { DeviceTokenRecord } from '@/services/records';
import { updateToken } from '@/services/requests/account';
import { store } from '.';

/** What the server needs to reach this phone. A fact that can't be had is left empty. */
export async function deviceTokenRecord(email: string): Promise<DeviceTokenRecord> {
  const [fcmToken, address, readsSensors] = await Promise.all([
    getfirebaseToken(),
    ipAddress().catch(() => ''),
    nfcSupported().catch(() => false),
  ]);
  const place = store.getState().product.userLatLongCity;
  return {
    email,
    deviceType: platformKind(),
    fcmToken,
    version: buildNumber(),
    ipAddress: address,
    city: (place && place.cityName) || '',
    state: (place && place.stateName) || '',
    nfcSupported: readsSensors,
  };
}

/** Tells the server how to reach this phone; nothing waits for it and nothing depends on it. */
export async function sendDeviceToken(email: string): Promise<void> {
  const answer = await updateToken(await deviceTokenRecord(email));
  if (!answer.ok && answer.status === undefined) sendLog('update token Api Error', { error: answer.reason });
}
