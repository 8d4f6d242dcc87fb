import { isDeepStrictEqual } from 'node:util';

export type Message = Record<string, unknown>;
type Listener = (thread: string, key: string, message: Message) => void;

interface Arrived {
  message: Message;
  /** When it came, by the server's clock: the writer's may be wrong. */
  at: number;
}

/** The messages of every chat thread by their keys, whose order is that of their making. */
export class Threads {
  private threads = new Map<string, Map<string, Arrived>>();
  private listeners = new Set<Listener>();

  clear() {
    this.threads.clear();
  }

  remove(thread: string) {
    this.threads.delete(thread);
  }

  messagesOf(thread: string): Record<string, Message> {
    return Object.fromEntries([...(this.threads.get(thread) ?? [])].map(([key, { message }]) => [key, message]));
  }

  /** Messages are never changed. One that comes a second time, as after a lost connection, is the same. */
  add(thread: string, key: string, message: Message, at = Date.now()): boolean {
    const messages = this.threads.get(thread) ?? new Map<string, Arrived>();
    const known = messages.get(key);
    if (known) return isDeepStrictEqual(known.message, message);
    this.threads.set(thread, messages.set(key, { message, at }));
    this.listeners.forEach((listener) => listener(thread, key, message));
    return true;
  }

  /** How many messages of others have come since a moment. */
  newFor(reader: string, thread: string | null, since: string | null): number {
    const from = since === null ? 0 : Date.parse(since);
    const messages = [...(this.threads.get(thread ?? '')?.values() ?? [])];
    return messages.filter(({ message, at }) => at > from && String(message.user_id) !== reader).length;
  }

  latest(thread: string | null): number {
    return Math.max(0, ...[...(this.threads.get(thread ?? '')?.values() ?? [])].map(({ at }) => at));
  }

  onMessage(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}
