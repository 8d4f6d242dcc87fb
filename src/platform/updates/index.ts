/** A browser always runs the newest app that its server has. */
export const watchForUpdates = (_onError: (error: unknown) => void) => {};
