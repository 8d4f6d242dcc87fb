import { useSyncExternalStore } from 'react';
import type { moreIcons } from './moreIcons';
import { startIcons } from './startIcons';

type StartIconName = keyof typeof startIcons;
export type IconName = StartIconName | keyof typeof moreIcons;

let more: typeof moreIcons | undefined;
let loading = false;
const listeners = new Set<() => void>();

async function load() {
  if (loading || more) return;
  loading = true;
  try {
    more = (await import('./moreIcons')).moreIcons;
    listeners.forEach((listener) => listener());
  } catch {
    // The next icon that is drawn tries again.
  } finally {
    loading = false;
  }
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  void load();
  return () => listeners.delete(listener);
}

const nothingToWaitFor = () => () => {};

const isStartIcon = (name: IconName): name is StartIconName => name in startIcons;

/** The outline of an icon. A browser loads most of them after the first page. */
export function useIconPath(name: IconName): string | undefined {
  const atHand = isStartIcon(name);
  const loaded = useSyncExternalStore(atHand ? nothingToWaitFor : subscribe, () => more);
  return atHand ? startIcons[name] : loaded?.[name];
}
