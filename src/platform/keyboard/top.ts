let top: number | undefined;
const listeners = new Set<() => void>();

/** How far below the screen's upper edge the open keyboard begins; nothing while it is closed. */
export const keyboardTop = () => top;

export function moveKeyboard(to: number | undefined) {
  top = to;
  listeners.forEach((listener) => listener());
}

/** Tells each time that the keyboard opens, moves or closes. */
export function onKeyboard(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
