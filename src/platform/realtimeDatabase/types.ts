/** A record below a path, with the key under which it is stored. */
export type Child = Record<string, unknown> & { key: string };

/** A connection that mends itself; it belongs to one signed-in person. */
export interface Connection {
  /**
   * Hears all children of a path in the order of their keys, now and after each change, those on their
   * way included. Returns what ends it. After a refusal it is over.
   */
  listen(path: string, onChildren: (children: Child[]) => void, onRefused: () => void): () => void;
  /** A key for a new child of a path. It stands behind all that have been heard there. */
  newKey(path: string): string;
  /** Stores a record under its key. Fails when it is refused; without a network it waits, and is sent later. */
  put(path: string, key: string, record: object): Promise<void>;
  /** Connects anew at once; the client by itself waits up to five minutes between its attempts. */
  wake(): void;
  /** Forgets what has not been sent. */
  close(): Promise<void>;
}
