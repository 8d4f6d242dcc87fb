import { settings } from '../settings';
import type { Push, PushMessage } from './types';

export type * from './types';

const listeners = new Set<(message: PushMessage) => void>();
let source: EventSource | undefined;

/** A browser gets its messages from the local server. */
function listen() {
  if (source || typeof EventSource === 'undefined') return;
  source = new EventSource(`${settings.localServer}/outside/push`);
  source.onmessage = ({ data }: MessageEvent<string>) => {
    const message = JSON.parse(data) as PushMessage;
    listeners.forEach((listener) => listener(message));
  };
}

export const push: Push = {
  token: async () => 'browser',
  onTokenRefresh: () => () => {},
  endToken: async () => undefined,
  onMessage(listener) {
    listeners.add(listener);
    listen();
    return () => listeners.delete(listener);
  },
  onOpened: () => () => {},
  initialMessage: async () => null,
  setBackgroundHandler: () => {},
};
