type Slice = Record<string, unknown>;

const isRecord = (value: unknown): value is Slice =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether a stored value has the form that the slice's own value has: a list, a record or anything at all. */
function fits(stored: unknown, own: unknown): boolean {
  if (own === null || own === undefined) return true;
  if (Array.isArray(own)) return Array.isArray(stored);
  return typeof own === 'object' ? typeof stored === 'object' && stored !== null : stored !== null;
}

/**
 * What of a stored session the app can live with. An older app has kept replies of any form, and
 * one `null` in place of a profile would stop every page at each start.
 */
export function soundState(stored: object, own: object): object {
  const slices = Object.entries(stored).flatMap(([name, slice]) => {
    const ownSlice = (own as Slice)[name];
    if (!isRecord(ownSlice)) return [[name, slice]];
    if (!isRecord(slice)) return [];
    return [[name, Object.fromEntries(Object.entries(slice).filter(([field, value]) => fits(value, ownSlice[field])))]];
  });
  return Object.fromEntries(slices) as object;
}
