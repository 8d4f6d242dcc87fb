import { readSecret, removeSecret, saveSecret, sessionKeptBy } from '@/platform/secrets';
import { settings } from '@/platform/settings';
import { storage } from '@/platform/storage';
import { withPatience } from './withPatience';

/** Hands back false where the session turns out to go on. */
type ExpiryListener = () => Promise<boolean | void> | void;

const TOKEN = 'session';
/** A session that the server still has to be told to end. */
const ENDED = 'endedSession';
const PATIENCE = 30_000;

const byCookie = sessionKeptBy === 'cookie';

let token: Promise<string | null> | undefined;
let generation = 0;
let expiryTold = false;
let endExpected = false;
const expiryListeners = new Set<ExpiryListener>();

/** A key store that can't be read, as after a move to a new phone, counts as empty. */
const currentToken = () => (token ??= byCookie ? Promise.resolve(null) : readSecret(TOKEN).catch(() => null));

function originOf(address: string): string {
  try {
    return new URL(address).origin;
  } catch {
    return '';
  }
}

/**
 * Whether an address belongs to the maker's API, the only one that ever gets the session's credential.
 * The public content storage may stand on the same server.
 */
export const isApiAddress = (address: string) =>
  originOf(address) === originOf(settings.apiBaseUrl) && !address.startsWith(`${settings.contentBaseUrl}/`);

/** The clinics' appointment server knows the app itself, not the person. */
function appointmentCredential(address: string): Record<string, string> {
  const { appointmentServerBaseUrl, appointmentServerUser, appointmentServerPassword } = settings;
  if (!appointmentServerUser || originOf(address) !== originOf(appointmentServerBaseUrl)) return {};
  return { Authorization: `Basic ${btoa(`${appointmentServerUser}:${appointmentServerPassword}`)}` };
}

/** What a request carries so that the server knows who asks. */
export async function credentialFor(
  address: string,
): Promise<Pick<RequestInit, 'credentials'> & { headers: Record<string, string> }> {
  if (!isApiAddress(address)) return { credentials: 'omit', headers: appointmentCredential(address) };
  if (byCookie) return { credentials: (await sessionToEnd()) ? 'omit' : 'include', headers: {} };
  const value = await currentToken();
  return {
    credentials: 'omit',
    headers: { 'X-Session': 'bearer', ...(value && { Authorization: `Bearer ${value}` }) },
  };
}

/** For services that are no part of the API but know its sessions. Nothing in a browser, which sends its cookie. */
export const sessionToken = (): Promise<string | null> => currentToken();

/** Keeps the credential that a sign-in's reply carries. A browser has kept it by itself. */
export async function keepCredential(reply: Response): Promise<void> {
  if (reply.ok) expiryTold = false;
  const value = reply.headers?.get('X-Session-Token');
  if (!value) return;
  token = Promise.resolve(value);
  await saveSecret(TOKEN, value).catch(() => console.debug('The session lasts until the app is closed'));
}

/** Marks the present session; replies are worth something only while it lasts. */
export const sessionStamp = () => generation;
export const sessionIsCurrent = (stamp: number) => stamp === generation;

const readEnded = () => (byCookie ? storage.getItem(ENDED) : readSecret(ENDED));
const saveEnded = (ended: string) => (byCookie ? storage.setItem(ENDED, ended) : saveSecret(ENDED, ended));
const removeEnded = () => (byCookie ? storage.removeItem(ENDED) : removeSecret(ENDED));

/** The server was reached and hasn't ended the session. */
export class SessionStays extends Error {
  constructor(readonly status: number) {
    super("The earlier session couldn't be ended on the server. Please try again later.");
  }
}

async function tellServer(ended: string): Promise<void> {
  const reply = await withPatience(PATIENCE, (signal) =>
    fetch(`${settings.apiBaseUrl}/session`, {
      method: 'DELETE',
      signal,
      ...(byCookie
        ? { credentials: 'include' }
        : { credentials: 'omit', headers: { Authorization: `Bearer ${ended}` } }),
    }),
  );
  // A session that the server refuses to end is one it no longer knows.
  if (reply.status >= 500) throw new SessionStays(reply.status);
}

/** The session that was left last, once this phone no longer uses it. */
let left: Promise<string | null> = Promise.resolve(null);
let settling: Promise<void> | undefined;

const sessionToEnd = async () => (await left) ?? (await readEnded());

async function settle() {
  const before = left;
  const ended = await sessionToEnd();
  if (!ended) return;
  await tellServer(ended);
  await removeEnded();
  if (left === before) left = Promise.resolve(null);
}

/**
 * Ends an earlier session that the server couldn't be told about, so that nobody else's requests ever go out
 * under it. In a browser they go without its cookie until then. A new one would be lost with the earlier:
 * what opens a session waits there, and fails until that is done.
 */
export async function settleEarlierSession(opensSession: boolean): Promise<void> {
  await left;
  const attempt = (settling ??= settle());
  const tried = attempt.catch((error: unknown) => {
    if (settling === attempt) settling = undefined;
    if (byCookie && opensSession) throw error;
  });
  if (byCookie && opensSession) await tried;
}

/** Lets a session go. Where the phone can't write that down, it is remembered until the app is closed. */
async function putAside(ending: Promise<string | null>): Promise<string | null> {
  const ended = await ending;
  try {
    if (ended) await saveEnded(ended);
    await removeSecret(TOKEN);
  } catch {
    console.debug("The ended session couldn't be written down");
  }
  return ended;
}

/** Ends the session at once on this phone, and on the server as soon as it can be reached. */
export async function endSession(): Promise<void> {
  generation += 1;
  expiryTold = false;
  endExpected = false;
  left = putAside(byCookie ? Promise.resolve('cookie') : currentToken());
  token = Promise.resolve(null);
  settling = undefined;
  await settleEarlierSession(true).catch(() => undefined);
}

/**
 * For a start at which nobody is signed in. An iPhone's key store outlives the app, and a browser keeps the
 * cookie of a sign-in that was left halfway: nobody else may go on under it.
 */
export const endLeftSession = endSession;

/** Told once when the server no longer accepts the session. */
export function onSessionExpired(listener: ExpiryListener): () => void {
  expiryListeners.add(listener);
  return () => expiryListeners.delete(listener);
}

/** The person has ended the session on the server itself, as with an account on hold. No refusal is news any more. */
export function expectEnd() {
  endExpected = true;
}

/** Says that the session of this stamp was refused. */
export function sessionExpired(stamp: number) {
  if (expiryTold || endExpected || !sessionIsCurrent(stamp)) return;
  expiryTold = true;
  for (const listener of expiryListeners) {
    void Promise.resolve(listener()).then((ended) => {
      if (ended === false && sessionIsCurrent(stamp)) expiryTold = false;
    });
  }
}
