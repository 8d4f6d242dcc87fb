/**
 * Messages to the person: short texts that fade, and alerts that wait for an answer.
 * Whoever has something to say calls these; the notice host on the screen shows them.
 */
export type ToastLength = 'short' | 'long';

export interface Toast {
  kind: 'toast';
  id: number;
  text: string;
  length: ToastLength;
}

export interface AlertButton {
  text: string;
  onPress?: () => void;
  role?: 'cancel' | 'destructive';
}

export interface Alert {
  kind: 'alert';
  id: number;
  title: string;
  message: string;
  buttons: AlertButton[];
  /** Whether a tap outside or the back button closes it. */
  cancelable: boolean;
  /** How often it was told before somebody has read it. */
  times: number;
}

type Notice = Toast | Alert;

let nextId = 1;
let waiting: readonly Notice[] = [];
const listeners = new Set<() => void>();

function change(notices: readonly Notice[]) {
  waiting = notices;
  listeners.forEach((listener) => listener());
}

export function showToast(text: string, length: ToastLength = 'short') {
  change([...waiting, { kind: 'toast', id: nextId++, text, length }]);
}

export function showAlert(
  title: string,
  message = '',
  buttons: AlertButton[] = [{ text: 'OK' }],
  options: { cancelable?: boolean } = {},
) {
  const isPlain = (pressed: AlertButton[]) => pressed.every(({ onPress }) => !onPress);
  const told = waiting.find(
    (one) => one.kind === 'alert' && one.title === title && one.message === message && isPlain(one.buttons),
  );
  if (told?.kind === 'alert' && isPlain(buttons)) {
    // One is read instead of five, and says how many they were: each may be about an entry of its own.
    return change(waiting.map((one) => (one === told ? { ...told, times: told.times + 1 } : one)));
  }
  const cancelable = options.cancelable ?? false;
  change([...waiting, { kind: 'alert', id: nextId++, title, message, buttons, cancelable, times: 1 }]);
}

/** The notices not yet shown to the end, oldest first. The list is a new one after each change. */
export function currentNotices(): readonly Notice[] {
  return waiting;
}

export function dismissNotice(id: number) {
  change(waiting.filter((notice) => notice.id !== id));
}

export function clearNotices() {
  change([]);
}

export function subscribeToNotices(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
