import { countryOf } from '@/domain/places/cities';
import { timeZone } from '@/platform/device';
import { push } from '@/platform/push';
import { withPatience } from './withPatience';

/** A phone without a connection may never hear from its push service. */
const PATIENCE = 5000;

/** The push service's token of this phone, or an empty text. */
export async function getfirebaseToken(): Promise<string> {
  try {
    return (await withPatience(PATIENCE, () => push.token())) || '';
  } catch {
    console.debug('The push service gives no token');
    return '';
  }
}

export const getUserTimezone = timeZone;

/** The country that the phone's time zone lies in, or "Unknown". */
export const getUserCountry = () => countryOf(timeZone());
