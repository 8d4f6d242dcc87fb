/** Library texts are the same when they differ in letter case and in their first blank alone. */
export const libraryKey = (text: string) => text.replace(' ', '').toLowerCase();

/** A missing text is the same as nothing. */
export const looselyEqual = (one: string | null | undefined, other: string | null | undefined): boolean =>
  Boolean(one && other) && libraryKey(one ?? '') === libraryKey(other ?? '');
