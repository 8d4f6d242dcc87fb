import { engagement } from '@/platform/engagement';
import { productAnalytics } from '@/platform/productAnalytics';

type Properties = object | null | undefined;

/** Fields of these names never leave for a service that counts what people do. */
const secret = /password|token|secret|credential|authori[sz]ation|authcode|^otp$|^appleUserId$/i;

/** The record without passwords, codes and tokens; nothing when nothing is left. */
function stripSecrets(properties: Properties): Record<string, unknown> | undefined {
  const kept = Object.entries(properties ?? {}).filter(([name]) => !secret.test(name));
  return kept.length > 0 ? Object.fromEntries(kept) : undefined;
}

/** Records an event with the engagement service. */
export function captureEvent(name: string, properties?: Properties) {
  engagement.recordEvent(String(name), stripSecrets(properties));
}

/** Records an event with the product analytics. */
export async function captureFirebaseAnalyticEvent(name: string, parameters?: Properties): Promise<void> {
  try {
    await productAnalytics.logEvent(name, stripSecrets(parameters));
  } catch {
    // Nobody waits for an event.
  }
}

/** The social network gets no events. */
export function captureFbEvent(_name: string, _parameters?: Properties) {}

export function capturePurchaseLog(amount: number, currency: string, parameters: object) {
  productAnalytics.logPurchase(amount, currency, parameters);
}

/** Sets properties of the person at the engagement service; others stay. */
export function captureUserProperties(properties: object) {
  const kept = stripSecrets(properties);
  if (kept) engagement.setProfile(kept);
}

export function onUserLogin(properties: object) {
  engagement.userLogin({ ...stripSecrets(properties) });
}
