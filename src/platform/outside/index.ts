import { settings } from '../settings';

/**
 * Tells the local server what would go to an outside service. Nobody waits for it, and
 * a service that can't be reached never disturbs the app.
 */
export function tellOutside(service: string, report: object): void {
  if (process.env.NODE_ENV === 'test') return;
  fetch(`${settings.localServer}/outside/events`, {
    method: 'POST',
    credentials: 'omit',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ service, ...report }),
  }).catch(() => undefined);
}
