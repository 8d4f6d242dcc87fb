import { readSecret, removeSecret, saveSecret, sessionKeptBy } from '@/platform/secrets';
import { settings } from '@/platform/settings';
import { storage } from '@/platform/storage';

const TOKEN = 'session';
/** A session that the server still has to be told to end. */
const ENDED = 'endedSession';

const byCookie = sessionKeptBy === 'cookie';

let token: Promise<string | null> | undefined;
let generation = 0;
let expiryTold = false;
const expiryListeners = new Set<() => void>();

const currentToken = () => (token ??= byCookie ? Promise.resolve(null) : readSecret(TOKEN));

function originOf(address: string): string {
  try {
    return new URL(address).origin;
  } catch {
    return '';
  }
}

/** Whether an address belongs to the maker's API, the only one that ever gets the credential. */
export const isApiAddress = (address: string) => originOf(address) === originOf(settings.apiBaseUrl);

/** What a request to the maker's API carries so that the server knows who asks. */
export async function credentialFor(address: string): Promise<Pick<RequestInit, 'credentials'> & { headers: Record<string, string> }> {
  if (!isApiAddress(address)) return { credentials: 'omit', headers: {} };
  if (byCookie) return { credentials: 'include', headers: {} };
  const value = await currentToken();
  return {
    credentials: 'omit',
    headers: { 'X-Session': 'bearer', ...(value && { Authorization: `Bearer ${value}` }) },
  };
}

/** Keeps the credential that a sign-in's reply carries. A browser has kept it by itself. */
export async function keepCredential(reply: Response): Promise<void> {
  if (reply.ok) expiryTold = false;
  const value = reply.headers?.get('X-Session-Token');
  if (!value) return;
  token = Promise.resolve(value);
  await saveSecret(TOKEN, value);
}

/** Marks the present session; replies are worth something only while it lasts. */
export const sessionStamp = () => generation;
export const sessionIsCurrent = (stamp: number) => stamp === generation;

async function tellServer(ended: string): Promise<void> {
  await fetch(`${settings.apiBaseUrl}/session`, {
    method: 'DELETE',
    ...(byCookie
      ? { credentials: 'include' }
      : { credentials: 'omit', headers: { Authorization: `Bearer ${ended}` } }),
  });
}

const readEnded = () => (byCookie ? storage.getItem(ENDED) : readSecret(ENDED));
const saveEnded = (ended: string) => (byCookie ? storage.setItem(ENDED, ended) : saveSecret(ENDED, ended));
const removeEnded = () => (byCookie ? storage.removeItem(ENDED) : removeSecret(ENDED));

let settling: Promise<void> | undefined;

async function settle() {
  const ended = await readEnded();
  if (!ended) return;
  await tellServer(ended);
  await removeEnded();
}

/**
 * Ends an earlier session that the server couldn't be told about, so that nobody else's
 * requests ever go out under it. Fails while the server can't be reached.
 */
export async function settleEarlierSession(): Promise<void> {
  settling ??= settle();
  try {
    await settling;
  } catch (error) {
    settling = undefined;
    throw error;
  }
}

/** Ends the session at once on this phone, and on the server as soon as it can be reached. */
export async function endSession(): Promise<void> {
  generation += 1;
  expiryTold = false;
  const ended = byCookie ? 'cookie' : await currentToken();
  token = Promise.resolve(null);
  if (!ended) return;
  const saved = saveEnded(ended);
  settling = saved.then(settle);
  if (!byCookie) await removeSecret(TOKEN);
  await settling.catch(() => {
    settling = undefined;
  });
}

/** Told once when the server no longer accepts the session. */
export function onSessionExpired(listener: () => void): () => void {
  expiryListeners.add(listener);
  return () => expiryListeners.delete(listener);
}

export function sessionExpired() {
  if (expiryTold) return;
  expiryTold = true;
  expiryListeners.forEach((listener) => listener());
}
