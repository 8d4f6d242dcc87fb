let pending: ReturnType<typeof setTimeout> | undefined;

/** Waits with a call until there has been none for a while, through this or any other function made here. */
export const debounceFunction =
  <Arguments extends unknown[]>(work: (...given: Arguments) => void, milliseconds: number) =>
  (...given: Arguments) => {
    clearTimeout(pending);
    pending = setTimeout(() => work(...given), milliseconds);
  };
