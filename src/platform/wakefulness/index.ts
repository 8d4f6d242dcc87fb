/** A browser's screen is not ours to keep on. */
export const keepAwake = (_awake: boolean) => undefined;
