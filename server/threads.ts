import { isDeepStrictEqual } from 'node:util';

export type Message = Record<string, unknown>;
type Listener = (thread: string, key: string, message: Message) => void;

interface Arrived {
  message: Message;
  /** When it came, by the server's clock: the writer's may be wrong. */
  at: number;
}

interface Thread {
  messages: Map<string, Arrived>;
  /** When the last one came. */
  latest: number;
}

/** The messages of every chat thread by their keys, whose order is that of their making. */
export class Threads {
  private threads = new Map<string, Thread>();
  private listeners = new Set<Listener>();

  clear() {
    this.threads.clear();
  }

  remove(thread: string) {
    this.threads.delete(thread);
  }

  messagesOf(thread: string): Record<string, Message> {
    const messages = this.threads.get(thread)?.messages ?? [];
    return Object.fromEntries([...messages].map(([key, { message }]) => [key, message]));
  }

  /** Messages are never changed. One that comes a second time, as after a lost connection, is the same. */
  add(thread: string, key: string, message: Message, at = Date.now()): boolean {
    const { messages, latest } = this.threads.get(thread) ?? { messages: new Map<string, Arrived>(), latest: 0 };
    const known = messages.get(key);
    if (known) return isDeepStrictEqual(known.message, message);
    this.threads.set(thread, { messages: messages.set(key, { message, at }), latest: Math.max(latest, at) });
    this.listeners.forEach((listener) => listener(thread, key, message));
    return true;
  }

  /** How many messages of others have come since a moment. */
  newFor(reader: string, thread: string | null, since: string | null): number {
    const from = since === null ? 0 : Date.parse(since);
    const { messages, latest } = this.threads.get(thread ?? '') ?? {};
    if (!messages || !latest || latest <= from) return 0;
    return [...messages.values()].filter(({ message, at }) => at > from && String(message.user_id) !== reader).length;
  }

  latest(thread: string | null): number {
    return this.threads.get(thread ?? '')?.latest ?? 0;
  }

  onMessage(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
}
