import { countryOf } from '@/domain/places/cities';
import { timeZone } from '@/platform/device';
import { push } from '@/platform/push';
import { storage } from '@/platform/storage';
import { withPatience } from './withPatience';

/** A phone without a connection may never hear from its push service. */
const PATIENCE = 5000;

/** Written down while the token of somebody who has signed out is still valid. */
export const LEFT_TOKEN = 'leftPushToken';

/** Lets the push service forget this phone, so that nothing of the person who leaves is shown on it any more. */
export async function endPushToken(): Promise<void> {
  await storage.setItem(LEFT_TOKEN, 'true');
  await push.endToken();
  await storage.removeItem(LEFT_TOKEN);
}

/** Ends the token of somebody who has signed out without a connection. */
export async function endLeftPushToken(): Promise<void> {
  if ((await storage.getItem(LEFT_TOKEN)) !== null) await endPushToken();
}

/** The next person gets a token of their own. */
async function ownToken(): Promise<string> {
  await endLeftPushToken();
  return push.token();
}

/** The push service's token of this phone, or an empty text. */
export async function getfirebaseToken(): Promise<string> {
  try {
    return (await withPatience(PATIENCE, ownToken)) || '';
  } catch {
    console.debug('The push service gives no token');
    return '';
  }
}

export const getUserTimezone = timeZone;

/** The country that the phone's time zone lies in, or "Unknown". */
export const getUserCountry = () => countryOf(timeZone());
