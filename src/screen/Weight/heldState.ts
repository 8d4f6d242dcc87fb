/** State that changes without a page, which follows it with `useSyncExternalStore`. */
export function heldState<State extends object>(initial: State) {
  let state = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => state,
    change(part: Partial<State>) {
      state = { ...state, ...part };
      listeners.forEach((listener) => listener());
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
