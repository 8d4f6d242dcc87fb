import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { platformKind } from '@/platform/device';
import { healthPlatform } from '@/platform/healthPlatform';
import { bodyOf } from '@/services/ask';
import type { Answer } from '@/services/ask';
import { logErrorToConsole, sendLog } from '@/services/errorLog';
import type { HealthProviderLink, LifePlan } from '@/services/records';
import { getAppleLastSyncTime, linkHealthProvider, submitHealthReadings } from '@/services/requests/devices';
import { getLifePlan } from '@/services/requests/plans';
import { store } from '.';
import type { RootState } from '.';
import { keepHealthPlatformOwner } from './actions/stored';
import { readHealthPlatform } from './healthPlatform';

/** Asks for access to Apple's health data; what is refused is simply not read. */
export const initalizeAppleHealthKit = () =>
  healthPlatform.askForAccess({ again: true }).catch(() => console.debug('[ERROR] Cannot grant permissions!'));

/** Asks for access to Health Connect; fails when there is none. */
export const initializeHealthConnect = () => healthPlatform.askForAccess({ again: true });

/** Sends what the phone's health platform has measured since the last exchange, whole days at a time. */
export async function exchangeHealthData(participantId: string): Promise<boolean> {
  try {
    const { latestDate } = bodyOf(await getAppleLastSyncTime({ userId: participantId }));
    const last = latestDate ? new Date(Number(latestDate)) : new Date();
    const readings = await readHealthPlatform(startOfDay(last).toISOString(), endOfDay(new Date()).toISOString());
    bodyOf(await submitHealthReadings(readings, participantId));
    return true;
  } catch (error) {
    logErrorToConsole(error, { screenName: 'HealthSync', functionClass: 'exchangeHealthData', id: participantId });
    return false;
  }
}

/**
 * Whether the platform of this phone is linked. An account stays linked on every phone, but a phone measures one
 * person: nobody else who signs in on it gets those readings.
 */
export const isLinked = ({ product }: RootState, link: LifePlan['appleFitAuth']) =>
  Number(link?.active) === 1 && ['', product.profileDetails.id].includes(product.healthPlatformOwner);

/** The same for somebody who has linked the platform of this phone. True when something was sent. */
export async function syncHealthPlatform(): Promise<boolean> {
  const { profileDetails, productData } = store.getState().product;
  const { ios, android } = { ios: productData?.appleFitAuth, android: productData?.healthConnectAuth };
  const link = { ios, android, web: undefined }[platformKind()];
  if (profileDetails.id === undefined || !isLinked(store.getState(), link)) return false;
  store.dispatch(keepHealthPlatformOwner(profileDetails.id));
  return exchangeHealthData(profileDetails.id);
}

/** Switches a health platform on or off on the server, and hands back the life plan as it is then, if it comes. */
export async function toggleHealthProvider(
  link: HealthProviderLink,
  email: string,
): Promise<{ response: Answer<unknown>; lifeplanData?: LifePlan }> {
  const response = await linkHealthProvider(link);
  if (!response.ok) {
    sendLog('Health Provider Toggle Api Error', { error: response.reason, provider: link.source });
    return { response };
  }
  if (link.active === 1) store.dispatch(keepHealthPlatformOwner(link.userId));
  const plan = await getLifePlan(email);
  return { response, lifeplanData: plan.ok ? plan.body : undefined };
}
