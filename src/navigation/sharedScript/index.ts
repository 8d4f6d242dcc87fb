declare global {
  /** The address of what several pages share, while it is held back. */
  var sharedScript: string | undefined;
  /** Fetches a part of the app that is loaded later. */
  var __loadBundleAsync: ((address: string) => Promise<void>) | undefined;
}

/**
 * The very first page needs nothing of what the other pages share. `public/index.html` holds that
 * script back, and the first part that is loaded later brings it along.
 */
export function loadSharedScriptLater() {
  const load = globalThis.__loadBundleAsync;
  const shared = globalThis.sharedScript;
  if (!load || !shared) return;
  globalThis.__loadBundleAsync = async (address) => {
    await load(shared);
    await load(address);
  };
}
