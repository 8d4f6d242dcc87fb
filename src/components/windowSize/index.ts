import { useSyncExternalStore } from 'react';

const measured = () => ({
  width: document.documentElement.clientWidth,
  height: document.documentElement.clientHeight,
});

let size = measured();
const listeners = new Set<() => void>();
window.addEventListener('resize', () => {
  size = measured();
  listeners.forEach((listener) => listener());
});

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The window's size. The framework's own counts without the keyboard that lies over it, and all texts would shrink. */
export const useWindowSize = () => useSyncExternalStore(subscribe, () => size);
