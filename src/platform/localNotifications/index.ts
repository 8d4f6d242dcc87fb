import type { LocalNotification, LocalNotifications } from './types';

export type * from './types';

export type ShownNotification = LocalNotification & { id: string };

/** A browser page shows its notifications itself: these are the ones to draw. */
let shown: readonly ShownNotification[] = [];
let nextId = 1;
const watchers = new Set<() => void>();
const presses = new Set<(notification: LocalNotification) => void>();

function change(notifications: readonly ShownNotification[]) {
  shown = notifications;
  watchers.forEach((watcher) => watcher());
}

export const shownNotifications = () => shown;

export function watchNotifications(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

export function dismissNotification(id: string) {
  change(shown.filter((notification) => notification.id !== id));
}

export function pressNotification(notification: ShownNotification) {
  dismissNotification(notification.id);
  presses.forEach((press) => press(notification));
}

/** More than these cover the page, and hundreds that come together would stop it. The newest stay. */
const MOST_AT_ONCE = 3;

async function display(notification: LocalNotification): Promise<void> {
  change([...shown, { ...notification, id: notification.id ?? String(nextId++) }].slice(-MOST_AT_ONCE));
}

const timers = new Map<string, ReturnType<typeof setTimeout>>();

export const localNotifications: LocalNotifications = {
  createChannel: async () => undefined,
  display,
  async schedule(notification, at) {
    const id = String(nextId++);
    timers.set(
      id,
      setTimeout(() => void display({ ...notification, id }), at.getTime() - Date.now()),
    );
    return id;
  },
  async cancel(id) {
    clearTimeout(timers.get(id));
    dismissNotification(id);
  },
  dismissAll: async () => change([]),
  onPress(listener) {
    presses.add(listener);
    return () => presses.delete(listener);
  },
  onBackgroundPress: () => () => {},
  initialNotification: async () => null,
};
