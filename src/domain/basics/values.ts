/** Whether something from outside is a record: neither a list nor nothing. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * What was read from outside, without its nulls: a field or an entry without a value is left out, so that
 * defaults hold. A list of numbers keeps its gaps, since their places mean something.
 */
export function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) {
    const items: unknown[] = value;
    const hasGaps = items.includes(null) && !items.some((item) => typeof item === 'number');
    return (hasGaps ? items.filter((item) => item !== null) : items).map(withoutNulls);
  }
  if (!isRecord(value)) return value;
  // Replies can be long: a plain loop takes half the time of a chain over the entries.
  const record: Record<string, unknown> = {};
  for (const field of Object.keys(value)) {
    const held = value[field];
    if (held !== null) record[field] = withoutNulls(held);
  }
  return record;
}

/** Whether a value is there, by kind. An empty text, 0 and an empty record count as missing. */
export const stringHasValue = (value: unknown) => Boolean(value);
export const numberHasValue = (value: unknown) => Boolean(value);
export const booleanHasValue = (value: unknown) => value === true;
export const objectHasValue = (value: unknown) => Boolean(value) && Object.keys(value as object).length > 0;
export const arrayHasValue = (value: unknown) => Boolean(value) && (value as { length?: unknown }).length !== 0;

/** Whether two addresses are one person's; a missing one is nobody's. */
export const sameEmail = (one: string | undefined, other: string | undefined) =>
  Boolean(one) && one?.trim().toLowerCase() === other?.trim().toLowerCase();

export const hasProperty = (record: object | null | undefined, key: string) =>
  Boolean(record) && Object.hasOwn(record as object, key);

/** Whether some field of a record reads like the value, whatever the letter case. */
export const checkObjectGivenValue = (record: object, value: unknown) =>
  value !== null &&
  value !== undefined &&
  Object.values(record).some(
    (field) => field !== null && field !== undefined && String(field).toLowerCase() === String(value).toLowerCase(),
  );

/** Compares two records field by field, one level deep. */
export function isTwoObjectsSame(one: Record<string, unknown>, other: Record<string, unknown>): boolean {
  const keys = Object.keys(one);
  return (
    keys.length === Object.keys(other).length &&
    keys.every((key) => Object.hasOwn(other, key) && one[key] === other[key])
  );
}

const pictureTypes: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
};

export function extractFileNameAndType(path: string) {
  const fileName = path.slice(path.lastIndexOf('/') + 1);
  const extension = fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase();
  return { fileName, fileType: pictureTypes[extension] ?? 'unknown' };
}
