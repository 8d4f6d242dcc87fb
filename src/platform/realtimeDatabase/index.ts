import { deleteApp, initializeApp } from 'firebase/app';
import {
  child,
  connectDatabaseEmulator,
  forceWebSockets,
  getDatabase,
  goOffline,
  goOnline,
  limitToLast,
  onValue,
  push,
  query,
  ref,
  set,
} from 'firebase/database';
import type { DataSnapshot, Unsubscribe } from 'firebase/database';
import { keyBehind } from '@/domain/chat/messageKeys';
import { settings } from '../settings';
import type { Child, Connection } from './types';

export type * from './types';

// Otherwise a browser that failed to connect once asks by loading scripts, which the local server doesn't serve.
forceWebSockets();

/** So many of the newest children are heard before all others: thousands take a modest phone a second to read. */
const FIRST = 60;
/** Until the first ones are drawn, in milliseconds. */
const PAUSE = 400;

let opened = 0;

function open(token: string | null) {
  // Each connection is an app of its own, so that the next person's never meets the last one's.
  const name = `connection ${++opened}`;
  if (settings.realtimeDatabaseUrl) {
    return getDatabase(initializeApp({ databaseURL: settings.realtimeDatabaseUrl }, name));
  }
  const database = getDatabase(initializeApp({ projectId: 'local' }, name));
  const { hostname, port } = new URL(settings.localServer);
  connectDatabaseEmulator(database, hostname, Number(port || 80), token ? { mockUserToken: token } : {});
  return database;
}

/** Connects as the person whose session's token this is. A browser's session is known by its cookie. */
export function connect(token: string | null): Connection {
  const database = open(token);
  // By itself the client would wait for the first question.
  goOnline(database);
  /** The newest key that has been heard of each path. */
  const newest = new Map<string, string>();
  return {
    listen: (path, onChildren, onRefused) => {
      const all = ref(database, path);
      const tell = (snapshot: DataSnapshot) => {
        const children: Child[] = [];
        snapshot.forEach((entry) => {
          children.push({ ...entry.val(), key: entry.key });
        });
        const last = children.at(-1);
        if (last) newest.set(path, last.key);
        onChildren(children);
      };
      let clock: ReturnType<typeof setTimeout> | undefined;
      let stopWhole: Unsubscribe | undefined;
      const stopNewest = onValue(
        query(all, limitToLast(FIRST)),
        (snapshot) => {
          tell(snapshot);
          if (snapshot.size < FIRST) return;
          clock ??= setTimeout(() => {
            stopWhole = onValue(
              all,
              (whole) => {
                stopNewest();
                tell(whole);
              },
              onRefused,
            );
          }, PAUSE);
        },
        onRefused,
      );
      return () => {
        clearTimeout(clock);
        stopNewest();
        stopWhole?.();
      };
    },
    newKey: (path) => keyBehind(newest.get(path), push(ref(database)).key ?? ''),
    put: (path, key, record) => set(child(ref(database, path), key), record),
    wake: () => {
      // A phone that changes its network keeps the dead connection for minutes.
      goOffline(database);
      goOnline(database);
    },
    close: () => deleteApp(database.app),
  };
}
