import { captureEvent, captureFbEvent, captureFirebaseAnalyticEvent } from './analytics';

/** Records an event with every service that counts it. */
export function captureEverywhere(name: string, properties?: object) {
  captureEvent(name, properties);
  captureFbEvent(name, properties);
  void captureFirebaseAnalyticEvent(name, properties);
}
