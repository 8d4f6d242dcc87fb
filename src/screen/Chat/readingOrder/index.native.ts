/** A phone reads its page by where things stand. */
export const useReadingOrder = (_list: unknown) => () => undefined;
