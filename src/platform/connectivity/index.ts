/** Tells each change of the connection, and the present state when it is offline. */
export function onConnectivityChange(listener: (connected: boolean) => void): () => void {
  if (typeof window === 'undefined' || !window.addEventListener) return () => {};
  const tell = () => listener(navigator.onLine);
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  if (!navigator.onLine) tell();
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}

interface Line {
  saveData?: boolean;
  effectiveType?: string;
}

/** Whether nothing should be fetched that nobody has asked for yet: the line is slow, or the person spares it. */
export function savesData(): boolean {
  // Not every browser tells.
  const { connection } = (globalThis.navigator ?? {}) as { connection?: Line };
  const { saveData = false, effectiveType = '4g' } = connection ?? {};
  return saveData || effectiveType !== '4g';
}
