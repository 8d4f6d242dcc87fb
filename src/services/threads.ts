import type { Child, Connection } from '@/platform/realtimeDatabase/types';
import { storage } from '@/platform/storage';
import { EndpointTable } from './endpoints';
import { showToast } from './notices';
import type { ChatMessage, KeyedMessage } from './records';
import { sessionToken } from './session';

/** What the phone keeps of messages until they have arrived. */
const UNSENT = 'unsentMessages';

interface Unsent {
  thread: string;
  key: string;
  message: ChatMessage;
}

/** The phone also keeps when the newest message of a thread arrived that had to wait: nobody can have seen it before. */
const LATE = 'lateMessages';
const AT_ONCE = 2000;

type LateMessages = Readonly<Partial<Record<string, { key: string; arrived: string }>>>;

let connection: Promise<Connection> | undefined;
/** Counts the sign-outs: what was begun before one must not go on after it. */
let signOuts = 0;
let unsent: readonly Unsent[] = [];
let late: LateMessages = {};
const listeners = new Set<() => void>();

const messagesAt = (thread: string) => `${EndpointTable.CHATFIREBASELINK}${thread}/message`;

/** An empty id, or one with signs of the database's own, would name a place that others share. */
export const isThreadId = (thread: unknown): thread is string | number => /^[^.#$[\]/\s]+$/.test(String(thread ?? ''));

function keepUnsent(next: readonly Unsent[]) {
  unsent = next;
  listeners.forEach((listener) => listener());
  const written = next.length > 0 ? storage.setItem(UNSENT, JSON.stringify(next)) : storage.removeItem(UNSENT);
  written.catch(() => console.debug('Unsent messages last until the app is closed'));
}

function noteArrival({ thread, key, message }: Unsent) {
  const now = Date.now();
  if (now - Date.parse(message.updated_at ?? '') < AT_ONCE) return;
  late = { ...late, [thread]: { key, arrived: new Date(now).toISOString() } };
  storage.setItem(LATE, JSON.stringify(late)).catch(() => console.debug('Arrivals are known until the app is closed'));
}

/** Sends under the key that the message keeps, so that it stands once however often it is sent. */
async function put(open: Connection, sent: Unsent) {
  const { thread, key, message } = sent;
  const owner = connection;
  try {
    await open.put(messagesAt(thread), key, message);
    if (connection === owner) noteArrival(sent);
  } finally {
    if (connection === owner) keepUnsent(unsent.filter((other) => other.key !== key));
  }
}

async function readUnsent(): Promise<Unsent[]> {
  try {
    const kept: unknown = JSON.parse((await storage.getItem(UNSENT)) ?? '[]');
    return Array.isArray(kept) ? (kept as Unsent[]) : [];
  } catch {
    return [];
  }
}

async function readLate(): Promise<LateMessages> {
  try {
    return (JSON.parse((await storage.getItem(LATE)) ?? '{}') ?? {}) as LateMessages;
  } catch {
    return {};
  }
}

/** The database's client is large: only who opens a thread, or is about to, fetches it. What an earlier visit left goes out. */
async function connectAnew(): Promise<Connection> {
  const begun = signOuts;
  const [{ connect }, token, kept, arrivals] = await Promise.all([
    import('@/platform/realtimeDatabase'),
    sessionToken(),
    readUnsent(),
    readLate(),
  ]);
  if (begun !== signOuts) throw new Error('Signed out meanwhile');
  late = { ...arrivals, ...late };
  const open = connect(token);
  if (kept.length > 0) keepUnsent(kept);
  for (const message of kept) put(open, message).catch(() => showToast("A chat message couldn't be sent.", 'long'));
  return open;
}

function connected(): Promise<Connection> {
  const attempt = (connection ??= connectAnew());
  attempt.catch(() => {
    // What could not be fetched is fetched anew the next time.
    if (connection === attempt) connection = undefined;
  });
  return attempt;
}

/** Connects while somebody still looks for the thread to open. */
export const prepareThreads = () =>
  connected().then(
    () => undefined,
    () => console.debug('It is tried anew with the first thread'),
  );

interface ThreadListener {
  /** The whole thread, oldest first, now and after each change. */
  onMessages: (messages: KeyedMessage[]) => void;
  /** The thread belongs to others, or the client could not be had. Nothing more is heard. */
  onRefused: () => void;
}

/** Listens to a thread. Returns what ends it. */
export function listenToThread(thread: string, { onMessages, onRefused }: ThreadListener): () => void {
  let stop: (() => void) | undefined;
  let ended = false;
  const refused = () => {
    if (!ended) onRefused();
  };
  connected().then((open) => {
    if (ended) return;
    stop = open.listen(messagesAt(thread), (children: Child[]) => onMessages(children as KeyedMessage[]), refused);
  }, refused);
  return () => {
    ended = true;
    stop?.();
  };
}

/** Adds a message to a thread. Fails when it is refused; without a network it waits, also over a restart of the app. */
export async function sendMessage(thread: string, message: ChatMessage): Promise<void> {
  const open = await connected();
  const sent = { thread, key: open.newKey(messagesAt(thread)), message };
  keepUnsent([...unsent, sent]);
  await put(open, sent);
}

/** How many messages still wait to be sent, those of an earlier visit among them. */
export const countUnsent = async () => unsent.length || (await readUnsent()).length;

/** Sends what an earlier visit left, whether or not somebody opens a thread. */
export async function sendUnsent(): Promise<void> {
  if ((await readUnsent()).length > 0) await prepareThreads();
}

/** The messages that have not arrived yet. The list is a new one after each change. */
export const unsentMessages = () => unsent;

/** By thread, the newest message that had to wait, and when it arrived. */
export const lateMessages = () => late;

export function onUnsentChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Tries at once to reach the database, which is asked ever more seldom while it can't be. */
export const wakeDatabase = async (): Promise<void> => (await connection)?.wake();

/** For a sign-out: what has not been sent must not go out under the next person's name. */
export async function closeDatabase(): Promise<void> {
  const open = connection;
  connection = undefined;
  signOuts += 1;
  keepUnsent([]);
  late = {};
  await storage.removeItem(LATE).catch(() => undefined);
  await (await open)?.close();
}
