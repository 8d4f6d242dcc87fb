/** A word with its first letter alone in upper case. */
export const capitalised = (word: string | null | undefined) =>
  (word ?? '').charAt(0).toUpperCase() + (word ?? '').slice(1).toLowerCase();

/** Whether a text or figure is missing, empty or nothing but blanks. */
export const isBlank = (value: unknown) => String(value ?? '').trim() === '';
