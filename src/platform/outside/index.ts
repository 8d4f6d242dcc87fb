import { send } from './send';

const waiting: object[] = [];

const isPageSeen = () => typeof document !== 'undefined' && document.visibilityState === 'visible';

function sendAll() {
  if (waiting.length > 0) send(waiting.splice(0));
}

/**
 * Tells the local server what would go to an outside service. Nobody waits for it: a tap is counted
 * once what came of it has been drawn, or when the page is left before that.
 */
export function tellOutside(service: string, report: object): void {
  waiting.push({ service, ...report });
  if (!isPageSeen()) sendAll();
  else if (waiting.length === 1) requestAnimationFrame(() => setTimeout(sendAll));
}

/** The same, for what can't wait, together with all that happened before it. */
export function tellAtOnce(service: string, report: object): void {
  waiting.push({ service, ...report });
  sendAll();
}

if (typeof document !== 'undefined') document.addEventListener('visibilitychange', sendAll);
