import { deleteApp, initializeApp } from 'firebase/app';
import {
  child,
  connectDatabaseEmulator,
  forceWebSockets,
  getDatabase,
  goOffline,
  goOnline,
  onValue,
  push,
  ref,
  set,
} from 'firebase/database';
import { settings } from '../settings';
import type { Child, Connection } from './types';

export type * from './types';

// Otherwise a browser that failed to connect once asks by loading scripts, which the local server doesn't serve.
forceWebSockets();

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
  return {
    listen: (path, onChildren, onRefused) =>
      onValue(
        ref(database, path),
        (snapshot) => {
          const children: Child[] = [];
          snapshot.forEach((entry) => {
            children.push({ ...entry.val(), key: entry.key });
          });
          onChildren(children);
        },
        onRefused,
      ),
    newKey: () => push(ref(database)).key ?? '',
    put: (path, key, record) => set(child(ref(database, path), key), record),
    wake: () => {
      // A phone that changes its network keeps the dead connection for minutes.
      goOffline(database);
      goOnline(database);
    },
    close: () => deleteApp(database.app),
  };
}
