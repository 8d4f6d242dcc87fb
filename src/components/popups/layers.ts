import { useEffect, useId, useSyncExternalStore } from 'react';

/** The popups, sheets and spinners that are open over the app, the topmost last. */
let open: readonly string[] = [];
const listeners = new Set<() => void>();

function change(layers: readonly string[]) {
  open = layers;
  listeners.forEach((listener) => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * Tells a layer whether it is the topmost one. Notices are drawn there: on phones
 * nothing that stands beneath an open layer can appear above it.
 */
export function useTopmostLayer(visible: boolean): boolean {
  const id = useId();
  useEffect(() => {
    if (!visible) return;
    change([...open, id]);
    return () => change(open.filter((layer) => layer !== id));
  }, [id, visible]);
  return useSyncExternalStore(subscribe, () => open.at(-1) === id);
}

/** Whether nothing stands over the app's own screens. */
export function useNoLayerOpen(): boolean {
  return useSyncExternalStore(subscribe, () => open.length === 0);
}
