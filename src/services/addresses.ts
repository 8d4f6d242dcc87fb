/** A value as one step of an address: ordinary e-mail addresses and times stay as they look. */
export const pathValue = (value: string | number) =>
  encodeURIComponent(value).replace(/%(40|2B|3A)/g, (code) => decodeURIComponent(code));

/** A value behind an equals sign. */
export const queryValue = (value: string | number | boolean) => encodeURIComponent(value);

/** Joins values to the last part of an address. */
export const path = (...values: (string | number)[]) => values.map(pathValue).join('/');
