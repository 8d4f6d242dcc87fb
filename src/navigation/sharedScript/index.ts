/**
 * A browser gets what several pages share as one script. The very first page needs none of it,
 * so `public/index.html` holds it back until the first other page is loaded.
 */
declare global {
  var sharedScript: string | undefined;
  var __loadBundleAsync: ((path: string) => Promise<void>) | undefined;
}

const loadScript = globalThis.__loadBundleAsync;
const shared = globalThis.sharedScript;

if (loadScript && shared) {
  globalThis.__loadBundleAsync = async (path) => {
    await loadScript(shared);
    await loadScript(path);
  };
}

export {};
