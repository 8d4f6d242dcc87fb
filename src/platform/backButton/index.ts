let deciders: readonly (() => boolean)[] = [];

/** Asks for the browser's back button, the newest first, until one has decided. Returns what ends it. */
export function onBack(decide: () => boolean): () => void {
  deciders = [...deciders, decide];
  return () => {
    deciders = deciders.filter((other) => other !== decide);
  };
}

/** Whether a page has decided by itself what the press does. */
export const pressBack = () => deciders.toReversed().some((decide) => decide());
