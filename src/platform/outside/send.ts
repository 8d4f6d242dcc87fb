import { settings } from '../settings';

/** Hands reports to the local server. A service that can't be reached never disturbs the app. */
export function send(reports: readonly object[]): void {
  if (process.env.NODE_ENV === 'test') return;
  fetch(`${settings.localServer}/outside/events`, {
    method: 'POST',
    credentials: 'omit',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(reports),
    // It still arrives when the page is closed meanwhile.
    keepalive: true,
  }).catch(() => undefined);
}
